const ignore = (..._report: unknown[]): void => {};

/** Where developer tools can listen in. The shipped app tells them nothing. */
export const DevToolsConnector = {
  start: ignore,
  sendBi: ignore,
  sendModuleRegistryItem: ignore,
  sendModules: ignore,
  sendModuleInitialized: ignore,
  sendMethodInvocation: ignore,
  sendState: ignore,
  sendStorage: ignore,
};
