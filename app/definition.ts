import { AuthModule } from '@vop/auth';
import type { AppDefinition } from '@vop/engine';
import { SigilForgeModule } from '@vop/sigil-forge';

const PRODUCT = '@vop/mobile-sigil-forge';
const AUTH = '@vop/vop-hub-kit-auth';

/** Gives each of a module's ids, without its prefix, to the module. */
const ownedBy = (moduleName: string, prefix: string, names: string[]) =>
  Object.fromEntries(names.map((name) => [`${prefix}.${name}`, moduleName]));

/** What makes this app out of the family's engine. */
export const appDefinition = ({ branchHosts }: { branchHosts: { live: string; test: string } }): AppDefinition => ({
  app: 'sigilforge',
  engineConfig: { platformModule: PRODUCT, modules: [PRODUCT, AUTH], tabs: ['sigilForgeHome'] },
  moduleGenerators: { [PRODUCT]: () => SigilForgeModule, [AUTH]: () => AuthModule },
  moduleAPIJSON: {
    components: {
      ...ownedBy(PRODUCT, 'sigil-forge', [
        'SigilForge',
        'SiteSwitcher',
        'DownloadLogo',
        'LogoutButton',
        'LoaderOverlay',
      ]),
      ...ownedBy(AUTH, 'vop.auth', [
        'LoginRoot',
        'WelcomeScreen',
        'SelectAuthMethodScreen',
        'CreatePasswordScreen',
        'VerifyPasswordScreen',
        'ForgotPasswordScreen',
        'TwoFactorAuthScreen',
        'ConfirmAccountScreen',
        'CaptchaScreen',
        'MagicLinkSendScreen',
        'MagicLinkInviteScreen',
        'MagicLinkLoginScreen',
        'ReloginWithPasswordScreen',
        'EnterEmailScreen',
        'ssoScreen',
        'ResetPasswordRequired',
        'AlreadySiteMemberWarning',
        'PrivacyPolicyDisclaimer',
        'MagicLinkSwitchUserSuccessScreen',
      ]),
    },
    methods: {
      ...ownedBy(PRODUCT, 'sigil-forge', ['authConfigProvider']),
      ...ownedBy(AUTH, 'vop.auth', [
        'showConfirmationSuccess',
        'sendConfirmationEmail',
        'logout',
        'isUserEmailVerified',
        'reportRegistrationEventDelayed',
        'showForgotSitePasswordModal',
        'showAlreadySiteMemberWarningScreenIfNeeded',
        'requestIDFA',
        'useMagicLink',
        'showMagicLinkMailSentScreen',
      ]),
    },
    observables: {},
    deepLinks: [],
    consumedServices: {},
    modes: { modes: {} },
    biSources: { 6: 'sign-in', 67: 'hubkit', 75: 'user-intent', 139: 'sigil-forge', '5:dashboard': 'dashboard' },
    tabModules: [PRODUCT],
  },
  appsJsonInjectedConfig: {
    appsInfo: {
      steward: { openURLScheme: 'vopsteward', storeAppId: {} },
      commons: { openURLScheme: 'vop', storeAppId: {} },
      workout: { openURLScheme: 'vopworkout', storeAppId: {} },
      eateries: { openURLScheme: 'vopeateries', storeAppId: {} },
      sigilforge: { openURLScheme: 'vopsigilforge', storeAppId: { android: 'com.vop.sigilforge' } },
    },
    branchHosts: { sigilforge: branchHosts },
  },
  env: { visitorModeEnabled: false },
});
