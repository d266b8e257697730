/*
 * Builds the sign-in configuration that authConfigService falls back to, and a variant of it with
 * a different welcome background. The default is created on the first call and then shared, so
 * texts, colors and experiment values stay as they were at that moment. The strings and the UI
 * library therefore have to be ready before anyone calls it.
 */
import type { AuthConfig } from '@vop/sign-in-kit';
import { Assets, Colors } from '@vop/ui-lib';
import { once } from 'es-toolkit';
import { isNewPlazoLoginEnabled, isWelcomeScreenLottieEnabled } from '../experiments.ts';
import { authI18n } from '../strings/index.ts';

/** For apps without their own configuration. */
export const getDefaultConfig = once((): AuthConfig => {
  const { i18n } = authI18n;
  // Read once for both the logo and the sign-up text, so that the two always belong to the same
  // variant.
  const isNewPlazoLogin = isNewPlazoLoginEnabled();
  return {
    socialLoginEnabled: true,
    sso: { enabled: true, headerTitle: i18n('SSO_SCREEN_TITLE_COMMONS') },
    welcomeScreen: {
      style: {
        backgroundColor: 'black',
        contentPrimaryColor: Colors.white,
        contentSecondaryColor: Colors.grey80,
        contentInactiveColor: Colors.grey40,
        ctaMainColor: Colors.white,
        ctaSecondaryColor: Colors.primary,
      },
      topLogoAsset: isNewPlazoLogin ? Assets.icons.general.plazoByVopWhite : Assets.icons.general.vop,
      signUpText: i18n(isNewPlazoLogin ? 'PLAZO_SIGN_UP_TEXT' : 'START_CREATING'),
      loginText: i18n('ALREADY_VOP_USER'),
      showInvite: true,
      carousel: {
        pages: [
          {
            type: isWelcomeScreenLottieEnabled() ? 'lottie' : 'image',
            title: 'PLAZO_WELCOME_SCREEN_TITLE',
            body: 'PLAZO_WELCOME_SCREEN_BODY',
            source: Assets.illustrations.loginEngage,
          },
        ],
      },
    },
    selectAuthMethodScreen: {
      existingUserSubtitleText: i18n('SELECT_AUTH_METHOD_SCREEN_SUBTITLE_EXISTING_USER'),
      newUserSubtitleText: i18n('SELECT_AUTH_METHOD_SCREEN_SUBTITLE_START_CREATING'),
    },
    verifyPasswordScreen: { title: i18n('VERIFY_VOP_PASSWORD') },
    reloginWithPasswordScreen: {
      // A function, because the email is only known when the screen is shown.
      subtitleGenerator: (email) => i18n('RELOGIN_ACCOUNT_EXISTS_SUBTITLE', { email }),
      passwordPlaceholder: i18n('RELOGIN_PASSWORD_PLACEHOLDER'),
    },
    enterEmailScreen: { emailPlaceholderText: i18n('AUTH_METHOD_SCREEN_EMAIL_PLACEHOLDER') },
    captchaScreen: { showLogo: true },
  };
});

/** The default configuration plus a large logo at the bottom edge. */
export function getAnchorImageConfig(): AuthConfig {
  const config = getDefaultConfig();
  // Only the background fields replace the default style; the text and button colors are kept. The
  // background gradient runs from left to right. The overlay runs from top to bottom, from fully
  // transparent to black at about half opacity (0x80 is 128 of 255).
  const style: AuthConfig['welcomeScreen']['style'] = {
    ...config.welcomeScreen.style,
    backgroundColor: { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, colors: ['#079080', '#067A69'] },
    backgroundImage: {
      source: Assets.logos.vopSmall,
      resizeConfig: { resizeMode: 'contain', height: '80%', aspectRatio: 0.6 },
      anchoring: { verticalAlignmet: 'flex-end', horizontalAlignment: 'flex-end' },
    },
    backgroundImageOverlayOpacity: {
      start: { x: 0, y: 0 },
      end: { x: 0, y: 1 },
      colors: ['#00000000', '#00000080'],
    },
  };
  // Copies each level that changes, because config is the object shared by all callers of
  // getDefaultConfig and must not be modified.
  return { ...config, welcomeScreen: { ...config.welcomeScreen, style } };
}
