import { AuthModule } from '@vop/auth';
import type { AppDefinition } from '@vop/engine';
import { LoginModule } from '@vop/login';
import { SigilForgeModule } from '@vop/sigil-forge';

/** Configures the family's engine for this app. */
export const appDefinition = ({
  branchHosts,
}: Pick<AppDefinition['appsJsonInjectedConfig'], 'branchHosts'>): AppDefinition => ({
  app: 'sigilforge',
  engineConfig: { platformModule: '@vop/mobile-sigil-forge' },
  moduleGenerators: {
    '@vop/mobile-sigil-forge': () => SigilForgeModule,
    '@vop/vop-hub-kit-auth': () => AuthModule,
    '@vop/native-app-vop-login': () => LoginModule,
  },
  moduleAPIJSON: {
    biSources: { 6: 'sign-in', 67: 'hubkit', 75: 'user-intent', 139: 'sigil-forge', '5:dashboard': 'dashboard' },
  },
  appsJsonInjectedConfig: {
    appsInfo: {
      steward: { openURLScheme: 'vopsteward', storeAppId: {} },
      commons: { openURLScheme: 'vop', storeAppId: {} },
      workout: { openURLScheme: 'vopworkout', storeAppId: {} },
      eateries: { openURLScheme: 'vopeateries', storeAppId: {} },
      tailored: { openURLScheme: 'tailored.5f0c2b7e9d1a4c36b8e4f7a20d6c913e', storeAppId: {} },
      sigilforge: { openURLScheme: 'vopsigilforge', storeAppId: { android: 'com.vop.sigilforge' } },
    },
    branchHosts,
  },
  env: { visitorModeEnabled: false },
});
