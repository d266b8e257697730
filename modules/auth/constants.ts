/*
 * Defines the values shared by the sign-in screens and services, mainly the tables that relate
 * login methods to login types. Because the tables are typed as full records, a new LoginMethod
 * doesn't compile until each of them has an entry for it.
 */
import { device } from '@vop/platform';
import { captchaPages, LoginType } from '@vop/sign-in-kit';
import { once } from 'es-toolkit';
import { isRecaptchaEnterpriseEnabled } from './experiments.ts';

/** Why a sign-in screen was opened. */
export const Intent = {
  START_CREATING: 'START_CREATING',
  EXISTING_USER: 'EXISTING_USER',
  INVITE: 'INVITE',
} as const;
export type Intent = (typeof Intent)[keyof typeof Intent];

/** How the user has signed in. Used for analytics and single sign-on. */
export type LoginMethod = 'email' | 'email_two_factor' | 'magicLink' | 'google' | 'facebook' | 'apple';

export const LoginMethodToLoginType: Record<LoginMethod, LoginType> = {
  email: LoginType.EMAIL,
  email_two_factor: LoginType.EMAIL,
  magicLink: LoginType.EMAIL,
  google: LoginType.GOOGLE,
  facebook: LoginType.FACEBOOK,
  apple: LoginType.APPLE,
};

/**
 * Not the inverse of the table above, since several methods share a type: 'magicLink' becomes
 * LoginType.EMAIL, which comes back as 'email'. Keep the original method where the difference
 * matters.
 */
export const LoginTypeToLoginMethod: Record<LoginType, LoginMethod> = {
  email: 'email',
  signup_email: 'email',
  google: 'google',
  facebook: 'facebook',
  apple: 'apple',
};

export const SocialLoginMethods: Record<LoginMethod, boolean> = {
  email: false,
  email_two_factor: false,
  magicLink: false,
  google: true,
  facebook: true,
  apple: true,
};

/**
 * Differs from the social table: both email methods count here, but magic links don't.
 */
export const SSOSupportedLoginMethods: Record<LoginMethod, boolean> = {
  email: true,
  email_two_factor: true,
  magicLink: false,
  google: true,
  facebook: true,
  apple: true,
};

/** Stays the same for the whole process, even if the experiment changes. */
export const getCaptchaUrl = once(() =>
  isRecaptchaEnterpriseEnabled() ? captchaPages.enterprise : captchaPages.standard,
);

export const KEEPERS_GOOGLE_CLIENT_ID = 'plazo.apps.example.com';
/**
 * Chosen once, when the module loads; Android shares the other constant's id.
 */
export const COMMONS_GOOGLE_CLIENT_ID =
  device.os === 'android' ? KEEPERS_GOOGLE_CLIENT_ID : 'plazo-ios.apps.example.com';

export const AppNameFull = {
  PLAZO: 'Plazo by Vop',
  KEEPER: 'Vop',
  STAMO: 'Stamo by Vop',
  FORKO: 'Forko by Vop',
  SIGILFORGE: 'Vop Sigil Forge',
} as const;

/** Kept until the process ends. */
export const staticState = { didShowSSO: false, didLogout: false };
