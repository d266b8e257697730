import type { AppConfig } from '../../base/appConfig.ts';
import { ErrorReporter, errorStore } from './errorReporter.ts';

/** The error reporter and its store, as the engine's services use them. */
export class ErrorHandler {
  constructor({ appConfig }: { appConfig: AppConfig }) {
    if (!appConfig.isDev && !appConfig.isUnderE2ETest) ErrorReporter.setup(appConfig);
  }

  setAppUserInfo = ErrorReporter.setAppUserInfo;
  getErrorMetadata = errorStore.getErrorMetadata;
  reportError = ErrorReporter.reportError;
}
