import { ErrorReporter, errorStore } from '../telemetry/index.ts';
import type { AppConfig } from './appConfig.ts';

/** The engine's face of the process-wide error reporter and error store. */
export class ErrorHandler {
  constructor({ appConfig }: { appConfig: AppConfig }) {
    if (!appConfig.isDev && !appConfig.isUnderE2ETest) ErrorReporter.setup(appConfig);
  }

  setAppUserInfo = ErrorReporter.setAppUserInfo;
  getErrorMetadata = errorStore.getErrorMetadata;
  reportError = ErrorReporter.reportError;
}
