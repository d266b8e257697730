/*
 * Offers to continue as the user who is signed in to another app. The stored record supplies the
 * name, the picture and the sign-in method, and `continueAs` uses that method to pick the next
 * screen. Continue pushes that screen onto this screen's own stack, while Skip dismisses the modal
 * and uncovers what is below it. The screen doesn't sign anyone in itself: the pushed screen does,
 * starting from the method or address it is given.
 */
import { type Options, pushScreen, screens } from '@vop/platform';
import { inBackground } from '@vop/sign-in-kit';
import {
  Assets,
  Avatar,
  asVopScreen,
  Colors,
  Constants,
  createStyles,
  Image,
  Shadows,
  Spacings,
  StateScreen,
  Text,
  View,
} from '@vop/ui-lib';
import { BiLogger } from '../../bi.ts';
import { authConfigService } from '../../config/authConfigService.ts';
import { Intent, SocialLoginMethods } from '../../constants.ts';
import { isSSOFaceliftEnabled } from '../../experiments.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import type { SsoRecord } from '../../services/sso.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

export interface SSOProps {
  componentId: string;
  /** The user who is signed in to another app of the family. */
  ssoData: SsoRecord;
}

/** Opens the sign-in with the same method and email address as in the other app. */
const continueAs = (componentId: string, { loginMethod, email }: SsoRecord) =>
  SocialLoginMethods[loginMethod]
    ? pushScreen(
        componentId,
        ScreenNames.AUTH_METHODS,
        { intent: Intent.EXISTING_USER, initialLoginMethod: loginMethod },
        withoutTopBarBorder(),
      )
    : pushScreen(componentId, ScreenNames.ENTER_EMAIL_SCREEN, {
        intent: Intent.EXISTING_USER,
        initialEmailAddress: email,
      });

/** The app's icon in a raised box. Some apps don't have one. */
function AppIcon() {
  // Picks a picture by the running app. An app without an entry here yields no source, and the
  // icon is left out together with its box, so that no empty raised square remains.
  const source = engine.state.system.app.select({
    steward: () => Assets.appIcons.vopRounded,
    commons: () => Assets.appIcons.plazoRounded,
    workout: () => Assets.appIcons.stamoRounded,
    eateries: () => Assets.appIcons.forkoRounded,
  });
  if (!source) return null;
  return (
    <View style={styles.appIcon}>
      <Image source={source} style={styles.appPicture} />
    </View>
  );
}

function SSO({ componentId, ssoData }: SSOProps) {
  // `imageUrl` is optional in the record. If it is missing, the avatar is still rendered, with an
  // undefined `uri`.
  const { userName, imageUrl, loginMethod } = ssoData;
  // The experiment changes three things together: it removes the app icon, enlarges the heading,
  // and shows the plain name instead of the "continue as" sentence. The actions are the same in
  // both looks.
  const isNewLook = isSSOFaceliftEnabled();

  const onContinue = () => {
    BiLogger.ssoScreenCtaPressed('continue', loginMethod);
    // For `apple`, this opens the method selection with `initialLoginMethod: 'apple'`, which
    // starts that provider at once. For `email`, which is no social method, it opens the email
    // screen with the address from the record.
    inBackground(() => continueAs(componentId, ssoData));
  };
  const onSkip = () => {
    BiLogger.ssoScreenCtaPressed('skip', loginMethod);
    // Works only while this screen is the root of a modal, because the same `componentId` is used
    // to dismiss it.
    inBackground(() => screens.dismissModal(componentId));
  };

  return (
    <View flex center useSafeArea style={styles.page}>
      {!isNewLook && <AppIcon />}
      <Text headingXL={isNewLook} heading={!isNewLook} style={styles.title} testID={testIDs.SSO_SCREEN_HEADER_TITLE}>
        {authConfigService.requireConfig().sso.headerTitle}
      </Text>
      <View center style={styles.user}>
        <Avatar
          size={Constants.isTablet ? Avatar.avatarSizes.XLARGE : Avatar.avatarSizes.LARGE}
          source={{ uri: imageUrl }}
          testID={testIDs.SSO_SCREEN_AVATAR}
        />
        <Text bodyBold style={styles.name}>
          {isNewLook ? userName : i18n('SSO_CONTINUE_AS_TITLE', { userName })}
        </Text>
      </View>
      <StateScreen.Actions
        mainCta={{
          size: 'large',
          label: i18n('SSO_SCREEN_CONTINUE_CTA'),
          onPress: onContinue,
          testID: testIDs.SSO_SCREEN_CONTINUE_CTA,
        }}
        secondaryCta={{
          size: 'large',
          label: i18n('SSO_SCREEN_LOG_IN_WITH_DIFFERENT_USER_CTA'),
          onPress: onSkip,
          testID: testIDs.SSO_SCREEN_SKIP_CTA,
        }}
      />
    </View>
  );
}

// A function rather than an object, so that `Colors.white` is read when the options are requested
// and not when the module loads.
SSO.options = (): Options => ({
  topBar: { visible: false, drawBehind: true, animate: true },
  statusBar: { drawBehind: true, translucent: true, backgroundColor: Colors.white, blur: true, animated: true },
});

export const SSOScreen = asVopScreen(SSO);

const styles = createStyles(() => ({
  page: { backgroundColor: Colors.white, paddingHorizontal: Spacings.page },
  appIcon: { ...Shadows.sh20.bottom, borderRadius: 12, marginBottom: Spacings.s6 },
  appPicture: { width: 60, height: 60 },
  title: { textAlign: 'center' },
  user: { marginTop: Spacings.s10 },
  name: { marginTop: Spacings.s4 },
}));
