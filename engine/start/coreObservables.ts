/*
 * Registers the business list, the login state and the connection state as observables. The
 * getters read the engine state or the connection listener at the time of the read, so no copy is
 * kept here that could become outdated. `businesses` can also be narrowed by ids to one business
 * or one of its fields.
 */
import type { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import type { Business } from '../state/model/Business.ts';
import type { State } from '../state/model/State.ts';
import type { NetworkConnectionListener } from '../state/network/NetworkConnectionListener.ts';

interface Options {
  engineState: Pick<State, 'businesses' | 'user'>;
  registerObservable: ModuleRegistry['_registerObservable'];
  networkConnectionListener: Pick<NetworkConnectionListener, 'isConnected' | 'addConnectionListenerCallback'>;
  observableFn: ModuleRegistry['observable'];
}

/**
 * Serves as the runtime check and, through `as const`, as the type of the permitted field names.
 */
const OBSERVABLE_FIELDS = ['preferredAppPreferences', 'website', 'isMember'] as const;

const isObservableField = (field: string): field is (typeof OBSERVABLE_FIELDS)[number] =>
  (OBSERVABLE_FIELDS as readonly string[]).includes(field);

/** `ids` contains a business id and, optionally, the name of one of its fields. */
function readBusiness(businesses: Readonly<Record<string, Business>>, ids: string[]): unknown {
  // The default is never looked up, because an empty `ids` throws just below.
  const [id = '', field] = ids;
  if (ids.length < 1 || ids.length > 2) {
    throw new Error(`Invalid ids passed to businesses observable: ${ids.join(', ')}`);
  }
  if (field === undefined) return businesses[id];
  // Checked before the lookup, so 'title' throws even for an unknown business, while a supported
  // field of an unknown business is undefined.
  if (!isObservableField(field)) throw new Error(`Trying to observe business with unsupported field '${field}'`);
  return businesses[id]?.[field];
}

/** Only `isNetworkConnected` is invalidated here. The others are invalidated when the engine state changes. */
export function registerCoreObservables(options: Options): void {
  const { engineState, registerObservable, networkConnectionListener, observableFn } = options;
  registerObservable('businesses', {
    getter: () => engineState.businesses.ids,
    getById: (ids) => readBusiness(engineState.businesses.map, ids),
  });
  registerObservable('isLoggedIn', { getter: () => engineState.user.isLoggedIn });
  registerObservable('isNetworkConnected', { getter: () => networkConnectionListener.isConnected });
  networkConnectionListener.addConnectionListenerCallback(() => observableFn('isNetworkConnected')?.invalidate());
}
