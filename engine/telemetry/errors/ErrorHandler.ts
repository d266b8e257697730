import type { AppConfig } from '../../base/appConfig.ts';
import { ErrorReporter, errorStore } from './errorReporter.ts';

export class ErrorHandler {
  constructor({ appConfig }: { appConfig: AppConfig }) {
    if (!appConfig.isDev && !appConfig.isUnderE2ETest) ErrorReporter.setup(appConfig);
  }

  setAppUserInfo = ErrorReporter.setAppUserInfo;
  getErrorMetadata = errorStore.getErrorMetadata;
  reportError = ErrorReporter.reportError;
}
