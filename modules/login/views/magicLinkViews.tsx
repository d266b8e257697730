/*
 * Handles login links sent by email: requesting one, signing in with an opened one, and the
 * failure, invite and switched-user screens around them. A failed request for a link and a failed
 * sign-in both lead to the error view, which gets the same `passProps` and offers a way back to
 * the welcome view. `MagicLinkLoginView` makes its request itself as soon as it is mounted. The
 * other views supply callbacks, and in part logging, to pages of the kit or to hosted components.
 */
import { HostedComponent, inBackground, MagicLinkErrorPage, MagicLinkSendPage } from '@vop/sign-in-kit';
import { LoaderScreen } from '@vop/ui-lib';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { loginActions } from '../actions.ts';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { ExternalComponents, LoginViews, type ViewProps } from '../loginViews.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { usersServerApi } from '../usersServer.ts';

/** Offers a login link to a user whose account has no password. */
export function MagicLinkSendView({ passProps, changeView, requireConnectivity }: ViewProps) {
  // A ref is enough, because the name is read when a button is pressed and doesn't affect what is
  // drawn. Cancelling is logged under 'get-new-login-link' at first, and under 'link-sent' once
  // the email is out.
  const screenName = useRef('get-new-login-link');
  const logPress = (buttonName: string) =>
    loginAnalytics.logMagicLinkLoginFlowButtonPressed(screenName.current, buttonName);
  const goBack = () => {
    logPress('cancel');
    changeView(passProps.popToView, passProps);
  };
  return (
    <LoginScreenFrame testID={loginTestIds.MAGIC_LINK_SEND_SCREEN} onBackPressed={goBack}>
      <MagicLinkSendPage
        api={usersServerApi}
        userId={passProps.userId}
        requireConnectivity={requireConnectivity}
        logPress={logPress}
        onSent={() => {
          screenName.current = 'link-sent';
        }}
        onFailure={() => changeView(LoginViews.MAGIC_LINK_LOGIN_ERROR_VIEW, passProps)}
      />
    </LoginScreenFrame>
  );
}

/** Signs in with the login link that the user has opened. */
export function MagicLinkLoginView({ passProps, changeView }: ViewProps) {
  const { passportId = '', popToView } = passProps;

  // An effect event sees the latest `passProps` and `changeView` without being a dependency. If
  // they were dependencies, a new `passProps` object would abort the running sign-in and start
  // another.
  const logIn = useEffectEvent(async (id: string, signal: AbortSignal) => {
    try {
      // On success, this view doesn't navigate. An unsuccessful answer and a thrown error both
      // continue to the error view below.
      if ((await loginActions.loginWithMagicLink(id, signal)).success) return;
    } catch (error) {
      console.error('The sign-in was not finished:', error);
    }
    changeView(LoginViews.MAGIC_LINK_LOGIN_ERROR_VIEW, passProps);
  });
  // Not `useEffect`: after the user has gone back, the response could arrive before its clean-up.
  useLayoutEffect(() => {
    // Each run has its own controller, so a changed `passportId` aborts the previous request
    // without touching the new one.
    const leaving = new AbortController();
    // An effect must return its clean-up, not a promise, so the async call is started without
    // waiting for it.
    inBackground(() => logIn(passportId, leaving.signal));
    return () => leaving.abort();
  }, [passportId]);

  return (
    <LoginScreenFrame
      testID={loginTestIds.MAGIC_LINK_LOGIN_SCREEN}
      hideChevron
      onBackPressed={() => changeView(popToView, passProps)}
    >
      <LoaderScreen message={loginI18n.i18n('MAGIC_LINK_LOGIN')} />
    </LoginScreenFrame>
  );
}

/**
 * Going back keeps `passProps`, but returning to login passes none, so the welcome view starts
 * without the data of the failed link.
 */
export function MagicLinkLoginErrorView({ passProps, changeView, requireConnectivity }: ViewProps) {
  const logPress = (buttonName: string) =>
    loginAnalytics.logMagicLinkLoginFlowButtonPressed('magic-link-login-error', buttonName);
  const goBack = () => {
    logPress('cancel');
    changeView(passProps.popToView, passProps);
  };
  return (
    <LoginScreenFrame testID={loginTestIds.MAGIC_LINK_LOGIN_ERROR_SCREEN} hideChevron onBackPressed={goBack}>
      <MagicLinkErrorPage
        api={usersServerApi}
        userId={passProps.userId}
        encryptedToken={passProps.encryptedToken}
        requireConnectivity={requireConnectivity}
        logPress={logPress}
        onBackToLogin={() => changeView(LoginViews.LOGIN_WELCOME)}
      />
    </LoginScreenFrame>
  );
}

/** Shows the business that has invited the user by email. */
export function MagicLinkInviteView({ changeView, changeStatusBarColor, componentId }: ViewProps) {
  // A failed invite isn't a dead end: the reason is logged, and the user can still sign in from
  // the welcome view.
  const onFailCallback = ({ magicLinkError }: { magicLinkError: unknown }) => {
    console.log('login', 'magicLinkError', magicLinkError);
    changeView(LoginViews.LOGIN_WELCOME);
  };
  // Renamed to the prop that the hosted component takes. It is passed on its own, so it must work
  // without `loginActions` as its `this`.
  const { onMagicLinkFlowSuccess: onSuccessCallback } = loginActions;
  return (
    <LoginScreenFrame hideChevron alpha={0}>
      <HostedComponent
        id={ExternalComponents.JOIN_PLACE_DETAILS}
        with={{ onSuccessCallback, onFailCallback, changeStatusBarColor, componentId }}
      />
    </LoginScreenFrame>
  );
}

/** Says that an email for another user was sent. */
export const MagicLinkSwitchUserSuccessView = ({ passProps, changeView }: ViewProps) => (
  <LoginScreenFrame showX showDuration={600} onBackPressed={() => changeView(passProps.popToView, passProps)}>
    <HostedComponent id={ExternalComponents.SWITCH_USER_MAIL_SENT} />
  </LoginScreenFrame>
);
