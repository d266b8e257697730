/*
 * Tells the platform's types which props each screen takes, keyed by screen id. It contains only
 * types, so nothing of it remains at run time and the imports don't load the screens, which keeps
 * the lazy loading in components.ts intact. Lookups by id, such as
 * PropsOf<'vop.auth.WelcomeScreen'> in navigation.ts, depend on these entries.
 */
import type { ConfirmAccountProps, OpenedWith, SiteMember, TwoFactorProps } from '@vop/sign-in-kit';
import type { CaptchaProps } from './screens/CaptchaScreen/CaptchaScreen.tsx';
import type { CreatePasswordProps } from './screens/CreatePasswordScreen/CreatePasswordScreen.tsx';
import type { EnterEmailProps } from './screens/EnterEmailScreen/EnterEmailScreen.tsx';
import type { ForgotPasswordParams } from './screens/ForgotPasswordScreen/ForgotPasswordScreen.tsx';
import type { MagicLinkLoginProps } from './screens/MagicLinkScreens/MagicLinkLoginScreen.tsx';
import type { MagicLinkSendParams } from './screens/MagicLinkScreens/MagicLinkSendScreen.tsx';
import type { ReloginParams } from './screens/ReloginWithPasswordScreen/ReloginWithPasswordScreen.tsx';
import type { ResetPasswordRequiredProps } from './screens/ResetPasswordRequired/ResetPasswordRequired.tsx';
import type { SelectAuthMethodProps } from './screens/SelectAuthMethodScreen/SelectAuthMethodScreen.tsx';
import type { SSOProps } from './screens/SSOScreen/SSOScreen.tsx';
import type { ConfirmAccountParams } from './screens/shared/finishSignIn.ts';
import type { VerifyPasswordProps } from './screens/VerifyPasswordScreen/VerifyPasswordScreen.tsx';
import type { WelcomeProps } from './screens/WelcomeScreen/WelcomeScreen.tsx';

/**
 * Adds to the platform's own interfaces by declaration merging. The keys must match the strings in
 * ScreenNames exactly, because a misspelled id would simply declare another screen.
 */
declare module '@vop/platform' {
  // The props of these screens are left open: any named value is accepted, so the compiler won't
  // notice a wrong or missing one.
  interface ScreensOfOtherApps {
    'invites.EnterCode': Record<string, unknown>;
    'invites.JoinScreen': Record<string, unknown>;
    'vop.creation.segmentedPreCreationScreen': Record<string, unknown>;
  }
  // Props come from the screens' own types where possible, so a changed prop reaches the callers.
  // The confirmation screen adds isEmailSent, which showEmailConfirmationSuccessScreen sets to
  // true.
  interface ScreenProps {
    'vop.auth.WelcomeScreen': OpenedWith<WelcomeProps>;
    'vop.auth.SelectAuthMethodScreen': OpenedWith<SelectAuthMethodProps>;
    'vop.auth.CreatePasswordScreen': OpenedWith<CreatePasswordProps>;
    'vop.auth.VerifyPasswordScreen': OpenedWith<VerifyPasswordProps>;
    'vop.auth.ForgotPasswordScreen': ForgotPasswordParams;
    'vop.auth.TwoFactorAuthScreen': TwoFactorProps & { email: string };
    'vop.auth.ConfirmAccountScreen': ConfirmAccountParams & Pick<ConfirmAccountProps, 'isEmailSent'>;
    'vop.auth.CaptchaScreen': OpenedWith<CaptchaProps>;
    'vop.auth.MagicLinkSendScreen': MagicLinkSendParams;
    'vop.auth.MagicLinkInviteScreen': object;
    'vop.auth.MagicLinkLoginScreen': OpenedWith<MagicLinkLoginProps>;
    'vop.auth.ReloginWithPasswordScreen': ReloginParams;
    'vop.auth.EnterEmailScreen': OpenedWith<EnterEmailProps>;
    'vop.auth.ssoScreen': OpenedWith<SSOProps>;
    'vop.auth.ResetPasswordRequired': OpenedWith<ResetPasswordRequiredProps>;
    'vop.auth.AlreadySiteMemberWarning': SiteMember;
    'vop.auth.MagicLinkSwitchUserSuccessScreen': object;
  }
}
