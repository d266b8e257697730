const ignore = (..._report: unknown[]): void => {};

/** Hooks for developer tools. This app has none, so they do nothing. */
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
