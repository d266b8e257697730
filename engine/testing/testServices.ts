/*
 * Creates a fresh state and a stand-alone analytics object whose events and breadcrumbs end up in
 * arrays. Nothing is shared between two calls.
 */
import type { AppKind } from '../base/appKind.ts';
import type { HubKitState } from '../state/document/HubKitState.ts';
import { State } from '../state/model/State.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import type { EventFields } from '../telemetry/event-catalogue/createCatalogue.ts';

/**
 * Holds just enough for a signed-in user; the businesses have an id and nothing else.
 */
const signedIn = (...businessIds: string[]): HubKitState => ({
  userInfo: { userId: 'user' },
  businesses: { businesses: businessIds.map((businessId) => ({ businessId })) },
});

/** Creates an engine state, and analytics that record events instead of sending them. */
export function createTestServices(app: AppKind = 'sigilforge') {
  const engineState = new State({ app, installationId: 'installation' });
  const events: EventFields[] = [];
  const breadcrumbs: unknown[][] = [];
  const loggerFactory = {
    updateDefaults() {},
    logger: () => ({ log: (event: EventFields) => void events.push(event) }),
  };
  const bi: Pick<EngineBI, 'log' | 'logger' | 'captureBreadcrumb'> = {
    log: async (event = {}) => void events.push(event),
    // Builds the caller's own logger class on a factory that writes to `events`, so events sent
    // through `log` and through a logger form one list in call order.
    logger: ({ Logger }) => new Logger(loggerFactory),
    captureBreadcrumb: (...breadcrumb) => void breadcrumbs.push(breadcrumb),
  };
  return {
    engineState,
    bi,
    events,
    breadcrumbs,
    // Called without ids, it signs in a user who has no businesses.
    signIn: (...businessIds: string[]) => engineState.__onAppStateChange(signedIn(...businessIds)),
  };
}
