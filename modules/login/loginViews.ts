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

/** An invite from the invites module, with the fields that the sign-in reads. */
export interface InviteInfo {
  inviteId?: string;
  clubId?: string;
  metaSiteId?: string;
  title?: string;
  owner?: unknown;
  imageUrl?: string;
  joinInformation?: { joinPermissions?: string; siteMembersInstanceId?: string };
}

/** Passed from one view to the next. */
export interface PassProps extends Partial<TwoFactorProps> {
  /** The view to go back to. */
  popToView?: LoginView;
  email?: string;
  /** Shown below the email address. */
  error?: string;
  emailStatus?: EmailStatus;
  userId?: string;
  /** How much of the user's profile the other members of the invite's business can see. */
  profilePrivacyStatus?: string;
  loginType?: LoginType;
  /** Repeats the social sign-in with the account's password. */
  passwordCallback?: Relogin;
  /** Resolves with whether the account is confirmed. May open another view. */
  verifyConfirmation?(view: Pick<ViewProps, 'changeView'>, signal: AbortSignal): Promise<boolean>;
  onVerifySuccess?(): Promise<void>;
  /** The business whose site password the user has forgotten. Other modules pass it as `businessId`. */
  metaSiteId?: string;
  businessId?: string;
  siteMemberInstanceId?: string;
  /** This and `encryptedToken` come from a login link. */
  passportId?: string;
  encryptedToken?: string;
}

export interface ViewProps extends ConnectivityGuardProps {
  /**
   * Opens another view, by default the welcome view. Does nothing if this view is no longer shown. `popToView`
   * overrides the view that the user can go back to.
   */
  changeView(view?: LoginView, passProps?: PassProps, popToView?: LoginView): void;
  changeStatusBarColor(color: string): void;
  passProps: PassProps;
  /** The root screen's id if it is a modal, otherwise empty. */
  componentId: string;
  /** The invite that the user has opened. */
  inviteInfo?: InviteInfo;
  link?: string;
  /** Email addresses for which the user has already seen the warning for site members. */
  warnedEmails: Set<string>;
}

/** Components of modules that some apps don't have. */
export const ExternalComponents = {
  INVITE_BANNER: 'invites.InviteBanner',
  INVITE_FOOTER: 'invites.InvitePrivacyLegalFooter',
  INVITE_POSTER: 'invites.InviteePreLoginPoster',
  JOIN_PLACE_DETAILS: 'invites.JoinPlaceDetailsComponent',
  SWITCH_USER_MAIL_SENT: 'invites.switchUserMailSentSuccess',
  SEGMENTED_CREATION: 'vop.creation.segmentedPreCreationScreen',
} as const;
