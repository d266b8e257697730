/*
 * Shows the configured welcome screen and leads users from there to signing up, logging in or
 * entering an invite code. The configuration feeds the single sign-on hook, and the loading states
 * of both are combined for `WelcomeBackground`, which receives the content as a render function.
 * The sign-up and login buttons log an event and push the next screen for their intent, while the
 * invite button opens a modal that does the pushing later. Alongside this, an effect sets the
 * Google client ID and consumes links for as long as the screen is mounted.
 */
import type { LoginRootProps } from '@vop/engine';
import { FadeIn, showModal } from '@vop/platform';
import { type AuthConfig, ExtendedButton, type InviteObject, inBackground } from '@vop/sign-in-kit';
import { Assets, asVopScreen, Constants, createStyles, Image, Spacings, Text, View } from '@vop/ui-lib';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { BiLogger } from '../../bi.ts';
import { BroadcastName, broadcastRegistry } from '../../broadcasts.ts';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { Intent, KEEPERS_GOOGLE_CLIENT_ID } from '../../constants.ts';
import { isUseEngineGoogleClientId } from '../../experiments.ts';
import { welcomeTopBarPrimary } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { consumePendingLink } from '../../services/invites.ts';
import { loginService } from '../../services/loginService.ts';
import { pendingLinks } from '../../services/pendingLinks.ts';
import { pushScreenWithIntent } from '../../services/pushScreenWithIntent.ts';
import { useSSO } from '../../services/useSSO.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { readableOn } from './background.ts';
import { WelcomeBackground } from './WelcomeBackground.tsx';
import { WelcomePages } from './WelcomePages.tsx';

const { i18n } = authI18n;

/**
 * All engine props are optional, so `googleClientId` can be undefined everywhere below.
 */
export interface WelcomeProps extends Partial<LoginRootProps> {
  componentId: string;
}

/**
 * If the selection yields null or undefined, the ID from the engine is used.
 */
const shouldUseEngineGoogleClientId = () =>
  engine.state.system.app.select({ steward: isUseEngineGoogleClientId }) ?? true;

/** Handles links that signed-out users open, as long as the screen is open. */
function usePendingLinks(componentId: string, googleClientId?: string) {
  // The client ID is set before the callback runs, so a link that is consumed at once already
  // finds it in `loginService`. If either dependency changes, the old callback is removed before a
  // new one is registered with the new values.
  useEffect(() => {
    const clientId = shouldUseEngineGoogleClientId() ? googleClientId : KEEPERS_GOOGLE_CLIENT_ID;
    loginService.setGoogleClientId(clientId);
    const remove = pendingLinks.setConsumeLinkCallback(() => consumePendingLink(componentId, clientId));
    // Runs the callback once right after registering it, instead of leaving it to links that are
    // opened later.
    pendingLinks.callConsumeLinkCallback();
    return remove;
  }, [componentId, googleClientId]);
}

/**
 * Defined outside the component, so that `useSSO` receives the same function on each render.
 */
const announceStart = () => broadcastRegistry.broadcast(BroadcastName.APP_STARTED);

function Welcome({ componentId, googleClientId }: WelcomeProps) {
  const { isLoading: isConfigLoading, appConfig } = useAuthConfig();
  const { isLoading: isSSOLoading } = useSSO(appConfig, componentId, announceStart);
  const isLoading = isConfigLoading || isSSOLoading;
  usePendingLinks(componentId, googleClientId);

  const start = (intent: Intent) => {
    // The choice is made when the button is pressed, not when the screen renders, so it reflects
    // the engine state at that moment.
    const clientId = shouldUseEngineGoogleClientId() ? googleClientId : undefined;
    // `pushScreenWithIntent` works in two steps: the first call fixes the intent and the client
    // ID, the second names the screen to push from. The press handler itself doesn't wait for the
    // result.
    inBackground(() => pushScreenWithIntent(intent, clientId)(componentId));
  };
  const onSignUp = () => {
    BiLogger.getStartedPressed({ origin: 'login screen' });
    start(Intent.START_CREATING);
  };
  const onLogIn = () => {
    BiLogger.alreadyAVopUserPressed({ origin: 'login screen' });
    start(Intent.EXISTING_USER);
  };
  const onInviteCode = () => {
    BiLogger.gotInviteCodePressed();
    // Runs later, when the button of the join screen is pressed. It therefore pushes from
    // `joinId`, the ID it is given then, and not from the `componentId` of this screen.
    const onPress = (joinId: string, inviteObject: InviteObject) => {
      BiLogger.getStartedPressed({ origin: 'join screen' });
      return pushScreenWithIntent(Intent.INVITE, googleClientId)(joinId, inviteObject);
    };
    const primaryCta = { label: i18n('INVITE_CODE_JOIN'), onPress };
    inBackground(() =>
      showModal(ScreenNames.ENTER_INVITE_CODE, { customJoinProps: { origin: 'welcome screen', primaryCta } }),
    );
  };

  const renderContent = ({ welcomeScreen }: AuthConfig) => {
    const { style, topLogoAsset, topLogoTint, title, subtitle, centerImageAsset, showInvite } = welcomeScreen;
    // Without a carousel configuration the list is empty. `WelcomePages` then renders nothing, and
    // a flexible spacer can take its place.
    const pages = welcomeScreen.carousel?.pages ?? [];
    const { ctaMainColor, ctaSecondaryColor } = style;
    // Pictures are darkened, so the texts on them are readable anyway.
    const surface = style.backgroundImage === undefined ? style.backgroundColor : undefined;
    // `readableOn` leaves a color unchanged if the surface is undefined. White texts thus stay
    // white on a picture, but become dark on the plain background `#5DB57D`.
    const color = readableOn(surface, style.contentPrimaryColor);
    // The login button and the invite link are drawn in this color directly on the background. The
    // sign-up button has a filling of its own, so its label is checked against `ctaMainColor`
    // instead.
    const linkColor = readableOn(surface, ctaMainColor);
    // The empty flexible views share the height that is left over. The content grows to fill the
    // scroll view, and scrolls once it is taller than the screen.
    return (
      <FadeIn style={styles.content}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <View flex useSafeArea>
            <View flex />
            {topLogoAsset !== undefined && (
              <Image source={topLogoAsset} tintColor={topLogoTint} resizeMode="contain" style={styles.logo} />
            )}
            <View flex />
            <View center style={styles.center}>
              <WelcomePages pages={pages} style={{ ...style, contentPrimaryColor: color }} />
              {title !== undefined && (
                <Text headingXL={subtitle !== undefined} color={color} style={[styles.text, styles.title]}>
                  {title}
                </Text>
              )}
              {subtitle !== undefined && (
                <Text headingL color={color} style={[styles.text, styles.subtitle]}>
                  {subtitle}
                </Text>
              )}
              {centerImageAsset !== undefined && (
                <View center style={styles.centerImage}>
                  <Image source={centerImageAsset} resizeMode="contain" style={styles.centerPicture} />
                </View>
              )}
              {pages.length === 0 && centerImageAsset === undefined && <View flex />}
            </View>
            <View flex />
            <View style={styles.buttons}>
              <ExtendedButton
                bodyBold
                testID={testIDs.START_CREATING}
                label={welcomeScreen.signUpText}
                backgroundColor={ctaMainColor}
                color={readableOn(ctaMainColor, ctaSecondaryColor)}
                onPress={onSignUp}
              />
              <ExtendedButton
                bodyBold
                outline
                outlineWidth={2}
                testID={testIDs.EXISTING_USER}
                label={welcomeScreen.loginText}
                outlineColor={linkColor}
                backgroundColor={linkColor}
                color={linkColor}
                onPress={onLogIn}
              />
            </View>
            <View flex />
            {showInvite && (
              <ExtendedButton
                bodyBold
                link
                mb-s5
                testID={testIDs.INVITE_CODE}
                iconSource={Assets.icons.general.barcode}
                label={i18n('INVITE_CODE')}
                color={linkColor}
                onPress={onInviteCode}
              />
            )}
          </View>
        </ScrollView>
      </FadeIn>
    );
  };

  // Until there is a configuration, the render function returns its undefined value and draws no
  // content.
  return (
    <WelcomeBackground
      style={appConfig?.welcomeScreen.style}
      isLoading={isLoading}
      renderContent={() => appConfig && renderContent(appConfig)}
    />
  );
}

// A function, so the engine state is read when the options are requested and not when the module
// loads.
Welcome.options = () =>
  welcomeTopBarPrimary(
    engine.state.system.app.select({ sigilforge: () => ({ style: 'light', backgroundColor: '#5DB57D' }) }),
  );

export const WelcomeScreen = asVopScreen(Welcome);

/**
 * On tablets, a padding of 25% on both sides leaves the middle half of the width for texts and
 * buttons.
 */
const styles = createStyles(() => ({
  content: { flex: 1, width: '100%' },
  page: { flexGrow: 1 },
  logo: { alignSelf: 'center', marginTop: Spacings.s5 },
  // On small screens, the picture shrinks but the texts don't.
  center: { flex: 10, minHeight: 'auto' },
  text: { textAlign: 'center', paddingHorizontal: Constants.isTablet ? '25%' : Spacings.page },
  title: { marginTop: Constants.isTablet ? '5%' : Spacings.s4 },
  subtitle: { marginTop: Spacings.s5 },
  // Shrinks on small screens.
  centerImage: { height: 310, flexShrink: 1 },
  centerPicture: { height: 150, maxHeight: '100%', aspectRatio: 1 },
  buttons: {
    gap: Spacings.s5,
    paddingHorizontal: Constants.isTablet ? '25%' : 2 * Spacings.page,
    paddingVertical: Spacings.page,
  },
}));
