/*
 * Maps the name of each login view to the component that draws it and, where there is one, to its
 * default way back. The components share `ViewProps`, so an entry can be rendered without knowing
 * which view it is. The names live in `loginViews.ts` because the views import them too; defining
 * them here would make the imports circular. The sign-in component is renamed on import, since
 * `LoginView` is already the type of the names.
 */
import type { ComponentType } from 'react';
import { type LoginView, type ViewProps, LoginViews as Views } from '../loginViews.ts';
import { ConfirmAccountSuccessView, ConfirmAccountView, TwoFactorVerificationView } from './accountViews.tsx';
import { ContinueWithEmailView } from './ContinueWithEmailView.tsx';
import {
  ForgotPasswordSuccessView,
  ForgotPasswordView,
  ForgotSitePasswordSuccessView,
  ForgotSitePasswordView,
} from './forgotPasswordViews.tsx';
import { LoginView as SignInView } from './LoginView.tsx';
import {
  MagicLinkInviteView,
  MagicLinkLoginErrorView,
  MagicLinkLoginView,
  MagicLinkSendView,
  MagicLinkSwitchUserSuccessView,
} from './magicLinkViews.tsx';
import { InviteView, SegmentedCreationPreLoginView, TimeWasterView } from './openingViews.tsx';
import { ReloginWithPasswordView } from './ReloginWithPasswordView.tsx';
import { SignupPasswordView } from './SignupPasswordView.tsx';
import { WelcomeView } from './WelcomeView.tsx';

/**
 * `popToView` is left out for views without a default way back, such as the welcome and invite
 * views. The back handlers of the views read a prop of the same name from `passProps`.
 */
interface ViewEntry {
  component: ComponentType<ViewProps>;
  /** The default view to go back to. */
  popToView?: LoginView;
}

/**
 * The `Record` type makes a missing entry a compile error, so a new name in `LoginView` needs a
 * line here. The defaults form chains: LOGIN_FORGOT_SITE_PASSWORD_SUCCESS leads to
 * LOGIN_FORGOT_SITE_PASSWORD, then LOGIN_SIGNIN, CONTINUE_WITH_EMAIL and finally LOGIN_WELCOME,
 * which has none. LOGIN_FORGOT_PASSWORD_SUCCESS differs from its site counterpart, as it skips the
 * form and leads straight to LOGIN_SIGNIN.
 */
export const views: Record<LoginView, ViewEntry> = {
  [Views.LOGIN_WELCOME]: { component: WelcomeView },
  [Views.LOGIN_INVITE]: { component: InviteView },
  [Views.MAGIC_LINK_INVITE_VIEW]: { component: MagicLinkInviteView },
  [Views.LOGIN_TIME_WASTER]: { component: TimeWasterView },
  [Views.SEGMENTED_CREATION_STORES]: { component: SegmentedCreationPreLoginView },
  [Views.CONTINUE_WITH_EMAIL]: { component: ContinueWithEmailView, popToView: Views.LOGIN_WELCOME },
  [Views.LOGIN_SIGNIN]: { component: SignInView, popToView: Views.CONTINUE_WITH_EMAIL },
  [Views.LOGIN_SIGNUP_PASSWORD]: { component: SignupPasswordView, popToView: Views.CONTINUE_WITH_EMAIL },
  [Views.LOGIN_RELOGIN_WITH_PASSWORD]: { component: ReloginWithPasswordView, popToView: Views.LOGIN_WELCOME },
  [Views.LOGIN_FORGOT_PASSWORD]: { component: ForgotPasswordView, popToView: Views.LOGIN_SIGNIN },
  [Views.LOGIN_FORGOT_PASSWORD_SUCCESS]: { component: ForgotPasswordSuccessView, popToView: Views.LOGIN_SIGNIN },
  [Views.LOGIN_FORGOT_SITE_PASSWORD]: { component: ForgotSitePasswordView, popToView: Views.LOGIN_SIGNIN },
  [Views.LOGIN_FORGOT_SITE_PASSWORD_SUCCESS]: {
    component: ForgotSitePasswordSuccessView,
    popToView: Views.LOGIN_FORGOT_SITE_PASSWORD,
  },
  [Views.CONFIRM_ACCOUNT]: { component: ConfirmAccountView, popToView: Views.LOGIN_SIGNIN },
  [Views.CONFIRM_ACCOUNT_SUCCESS]: { component: ConfirmAccountSuccessView, popToView: Views.LOGIN_SIGNIN },
  [Views.TWO_FACTOR_VERIFICATION]: { component: TwoFactorVerificationView, popToView: Views.LOGIN_SIGNIN },
  [Views.MAGIC_LINK_SEND_VIEW]: { component: MagicLinkSendView, popToView: Views.CONTINUE_WITH_EMAIL },
  [Views.MAGIC_LINK_SWITCH_USER_SUCCESS_VIEW]: {
    component: MagicLinkSwitchUserSuccessView,
    popToView: Views.LOGIN_WELCOME,
  },
  [Views.MAGIC_LINK_LOGIN_VIEW]: { component: MagicLinkLoginView },
  [Views.MAGIC_LINK_LOGIN_ERROR_VIEW]: { component: MagicLinkLoginErrorView },
};
