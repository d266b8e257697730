const ignore = (..._report: unknown[]): void => {};

/** Hooks for developer tools. They do nothing in the released app. */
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
