/*
 * Sets up the kit's connectivity guard with this module's texts, alert and analytics.
 */
import { createConnectivityGuard } from '@vop/sign-in-kit';
import { BiLogger } from '../bi.ts';
import { authI18n } from '../strings/index.ts';
import { showErrorAlert } from './errorTexts.ts';

export const withRequireConnectivity = createConnectivityGuard({
  i18n: authI18n.i18n,
  showErrorAlert,
  // The event calls the description `description`, so it is renamed here.
  logOfflineError: ({ errorDescription, errorReason }) =>
    BiLogger.logOfflineError({ description: errorDescription, errorReason }),
});
