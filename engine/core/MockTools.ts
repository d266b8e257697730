import { device, screens } from '@vop/platform';
import {
  MutableBusiness,
  MutableBusinesses,
  MutableProductionRules,
  MutableService,
  MutableServices,
  MutableState,
  MutableWebsite,
} from '../state/model/mutable.ts';
import type { Engine } from './engine.ts';
import type { AppKind } from './tools/appKind.ts';

/** By name on Android; names and values in turn on iOS. */
let launchArgs: Record<string, string> | string[] = {};

/** For end-to-end tests. The shipped app only looks for a launch argument, and holds none. */
export const MockTools = {
  async extractLaunchArgs(): Promise<void> {
    launchArgs = await screens.getLaunchArgs();
  },

  /** The name counts with a hyphen before it, too. */
  getExtensionArgForKey(name: string): string | undefined {
    const names = [name, `-${name}`];
    if (device.os === 'android') {
      const args = new Map(Object.entries(launchArgs));
      return names.map((key) => args.get(key)).find((value) => value !== undefined);
    }
    const args = Object.values(launchArgs);
    const position = args.findIndex((arg, index) => index % 2 === 0 && names.includes(arg));
    return position < 0 ? undefined : args[position + 1];
  },

  /** Publishes a state that a test can write, for code that runs without an engine. */
  mockEngineStateWithMutableObjects(app: AppKind = 'commons'): void {
    globalThis.engine ??= { moduleRegistry: { hasMethod: () => undefined } } as unknown as Engine;
    globalThis.engine.state = new MutableState({ app, installationId: '' });
  },

  MutableEngineStateObjects: {
    Business: MutableBusiness,
    Service: MutableService,
    Website: MutableWebsite,
    Businesses: MutableBusinesses,
    Services: MutableServices,
    ProductionRules: MutableProductionRules,
  },
};
