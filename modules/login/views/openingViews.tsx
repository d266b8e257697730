/*
 * Draws what can precede the welcome view: waiting for a link, the question about creating a
 * store, and an invite. The question and the invite are drawn by hosted components, with `Leave`
 * as the fallback that moves the user on without a press. A decision to create a store is kept in
 * `loginState.creationSegment`, which the welcome view reads to choose its greeting.
 */
import { HostedComponent, useBackKey } from '@vop/sign-in-kit';
import { Button, Colors, Constants, createStyles, Loader, View } from '@vop/ui-lib';
import { useEffect, useEffectEvent } from 'react';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { ExternalComponents, LoginViews, type ViewProps } from '../loginViews.ts';
import { loginState, pendingLinks } from '../state.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { VopLogo } from '../welcome/VopLogo.tsx';

/** Shown while a link may still arrive. */
export const TimeWasterView = () => (
  <View flex center testID={loginTestIds.TIME_WASTER_VIEW}>
    <VopLogo />
    <Loader size={Loader.sizes.SMALL} color={Colors.white} style={styles.loader} />
  </View>
);

/**
 * Draws nothing and calls `to` once it is mounted. The call sits in an effect because a component
 * mustn't change another one's state while rendering.
 */
function Leave({ to }: { to(): void }) {
  const leave = useEffectEvent(to);
  useEffect(() => leave(), []);
  return null;
}

/** Asks a user who came through a link whether to create a store. */
export function SegmentedCreationPreLoginView({ passProps, changeView }: ViewProps) {
  // The way out for both buttons, the back key and the fallback. The link is cleared before the
  // view changes, so it is no longer pending when the welcome view opens.
  const continueToWelcome = () => {
    pendingLinks.clearLinkInfo();
    changeView(LoginViews.LOGIN_WELCOME, passProps);
  };
  useBackKey(continueToWelcome);
  const segment = 'stores';
  // The segment has to be set before the view changes, because the welcome view reads it while
  // rendering.
  const create = () => {
    loginState.creationSegment = segment;
    continueToWelcome();
  };
  return (
    <HostedComponent
      id={ExternalComponents.SEGMENTED_CREATION}
      with={{ segment, onMainCtaPress: create, onSecondaryCtaPress: continueToWelcome }}
      fallback={<Leave to={continueToWelcome} />}
    />
  );
}

/** Shows the business that invites the user. */
export function InviteView({ inviteInfo, changeView }: ViewProps) {
  const { clubId = '', inviteId = '', owner, title, imageUrl } = inviteInfo ?? {};
  // Depends on the two ids rather than on `inviteInfo`, so a new object with the same ids isn't
  // logged again.
  useEffect(() => loginAnalytics.logInviteScreenLoaded({ clubId, inviteId }), [clubId, inviteId]);

  const join = () => {
    loginAnalytics.logJoinClubClick({ clubId, inviteId });
    changeView(LoginViews.LOGIN_WELCOME);
  };
  // Created here and handed to the poster as `children`, which keeps the logging and navigation of
  // `join` in this view.
  const button = (
    <Button
      label={loginI18n.i18n('JOIN')}
      testID={loginTestIds.JOIN_BUTTON}
      enableShadow={Constants.isIOS}
      size={Constants.isSmallScreen ? 'medium' : undefined}
      style={styles.join}
      onPress={join}
    />
  );
  return (
    <LoginScreenFrame testID={loginTestIds.INVITE_VIEW} hideChevron alpha={0}>
      <HostedComponent
        id={ExternalComponents.INVITE_POSTER}
        with={{ headerComponent: <VopLogo />, club: inviteInfo, owner, title, imageUrl, children: button }}
        fallback={<Leave to={() => changeView()} />}
      />
    </LoginScreenFrame>
  );
}

/**
 * The absolute position takes the loader out of the layout, so the logo alone is centred.
 */
const styles = createStyles(() => ({
  loader: { position: 'absolute', marginTop: 120 },
  join: { marginBottom: 30 },
}));
