/*
 * Gathers the test helpers for launch arguments and writable state under one object. Launch
 * arguments are read once with `extractLaunchArgs` and then looked up by key.
 */
import type { AppKind } from '../base/appKind.ts';
import { getLaunchArgument, readLaunchArguments } from '../start/launchArguments.ts';
import {
  MutableBusiness,
  MutableBusinesses,
  MutableProductionRules,
  MutableService,
  MutableServices,
  MutableState,
  MutableWebsite,
} from './mutable.ts';
import { publishState } from './testEngine.ts';

/** For end-to-end tests and developer tools. */
export const MockTools = {
  extractLaunchArgs: readLaunchArguments,
  getExtensionArgForKey: getLaunchArgument,

  /** Publishes a writable state, for code that runs without an engine. */
  mockEngineStateWithMutableObjects(app: AppKind = 'commons'): void {
    // `publishState` starts a test engine if none is published, so no other setup has to come
    // first. Later calls replace the state with a new one.
    publishState(new MutableState({ app, installationId: '' }));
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
