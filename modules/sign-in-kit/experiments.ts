/** Returns a function, because the value may change. */
export const experiment = (name: string) => () => engine.state.experiments.isEnabled(name);

/**
 * Call these in conditions: the function itself is truthy, so `if (isLoginResendMagicLinkEnabled)`
 * without parentheses would pass even with the experiment off.
 */
export const isLoginResendMagicLinkEnabled = experiment('specs.vhk.LoginResendMagicLink');
export const isNewAuthModuleEnabled = experiment('specs.vhk.GrowthUseNewAuth');
export const isNewAuthModuleInvitesEnabled = experiment('specs.vhk.GrowthUseNewInviteAuth');
export const isDeprecateOldLoginEnabled = experiment('specs.vhk.GrowthDeprecateOldLogin');
