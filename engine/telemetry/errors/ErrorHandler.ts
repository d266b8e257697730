/*
 * Offers error reporting as a service on top of the module-wide reporter. In development and E2E
 * tests `register` does nothing, so reports there lack the app version.
 */
import type { AppConfig } from '../../base/appConfig.ts';
import { ErrorReporter, errorStore } from './errorReporter.ts';

export class ErrorHandler {
  constructor(private readonly services: { appConfig: AppConfig }) {}

  register() {
    const { appConfig } = this.services;
    if (!appConfig.isDev && !appConfig.isUnderE2ETest) ErrorReporter.setup(appConfig);
  }

  setAppUserInfo = ErrorReporter.setAppUserInfo;
  getErrorMetadata = errorStore.getErrorMetadata;
  reportError = ErrorReporter.reportError;
}
