/*
 * Sends a mail through `useSubmit` and remembers whether one has been sent. The screen supplies
 * the request, and may replace the default error alert with its own handler.
 */
import { NativeComponents } from '@vop/platform';
import type { ConnectivityErrorType, MailRequestResult, RequireConnectivity } from '@vop/sign-in-kit';
import { useState } from 'react';
import { inBackground } from '../../services/inBackground.ts';
import { authI18n } from '../../strings/index.ts';
import { showErrorAlert } from './showErrorAlert.ts';
import { useSubmit } from './useSubmit.ts';

export const openMailApp = () =>
  inBackground(() => NativeComponents.EmailUtils.launchMailApp(authI18n.i18n('MAGIC_LINK_OPEN_MAIL_PICKER_TITLE')));

interface MailOptions {
  requireConnectivity: RequireConnectivity;
  type: ConnectivityErrorType;
  request(): Promise<MailRequestResult | undefined>;
  wasSent?: boolean;
  onFailure?(errorCode?: number): void;
}

/** A mail that the screen can have sent, and sent again. */
export function useMail({ requireConnectivity, type, request, wasSent = false, onFailure }: MailOptions) {
  const { submit, isBusy } = useSubmit(requireConnectivity, type);
  const [isSent, setIsSent] = useState(wasSent);

  // `isSent` is only ever set to true, so a failed second attempt leaves the screen in its "sent"
  // state.
  const send = (onSent?: () => void) =>
    submit(request, (result) => {
      // A missing result counts as a failure too; the handler then gets undefined as the error
      // code.
      if (!result?.ok) {
        (onFailure ?? showErrorAlert)(result?.response.errorCode);
        return;
      }
      setIsSent(true);
      onSent?.();
    });

  return { isSent, isBusy, send, submit };
}
