/*
 * Shows one sign-in view at a time and swaps it by replacing a single state object, which holds
 * the view's name and props. The first view comes from the props and the flags in `loginState`.
 * After mounting, a root screen that isn't a modal registers for pending links, and a link can
 * then replace the view or add invite details. While the time-waster view is up, a link or the
 * timeout ends the wait and leads on to the welcome view. Views move on through `changeView`,
 * which works only for the state object it was rendered with.
 */
import { layout, screens } from '@vop/platform';
import {
  type ConnectivityGuardProps,
  googleService,
  type InviteLink,
  isNewAuthModuleInvitesEnabled,
  type LinkInfo,
  LinkType,
  moduleBridge,
} from '@vop/sign-in-kit';
import { asVopScreen, Colors, TabletView, useLatest } from '@vop/ui-lib';
import { useEffect, useState } from 'react';
import { type InviteInfo, type LoginView, LoginViews, type PassProps, type ViewProps } from './loginViews.ts';
import { ScreenNames } from './screenNames.ts';
import { APP_STARTED, loginBroadcasts, loginState, pendingLinks } from './state.ts';
import { loginTestIds } from './testIDs.ts';
import { withRequireConnectivity } from './tools.ts';
import { views } from './views/views.ts';

const LINK_TIMEOUT = 3_000;

export interface LoginRootProps extends ConnectivityGuardProps {
  componentId: string;
  googleClientId?: string;
  /** The first view, with its props. */
  presentedView?: LoginView;
  passProps?: PassProps;
  asModal?: boolean;
  /** How long to wait for the link that may have opened the app, in milliseconds. */
  timeout?: number;
  /** For views that aren't passed an address. */
  email?: string;
}

interface Shown {
  view: LoginView;
  passProps: PassProps;
}

/**
 * The view to go back to is taken from the argument first, then from the view's entry in `views`,
 * then from the given props. With no third argument, an entry that says 'welcome' beats a
 * `popToView` of 'signin' in the props, so values carried over from an earlier view don't win.
 */
const show = (view: LoginView = LoginViews.LOGIN_WELCOME, passProps: PassProps = {}, popToView?: LoginView): Shown => ({
  view,
  passProps: { ...passProps, popToView: popToView ?? views[view]?.popToView ?? passProps.popToView },
});

/**
 * Any other view comes back as the same object, so `setShown(stopWaiting)` changes nothing when
 * the timer fires late, and the current view's `changeView` stays valid.
 */
const stopWaiting = (shown: Shown) => (shown.view === LoginViews.LOGIN_TIME_WASTER ? show() : shown);

function firstView({ presentedView = LoginViews.LOGIN_TIME_WASTER, passProps, asModal }: LoginRootProps): Shown {
  const { shouldShowMailSent, shouldWaitForLink } = loginState;
  // The notice about the sent mail outranks `presentedView`, except in a modal, which was opened
  // for a view of its own.
  const isAboutMail = shouldShowMailSent && !asModal;
  const first = show(isAboutMail ? LoginViews.MAGIC_LINK_SWITCH_USER_SUCCESS_VIEW : presentedView, passProps);
  return shouldWaitForLink ? first : stopWaiting(first);
}

async function fetchInvite({ inviteId, businessId }: Partial<InviteLink>): Promise<InviteInfo | undefined> {
  if (!inviteId && !businessId) return undefined;
  try {
    return { ...(await moduleBridge.fetchInviteInfo(inviteId, businessId)), inviteId };
  } catch (error) {
    console.error('The invite could not be read:', error);
    // A failed request still yields the ID, so the link is handled with less detail instead of
    // being dropped.
    return { inviteId };
  }
}

/** Returns the view that a link opens, if any. */
function viewFor(info: LinkInfo): Shown | undefined {
  switch (info.type) {
    case LinkType.INVITE_MAGIC_LINK:
      return show(LoginViews.MAGIC_LINK_INVITE_VIEW);
    case LinkType.LOGIN_MAGIC_LINK: {
      const { passportId, encryptedToken } = info;
      // Without a passport ID no view is returned, and the caller keeps the current one or ends
      // the wait.
      return passportId ? show(LoginViews.MAGIC_LINK_LOGIN_VIEW, { passportId, encryptedToken }) : undefined;
    }
    case LinkType.SEGMENTED_CREATION_LINK:
      return show(LoginViews.SEGMENTED_CREATION_STORES);
    case LinkType.INVITE:
      return show();
  }
}

const showNewWelcomeScreen = () => screens.setRoot(layout.stack([layout.screen(ScreenNames.NEW_WELCOME_SCREEN)]));

/** The older sign-in: one screen that shows one view at a time. */
function LoginRoot(props: LoginRootProps) {
  const { componentId, googleClientId, asModal, timeout = LINK_TIMEOUT, email, requireConnectivity } = props;
  const [shown, setShown] = useState(() => firstView(props));
  const { view, passProps } = shown;
  const latestShown = useLatest(shown);
  const [warnedEmails] = useState(() => new Set<string>());
  const [invite, setInvite] = useState<Pick<ViewProps, 'link' | 'inviteInfo'>>({});
  useEffect(() => googleService.setGoogleClientId(googleClientId), [googleClientId]);

  useEffect(() => {
    let isClosed = false;

    async function consumeLink() {
      const info = pendingLinks.getLinkInfo();
      if (!info) return;
      if (info.link && isNewAuthModuleInvitesEnabled()) {
        // The newer module has received the link, too.
        pendingLinks.clearLinkInfo();
        await showNewWelcomeScreen();
        return;
      }
      if (info.type === LinkType.INVITE) {
        const inviteInfo = await fetchInvite(info);
        // If the screen has closed, the next one handles the link.
        if (isClosed || pendingLinks.getLinkInfo() !== info) return;
        setInvite({ link: info.link, inviteInfo });
      }
      // The updater works on the state as it is now, which may have changed while the invite was
      // being fetched.
      setShown((shown) => viewFor(info) ?? stopWaiting(shown));
      // The view for creating a business clears its link itself.
      if (info.type !== LinkType.SEGMENTED_CREATION_LINK) pendingLinks.clearLinkInfo();
      moduleBridge.consumeInviteLink(info.link);
    }

    loginBroadcasts.broadcast(APP_STARTED);
    // Modals leave links to the root screen.
    if (asModal) return;
    const timer = setTimeout(() => setShown(stopWaiting), timeout);
    // `firstView` reads both flags during the first render, so they are cleared only afterwards. A
    // root screen mounted later starts without waiting unless they are set again.
    loginState.shouldWaitForLink = false;
    loginState.shouldShowMailSent = false;
    const stopConsuming = pendingLinks.setConsumeLinkCallback(consumeLink);
    // Asked for after registering, so that a link that came before this screen was mounted is
    // handled too.
    pendingLinks.callConsumeLinkCallback();
    return () => {
      isClosed = true;
      clearTimeout(timer);
      stopConsuming();
    };
  }, [asModal, timeout]);

  // Compares objects, not names: a late reply in a view that has been replaced can't navigate,
  // even if a view of the same name is open again.
  const isShown = () => latestShown.current === shown;
  const View = views[view]?.component;
  return (
    <TabletView
      flex
      backgroundColor={Colors.primary}
      testID={loginTestIds.FIRST_TIME_SCREEN}
      nativeID="tti_complete_login"
    >
      {View && (
        <View
          {...invite}
          passProps={{ ...passProps, email: passProps.email ?? email }}
          changeView={(...next) => {
            if (isShown()) setShown(show(...next));
          }}
          changeStatusBarColor={(backgroundColor) =>
            screens.mergeOptions(componentId, { statusBar: { backgroundColor } })
          }
          requireConnectivity={requireConnectivity}
          componentId={asModal ? componentId : ''}
          warnedEmails={warnedEmails}
        />
      )}
    </TabletView>
  );
}
LoginRoot.options = { topBar: { visible: false, animate: false, drawBehind: true } };

export const LoginRootScreen = asVopScreen(withRequireConnectivity(LoginRoot));
