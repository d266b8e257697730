import type { ConnectivityGuardProps, EmailStatus, LoginType, Relogin, TwoFactorProps } from '@vop/sign-in-kit';

/** Names of the views that the root screen shows, one at a time. */
export const LoginViews = {
  LOGIN_WELCOME: 'welcome',
  LOGIN_SIGNIN: 'signin',
  LOGIN_FORGOT_PASSWORD: 'forgot-password',
  LOGIN_FORGOT_PASSWORD_SUCCESS: 'forgot-password-success',
  LOGIN_FORGOT_SITE_PASSWORD: 'forgot-site-password',
  LOGIN_FORGOT_SITE_PASSWORD_SUCCESS: 'forgot-site-password-success',
  LOGIN_RELOGIN_WITH_PASSWORD: 'relogin-with-password',
  LOGIN_SIGNUP_PASSWORD: 'signup-password',
  CONTINUE_WITH_EMAIL: 'continue-with-email',
  LOGIN_INVITE: 'invite',
  LOGIN_TIME_WASTER: 'time-waster',
  CONFIRM_ACCOUNT: 'confirm-account',
  CONFIRM_ACCOUNT_SUCCESS: 'confirm-account-success',
  MAGIC_LINK_INVITE_VIEW: 'magic-link-invite-view',
  MAGIC_LINK_SEND_VIEW: 'magic-link-send-view',
  MAGIC_LINK_SWITCH_USER_SUCCESS_VIEW: 'magic-link-switch-user-success-view',
  MAGIC_LINK_LOGIN_VIEW: 'magic-link-login-view',
  MAGIC_LINK_LOGIN_ERROR_VIEW: 'magic-link-login-error-view',
  TWO_FACTOR_VERIFICATION: 'two-factor-verification',
  SEGMENTED_CREATION_STORES: 'segmented-creation-stores',
} as const;
export type LoginView = (typeof LoginViews)[keyof typeof LoginViews];

/** The invites module's record of an invite, as far as the sign-in reads it. */
export interface InviteInfo {
  inviteId?: string;
  clubId?: string;
  metaSiteId?: string;
  title?: string;
  owner?: unknown;
  imageUrl?: string;
  joinInformation?: { joinPermissions?: string; siteMembersInstanceId?: string };
}

/** What the views hand on to each other. */
export interface PassProps extends Partial<TwoFactorProps> {
  /** Where back leads. */
  popToView?: LoginView;
  email?: string;
  /** Why the address was not taken. */
  error?: string;
  emailStatus?: EmailStatus;
  userId?: string;
  /** What the members of the invite's business may see of the user. */
  profilePrivacyStatus?: string;
  loginType?: LoginType;
  /** Repeats the social sign-in with the account's password. */
  passwordCallback?: Relogin;
  /** Whether the account is confirmed by now. It may lead on from the view that asks. */
  verifyConfirmation?(view: Pick<ViewProps, 'changeView'>, signal: AbortSignal): Promise<boolean>;
  onVerifySuccess?(): Promise<void>;
  /** The business whose site's password was forgotten. Other modules call it `businessId`. */
  metaSiteId?: string;
  businessId?: string;
  siteMemberInstanceId?: string;
  /** Of a login link. */
  passportId?: string;
  encryptedToken?: string;
}

export interface ViewProps extends ConnectivityGuardProps {
  /**
   * Leads on, if the view is still shown; without another view to the welcome view. `popToView` is where back leads from
   * there, if not as usual.
   */
  changeView(view?: LoginView, passProps?: PassProps, popToView?: LoginView): void;
  changeStatusBarColor(color: string): void;
  passProps: PassProps;
  /** The root screen's id; empty unless the root is a modal. */
  componentId: string;
  /** The invite that the user came with. */
  inviteInfo?: InviteInfo;
  link?: string;
  /** Addresses of whose membership the user was told since the sign-in began. */
  knownMembers: Set<string>;
}

/** Components of modules that an app may lack. */
export const ExternalComponents = {
  INVITE_BANNER: 'invites.InviteBanner',
  INVITE_FOOTER: 'invites.InvitePrivacyLegalFooter',
  INVITE_POSTER: 'invites.InviteePreLoginPoster',
  JOIN_PLACE_DETAILS: 'invites.JoinPlaceDetailsComponent',
  SWITCH_USER_MAIL_SENT: 'invites.switchUserMailSentSuccess',
  SEGMENTED_CREATION: 'vop.creation.segmentedPreCreationScreen',
} as const;
