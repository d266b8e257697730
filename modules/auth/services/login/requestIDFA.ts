import { NativeComponents } from '@vop/platform';
import { inBackground } from '@vop/sign-in-kit';
import { isIDFAEnabled } from '../../experiments.ts';

/** Only exists on some phones. */
interface TrackingPermission {
  AppTrackingTransparency?: { requestIDFA(): Promise<unknown> };
}

/** Asks for permission to track the user across apps. */
export function requestIDFA(): void {
  if (!isIDFAEnabled()) return;
  const { AppTrackingTransparency }: TrackingPermission = NativeComponents as object;
  if (AppTrackingTransparency) inBackground(AppTrackingTransparency.requestIDFA);
  else console.warn("This phone doesn't support the tracking permission");
}
