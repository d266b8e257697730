import type { AppKind } from '@vop/engine';
import type { AuthConfig } from '@vop/sign-in-kit';
import { getDefaultConfig } from './defaultConfig.ts';

declare module '@vop/engine' {
  interface EngineMethods {
    [provider: `${string}.authConfigProvider`]: () => AuthConfig | Promise<AuthConfig>;
  }
}

/** The module that provides the sign-in configuration, by app kind. */
const providers: Record<AppKind, string> = {
  commons: 'vop.platform',
  steward: 'keepers',
  workout: 'vop.workout',
  eateries: 'vop.eaters',
  tailored: 'tailoredApps',
  sigilforge: 'sigil-forge',
};

async function requestConfig(id: `${string}.authConfigProvider`): Promise<AuthConfig | undefined> {
  try {
    return engine.hasMethod(id) ? await engine.invoke(id) : undefined;
  } catch (error) {
    console.error('The app has no sign-in configuration:', error);
  }
}

/** Loads the running app's configuration once. */
export const authConfigService = {
  config: undefined as AuthConfig | undefined,

  getProviderNameByApp: () => `${providers[engine.state.system.app.__value]}.authConfigProvider` as const,

  async getConfigAsync(): Promise<AuthConfig> {
    authConfigService.config ??= (await requestConfig(authConfigService.getProviderNameByApp())) ?? getDefaultConfig();
    return authConfigService.config;
  },

  getCurrentConfig: () => authConfigService.config,

  /** For screens that can only open after one that has loaded the configuration. */
  requireConfig(): AuthConfig {
    if (!authConfigService.config) throw new Error('Config does not exist');
    return authConfigService.config;
  },
};
