import { ErrorScreen } from '@vop/ui-lib';

/** Replaces screens that the server's production rules block. */
export function BlockedScreen() {
  return <ErrorScreen errorType={ErrorScreen.errorTypes.NO_PERMISSION} />;
}
