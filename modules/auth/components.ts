/*
 * Lists the components that the module offers to the engine, each as an id with a generator. The
 * screens are imported on demand through lazy, so that listing them doesn't pull in their code.
 * The welcome screen is special: it waits for the sign-in configuration too, and it is registered
 * under two ids. AuthModule returns the finished list as it is.
 */
import type { ComponentDescriptor } from '@vop/engine';
import { lazyScreen, type ScreenComponent } from '@vop/platform';
import { authConfigService } from './config/authConfigService.ts';
import { ScreenNames } from './screenNames.ts';

/**
 * Wraps a load function as a generator. The load function must resolve to the component itself and
 * not to the module object, which is why the entries below pick a named export after the import.
 */
const lazy = (load: () => Promise<ScreenComponent>): ComponentDescriptor['generator'] => {
  // Created once, outside the returned function, so repeated generator calls give the same
  // component. React treats a different component type as a new element and would remount the
  // screen, losing its state.
  const screen = lazyScreen(load);
  return () => screen;
};

/** Loads the screen together with its configuration. Otherwise it would first show a spinner. */
const welcome = lazy(async () => {
  // The import and the configuration request start together, so the wait is as long as the slower
  // one: 200 ms and 300 ms take about 300 ms, not 500. Only the component is taken from the
  // result, because getConfigAsync stores the configuration in authConfigService, where screens
  // read it later. An app without a usable provider gets the default configuration there, so this
  // step doesn't reject for that reason.
  const [{ WelcomeScreen }] = await Promise.all([
    import('./screens/WelcomeScreen/WelcomeScreen.tsx'),
    authConfigService.getConfigAsync(),
  ]);
  return WelcomeScreen;
});

/**
 * Each import() sits inside its load function, and its path is a literal because bundlers have to
 * see the path to split the code. A new screen needs an entry here, an id in ScreenNames and its
 * props in screenProps.ts. Both welcome ids share one generator, so they resolve to the same
 * component.
 */
export const components: ComponentDescriptor[] = [
  { id: 'vop.auth.LoginRoot', generator: welcome, description: 'Login root' },
  { id: ScreenNames.WELCOME_SCREEN, generator: welcome, description: 'Welcome Screen' },
  {
    id: ScreenNames.AUTH_METHODS,
    generator: lazy(
      async () => (await import('./screens/SelectAuthMethodScreen/SelectAuthMethodScreen.tsx')).SelectAuthMethodScreen,
    ),
    description: 'Select Auth Method Screen',
  },
  {
    id: ScreenNames.CREATE_PASSWORD,
    generator: lazy(
      async () => (await import('./screens/CreatePasswordScreen/CreatePasswordScreen.tsx')).CreatePasswordScreen,
    ),
    description: 'Create Password Screen',
  },
  {
    id: ScreenNames.VERIFY_PASSWORD,
    generator: lazy(
      async () => (await import('./screens/VerifyPasswordScreen/VerifyPasswordScreen.tsx')).VerifyPasswordScreen,
    ),
    description: 'Verify Password Screen',
  },
  {
    id: ScreenNames.FORGOT_PASSWORD,
    generator: lazy(
      async () => (await import('./screens/ForgotPasswordScreen/ForgotPasswordScreen.tsx')).ForgotPasswordScreen,
    ),
    description: 'Forgot Password Screen',
  },
  {
    id: ScreenNames.TWO_FACTOR_SCREEN,
    generator: lazy(
      async () => (await import('./screens/TwoFactorAuthScreen/TwoFactorAuthScreen.tsx')).TwoFactorAuthScreen,
    ),
    description: 'Two Factor Authentication Screen',
  },
  {
    id: ScreenNames.CONFIRM_ACCOUNT_SCREEN,
    generator: lazy(
      async () => (await import('./screens/ConfirmAccountScreen/ConfirmAccountScreen.tsx')).ConfirmAccountScreen,
    ),
    description: 'Confirm Account Screen',
  },
  {
    id: ScreenNames.CAPTCHA_SCREEN,
    generator: lazy(async () => (await import('./screens/CaptchaScreen/CaptchaScreen.tsx')).CaptchaScreen),
    description: 'Captcha Modal',
  },
  {
    id: ScreenNames.MAGIC_LINK_SEND_SCREEN,
    generator: lazy(
      async () => (await import('./screens/MagicLinkScreens/MagicLinkSendScreen.tsx')).MagicLinkSendScreen,
    ),
    description: 'Magic Link Send Screen',
  },
  {
    id: ScreenNames.MAGIC_LINK_INVITE_SCREEN,
    generator: lazy(
      async () => (await import('./screens/MagicLinkScreens/MagicLinkInviteScreen.tsx')).MagicLinkInviteScreen,
    ),
    description: 'Magic Link Invite Screen',
  },
  {
    id: ScreenNames.MAGIC_LINK_LOGIN_SCREEN,
    generator: lazy(
      async () => (await import('./screens/MagicLinkScreens/MagicLinkLoginScreen.tsx')).MagicLinkLoginScreen,
    ),
    description: 'Magic Link Login Screen',
  },
  {
    id: ScreenNames.RELOGIN_PASSWORD_SCREEN,
    generator: lazy(
      async () =>
        (await import('./screens/ReloginWithPasswordScreen/ReloginWithPasswordScreen.tsx')).ReloginWithPasswordScreen,
    ),
    description: 'Relogin Social Failed Screen',
  },
  {
    id: ScreenNames.ENTER_EMAIL_SCREEN,
    generator: lazy(async () => (await import('./screens/EnterEmailScreen/EnterEmailScreen.tsx')).EnterEmailScreen),
    description: 'Enter Email Screen',
  },
  {
    id: ScreenNames.SSO_SCREEN,
    generator: lazy(async () => (await import('./screens/SSOScreen/SSOScreen.tsx')).SSOScreen),
    description: 'SSO Screen',
  },
  {
    id: ScreenNames.RESET_PASSWORD_REQUIRED,
    generator: lazy(
      async () => (await import('./screens/ResetPasswordRequired/ResetPasswordRequired.tsx')).ResetPasswordRequired,
    ),
  },
  {
    id: ScreenNames.ALREADY_SITE_MEMBER_WARNING_SCREEN,
    generator: lazy(
      async () =>
        (await import('./screens/AlreadySiteMemberWarning/AlreadySiteMemberWarning.tsx')).AlreadySiteMemberWarning,
    ),
    description: 'AlreadySiteMemberWarning Screen',
  },
  {
    id: 'vop.auth.PrivacyPolicyDisclaimer',
    generator: lazy(
      async () =>
        (await import('./screens/SelectAuthMethodScreen/PrivacyPolicyDisclaimer.tsx')).PrivacyPolicyDisclaimer,
    ),
    description: 'Privacy policy disclaimer',
  },
  {
    id: ScreenNames.MAGIC_LINK_SWITCH_USER_SUCCESS_SCREEN,
    generator: lazy(
      async () =>
        (await import('./screens/MagicLinkScreens/MagicLinkSwitchUserSuccessScreen.tsx'))
          .MagicLinkSwitchUserSuccessScreen,
    ),
    description: 'Magic link switch user success screen',
  },
];
