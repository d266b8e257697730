import { createCatalogue } from './createCatalogue.ts';
import { events } from './events.ts';

/** All events of the app family. Not part of the bundle if no module uses it. */
export const eventCatalogue = /* @__PURE__ */ createCatalogue(events);
