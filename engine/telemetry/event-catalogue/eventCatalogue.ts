import { createCatalogue } from './createCatalogue.ts';
import { events } from './events.ts';

/** Every event of the app family. Bundles leave it out where no module uses it. */
export const eventCatalogue = /* @__PURE__ */ createCatalogue(events);
