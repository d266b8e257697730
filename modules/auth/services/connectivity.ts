import { createConnectivityGuard } from '@vop/sign-in-kit';
import { authI18n } from '../strings/index.ts';
import { BiLogger } from './BiLogger.ts';
import { showErrorAlert } from './errorTexts.ts';

export const { getConnectivityErrorDetails, withRequireConnectivity } = createConnectivityGuard({
  i18n: authI18n.i18n,
  showErrorAlert,
  logOfflineError: ({ errorDescription, errorReason }) =>
    BiLogger.logOfflineError({ description: errorDescription, errorReason }),
});
