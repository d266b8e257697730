import { AuthModule } from '@vop/auth';
import type { AppDefinition } from '@vop/engine';
import { LoginModule } from '@vop/login';
import { SigilForgeModule } from '@vop/sigil-forge';

const PRODUCT = '@vop/mobile-sigil-forge';
const AUTH = '@vop/vop-hub-kit-auth';
const OLD_LOGIN = '@vop/native-app-vop-login';

const moduleGenerators = {
  [PRODUCT]: () => SigilForgeModule,
  [AUTH]: () => AuthModule,
  [OLD_LOGIN]: () => LoginModule,
};

/** Each id with the name of its module, which the engine must know before it creates the module. */
const moduleById = (list: 'components' | 'methods') =>
  Object.fromEntries(
    Object.entries(moduleGenerators).flatMap(([name, getModule]) => {
      const Module = getModule();
      return new Module()[list]().map(({ id }) => [id, name]);
    }),
  );

/** What makes this app out of the family's engine. */
export const appDefinition = ({
  branchHosts,
}: Pick<AppDefinition['appsJsonInjectedConfig'], 'branchHosts'>): AppDefinition => ({
  app: 'sigilforge',
  engineConfig: { platformModule: PRODUCT, modules: [PRODUCT, AUTH, OLD_LOGIN], tabs: ['sigilForgeHome'] },
  moduleGenerators: { ...moduleGenerators },
  moduleAPIJSON: {
    components: moduleById('components'),
    methods: moduleById('methods'),
    observables: {},
    deepLinks: [],
    consumedServices: {},
    modes: { modes: {} },
    biSources: { 6: 'sign-in', 67: 'hubkit', 75: 'user-intent', 139: 'sigil-forge', '5:dashboard': 'dashboard' },
    tabModules: [PRODUCT],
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
