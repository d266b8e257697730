import type { AppKind, Engine } from '../core/index.ts';
import { type HubKitState, State } from '../state/index.ts';

/**
 * Without ids, the user is signed in but has an empty list of businesses.
 */
const signedIn = (...businessIds: string[]): HubKitState => ({
  userInfo: { userId: 'user' },
  businesses: { businesses: businessIds.map((businessId) => ({ businessId })) },
});

/** For tests: publishes an engine that has a state and keeps what is logged. */
export function startTestEngine(app: AppKind = 'sigilforge') {
  const state = new State({ app, installationId: 'installation' });
  const events: Record<string, unknown>[] = [];
  const breadcrumbs: unknown[][] = [];
  const notificationSteps: string[] = [];
  // Each method pushes into an array that is also returned, so a test sees new entries without
  // asking again.
  const bi = {
    log: async (event: Record<string, unknown>) => void events.push(event),
    captureBreadcrumb: (...breadcrumb: unknown[]) => void breadcrumbs.push(breadcrumb),
    logger: () => ({
      debugAppOpenedFromPushNotification: ({ step }: { step: string }) => void notificationSteps.push(step),
    }),
  };
  // A later call replaces the global engine. The cast is needed because only these two members
  // exist.
  globalThis.engine = { state, bi } as unknown as Engine;
  return {
    state,
    events,
    breadcrumbs,
    notificationSteps,
    signIn: (...businessIds: string[]) => state.__onAppStateChange(signedIn(...businessIds)),
  };
}
