/*
 * Adds a "sent" state to `useSubmit`, which handles being offline, repeated presses and leaving
 * the screen. A screen calls `send` for the first email and for later ones.
 */
import { NativeComponents } from '@vop/platform';
import { useState } from 'react';
import type { ConnectivityErrorType, RequireConnectivity } from '../connectivityGuard.tsx';
import { inBackground } from '../inBackground.ts';
import { useSignInTools } from '../signInTools.ts';
import type { MailRequestResult } from '../usersServer/types.ts';
import { useSubmit } from './useSubmit.ts';

interface MailOptions {
  requireConnectivity: RequireConnectivity;
  type: ConnectivityErrorType;
  request(): Promise<MailRequestResult | undefined>;
  wasSent?: boolean;
  onFailure?(errorCode?: number): void;
}

/** For screens that send an email, and can send it again. */
export function useMail({ requireConnectivity, type, request, wasSent = false, onFailure }: MailOptions) {
  const { i18n, showErrorAlert } = useSignInTools();
  const { submit, isBusy } = useSubmit(requireConnectivity, type);
  const [isSent, setIsSent] = useState(wasSent);

  const send = (onSent?: () => void) =>
    submit(request, (result) => {
      // A missing result counts as a failure without an error code.
      if (!result?.ok) {
        // `onFailure` replaces the alert, so it must inform the user itself.
        (onFailure ?? showErrorAlert)(result?.response.errorCode);
        return;
      }
      // Never reset, so a failed resend leaves the page in its sent state.
      setIsSent(true);
      onSent?.();
    });

  const openMailApp = () =>
    inBackground(() => NativeComponents.EmailUtils.launchMailApp(i18n('MAGIC_LINK_OPEN_MAIL_PICKER_TITLE')));

  // Other requests made through this `submit` share `isBusy` with `send`.
  return { isSent, isBusy, send, submit, openMailApp };
}
