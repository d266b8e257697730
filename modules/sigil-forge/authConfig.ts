/*
 * Builds the sign-in kit's configuration: the available methods, the look of the welcome screen
 * and the texts of the later steps. `SigilForgeModule` passes the function to the engine, and each
 * call creates a new object.
 */
import type { AuthConfig } from '@vop/sign-in-kit';
import { Assets, Colors } from '@vop/ui-lib';
import { sigilForgeI18n } from './strings/index.ts';

const { i18n } = sigilForgeI18n;

/**
 * Serves as both the background and the secondary button color, so a change affects the two
 * together.
 */
const BRAND_COLOR = '#5DB57D';

/** Configures the sign-in screens for this product. */
export function getAuthConfig(): AuthConfig {
  // The texts are looked up here and not at import, so the strings must be loaded before the first
  // call.
  return {
    socialLoginEnabled: true,
    sso: { enabled: false, headerTitle: i18n('sso-title') },
    welcomeScreen: {
      style: {
        backgroundColor: BRAND_COLOR,
        contentPrimaryColor: Colors.grey80,
        contentSecondaryColor: Colors.grey20,
        contentInactiveColor: Colors.grey50,
        ctaMainColor: Colors.white,
        ctaSecondaryColor: BRAND_COLOR,
        statusBarStyle: 'light',
      },
      topLogoAsset: Assets.icons.general.vop,
      signUpText: i18n('sign-up'),
      loginText: i18n('log-in'),
      showInvite: false,
      carousel: {
        pages: [
          {
            type: 'image',
            title: i18n('sigil-forge-auth-title'),
            body: i18n('sigil-forge-auth-body'),
            source: Assets.illustrations.loginEngage,
          },
        ],
      },
    },
    selectAuthMethodScreen: {
      existingUserSubtitleText: i18n('select-auth-method-existing-user-subtitle'),
      newUserSubtitleText: '',
    },
    verifyPasswordScreen: { title: i18n('verify-password') },
    reloginWithPasswordScreen: {
      // A function, because the email address is only known once a particular user signs in again.
      subtitleGenerator: (email) => i18n('relogin-email', { email }),
      passwordPlaceholder: i18n('password-placeholder'),
    },
    enterEmailScreen: { emailPlaceholderText: i18n('email-placeholder') },
    captchaScreen: { showLogo: true },
  };
}
