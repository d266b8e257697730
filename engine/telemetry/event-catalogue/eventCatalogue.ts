import { createCatalogue } from './createCatalogue.ts';
import { events } from './events.ts';

const loggedByEngine = [
  [944, 'debugAppOpenedFromPushNotification'],
  [977, 'serverUnauthenticatedRequest'],
  [1094, 'fetchServerUnauthenticatedDebugEvent'],
] as const satisfies readonly (typeof events)[number][];

/** Apart from the rest, so that the start of the app does not load the whole catalogue. */
export const engineEvents = createCatalogue(loggedByEngine);

/** Every event of the app family. Bundles leave it out where no module uses it. */
export const eventCatalogue = /* @__PURE__ */ createCatalogue(events);
