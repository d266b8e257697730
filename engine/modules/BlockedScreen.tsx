import { ErrorScreen } from '@vop/ui-lib';

/** Stands in for a screen that the server's production rules block. */
export function BlockedScreen() {
  return <ErrorScreen errorType={ErrorScreen.errorTypes.NO_PERMISSION} />;
}
