/*
 * Wires up the services behind the user's state in the order in which they need each other: server
 * calls, then the state service on top of them, then the manager, the resolver and the actions.
 * They share one `server` and one `hubKitStateServices`, so requests made through `server` pass
 * the same `fetch` wrapper. The wrapper ties a request to the current session and passes the
 * response on to `noteServerTime`.
 */
import type { AppConfig } from '../base/appConfig.ts';
import type { AppKind } from '../base/appKind.ts';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import type { ErrorHandler } from '../telemetry/errors/ErrorHandler.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import { StateCoreActions } from './actions/StateCoreActions.ts';
import { type Screens, StateManager } from './manager/StateManager.ts';
import type { State } from './model/State.ts';
import { noteServerTime } from './network/serverTime.ts';
import type { VopFetch } from './network/VopFetch.ts';
import { HubKitStateService } from './server/HubKitStateService.ts';
import { createServerCalls } from './server/serverCalls.ts';
import type { VisitorModeUtils } from './server/VisitorModeUtils.ts';
import type { Sessions } from './session/Sessions.ts';
import { createServerSignOut } from './session/serverSignOut.ts';
import { SignedInstanceResolver } from './signedInstances/SignedInstanceResolver.ts';
import { engineStorage } from './storage/moduleStorage.ts';

/**
 * Includes `Screens` so that the whole object can be spread into `StateManager`.
 */
interface Options extends Screens {
  app: AppKind;
  appConfig: AppConfig;
  installationId: string;
  sessions: Sessions;
  engineState: State;
  fetch: VopFetch['fetch'];
  bi: Pick<EngineBI, 'log'>;
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;
  errorHandler: Pick<ErrorHandler, 'setAppUserInfo'>;
  moduleManager: Pick<ModuleManager, 'onLogin' | 'onLogout'>;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke' | 'observable'>;
  visitorModeUtils: Pick<VisitorModeUtils, 'shouldUseVisitorEndpoint'>;
}

export type StateServices = ReturnType<typeof createStateServices>;

/** Creates the services that connect the session to the servers. */
export function createStateServices(options: Options) {
  const { app, bi, engineState, moduleRegistry, sessions } = options;
  const server = createServerCalls({
    app,
    async fetch(url, init) {
      // Taken before the request, so that `noteServerTime` also knows when the round trip began.
      const sentAt = Date.now();
      // The signal is read for each request, since the current session can change after this
      // function has run. It stands after `init` and so replaces a signal given there.
      const response = await options.fetch(url, { ...init, signal: sessions.current.signal });
      noteServerTime(response, sentAt);
      return response;
    },
  });
  const hubKitStateServices = new HubKitStateService({ ...options, server });
  // `observable` is passed without its object, so it must not depend on `this`.
  const stateManager = new StateManager({ ...options, hubKitStateServices, observableFn: moduleRegistry.observable });
  const signedInstanceResolver = new SignedInstanceResolver({
    hubKitStateServices,
    storage: engineStorage,
    engineState,
    bi,
  });
  const stateCoreActions = new StateCoreActions({
    hubKitStateServices,
    server,
    stateManager,
    sessions,
    signedInstanceResolver,
    moduleRegistry,
    engineState,
    app,
  });
  const signOutOfServer = createServerSignOut({ sessions, moduleRegistry, app });
  return { server, hubKitStateServices, stateManager, signedInstanceResolver, stateCoreActions, signOutOfServer };
}
