/** Read at the moment of use. */
const experiment = (name: string) => () => engine.state.experiments.isEnabled(name);

export const isLoginResendMagicLinkEnabled = experiment('specs.vhk.LoginResendMagicLink');
export const isWelcomeScreenLottieEnabled = experiment('specs.vhk.GrowthWelcomeScreenLottie');
export const isNewAuthModuleEnabled = experiment('specs.vhk.GrowthUseNewAuth');
export const isNewAuthModuleInvitesEnabled = experiment('specs.vhk.GrowthUseNewInviteAuth');
export const isDeprecateOldLoginEnabled = experiment('specs.vhk.GrowthDeprecateOldLogin');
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
