/*
 * Provides two pages built on the same request for a sign-in link by email. The send page offers
 * the request and, once `useMail` reports the email as sent, switches to a view that opens the
 * mail app or sends again. The error page keeps one layout and confirms a new link with a toast.
 * On both pages a press is logged before its action starts.
 */
import { Assets, showToast, Toast } from '@vop/ui-lib';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '../connectivityGuard.tsx';
import { AuthStateScreen } from '../forms/AuthStateScreen.tsx';
import { useMail } from '../forms/useMail.ts';
import { useSignInTools } from '../signInTools.ts';
import type { UsersServerApi } from '../usersServer/api.ts';

interface PageProps extends ConnectivityGuardProps {
  /**
   * Narrowed to the one method the pages call, so a caller can pass a small substitute instead of
   * the whole API.
   */
  api: Pick<UsersServerApi, 'sendLoginMagicLinkEmail'>;
  /** The recipient. */
  userId?: string;
  /** Logs which button was pressed. */
  logPress(buttonName: string): void;
}

interface SendPageProps extends PageProps {
  onSent(): void;
  /**
   * Handed to `useMail`, which decides when to call it. The error page has no counterpart.
   */
  onFailure(): void;
  testIDs?: { page?: string; send?: string; openMail?: string; sendAgain?: string; toast?: string };
}

interface ErrorPageProps extends PageProps {
  /** From the failed link. Identifies the recipient instead of `userId`. */
  encryptedToken?: string;
  onBackToLogin(): void;
  testIDs?: { page?: string; getNew?: string; backToLogin?: string; toast?: string };
}

const type = ConnectivityErrorType.SEND_LINK;

/**
 * Must be called while rendering, because it uses a hook itself. The function it returns can be
 * called later, for example when a request has finished.
 */
function useSentToast(testID?: string) {
  const { i18n } = useSignInTools();
  return () => showToast({ message: i18n('MAGIC_LINK_SEND_SUCCESS_TITLE'), preset: Toast.presets.SUCCESS, testID });
}

/** Sends a link that signs the user in without a password. */
export function MagicLinkSendPage(props: SendPageProps) {
  const { api, userId = '', requireConnectivity, logPress, onSent, onFailure, testIDs = {} } = props;
  const { i18n } = useSignInTools();
  const showSentToast = useSentToast(testIDs.toast);
  const request = () => api.sendLoginMagicLinkEmail({ userId });
  const { isSent, isBusy, send, openMailApp } = useMail({ requireConnectivity, type, request, onFailure });

  // Logs two events: 'send' for the press, and 'send-link' from the callback given to `send`. This
  // keeps attempts apart from requests that reached the callback.
  const onSend = () => {
    logPress('send');
    void send(() => {
      logPress('send-link');
      onSent();
    });
  };
  // Neither calls `onSent` nor logs 'send-link' again, so the parent hears about the first email
  // only. The page already shows the sent view, so the toast is what tells the user about another
  // one.
  const onSendAgain = () => {
    logPress('send-again');
    void send(showSentToast);
  };
  const onOpenMail = () => {
    logPress('go-to-email');
    openMailApp();
  };

  if (isSent) {
    return (
      <AuthStateScreen
        testID={testIDs.page}
        isSent
        title={i18n('MAGIC_LINK_SEND_SUCCESS_TITLE')}
        subtitle={i18n('MAGIC_LINK_SEND_SUCCESS_SUBTITLE')}
        mainCta={{ label: i18n('MAGIC_LINK_SEND_SUCCESS_CTA'), testID: testIDs.openMail, onPress: onOpenMail }}
        secondaryCta={{
          label: i18n('MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA'),
          testID: testIDs.sendAgain,
          showLoader: isBusy,
          onPress: onSendAgain,
        }}
      />
    );
  }
  return (
    <AuthStateScreen
      testID={testIDs.page}
      title={i18n('MAGIC_LINK_SEND_TITLE')}
      subtitle={i18n('MAGIC_LINK_SEND_SUBTITLE')}
      mainCta={{ label: i18n('MAGIC_LINK_SEND_CTA'), testID: testIDs.send, showLoader: isBusy, onPress: onSend }}
    />
  );
}

/** For links that didn't work or couldn't be sent. */
export function MagicLinkErrorPage(props: ErrorPageProps) {
  const { api, userId = '', encryptedToken, requireConnectivity, logPress, onBackToLogin, testIDs = {} } = props;
  const { i18n } = useSignInTools();
  const showSentToast = useSentToast(testIDs.toast);
  // Sends exactly one identifier, and the token wins. With the token 'abc' and the user 'u1' the
  // request is `{ encryptedToken: 'abc' }`; without a token it is `{ userId: 'u1' }`.
  const request = () => api.sendLoginMagicLinkEmail(encryptedToken ? { encryptedToken } : { userId });
  // `isSent` isn't read because this page has no sent view. The button stays available for another
  // link.
  const { isBusy, send } = useMail({ requireConnectivity, type, request });

  const onSendAgain = () => {
    logPress('send-again');
    void send(showSentToast);
  };
  // Logs first, since the callback may take the user away from this page.
  const onBack = () => {
    logPress('back-to-login');
    onBackToLogin();
  };

  return (
    <AuthStateScreen
      testID={testIDs.page}
      image={Assets.illustrations.errorGeneral}
      title={i18n('MAGIC_LINK_LOGIN_ERROR_TITLE')}
      mainCta={{
        label: i18n('MAGIC_LINK_LOGIN_ERROR_CTA'),
        testID: testIDs.getNew,
        showLoader: isBusy,
        onPress: onSendAgain,
      }}
      secondaryCta={{
        label: i18n('MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA'),
        testID: testIDs.backToLogin,
        onPress: onBack,
      }}
    />
  );
}
