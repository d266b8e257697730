/*
 * Gives each experiment a named function, so that its id is written in one place. Callers ask at
 * the moment they need the answer, and some keep it: getDefaultConfig and getCaptchaUrl run only
 * once, so a value that changes later doesn't reach what they have already returned.
 */
import { experiment } from '@vop/sign-in-kit';

export const isWelcomeScreenLottieEnabled = experiment('specs.vhk.GrowthWelcomeScreenLottie');
export const isUseEngineGoogleClientId = experiment('specs.vhk.GrowthUseEngineGoogleClientId');
export const isSocialLoginEnabled = experiment('specs.vhk.KeepersDisableSocialLogin');
export const isNewPlazoLoginEnabled = experiment('newPlazoLogin');
export const isSSOAuthEnabled = experiment('specs.vhk.GrowthSSOAuth');
export const isCommonsAppRolloutEnabled = experiment('specs.vhk.CommonsAppRollout');
export const isStewardNewAuthConfigEnabled = experiment('specs.vhk.KeeperAuthNewConfig');
export const isLogBranchRegistrationDelayedEnabled = experiment('specs.vhk.LogBranchRegistrationDelayed');
export const isRecaptchaEnterpriseEnabled = experiment('specs.vhk.GrowthRecaptchaEnterprise');
export const isResetPasswordRequiredScreenEnabled = experiment('specs.vhk.ResetPasswordRequiredScreen');
export const isIDFAEnabled = experiment('specs.vhk.GrowthIDFA');
export const isSSOFaceliftEnabled = experiment('specs.vhk.SSOFacelift');
