import { sortBy } from 'es-toolkit';
import { getBusinesses } from '../document/documentReaders.ts';
import type { BusinessRecord, HubKitState } from '../document/HubKitState.ts';
import type { BusinessFlags, RecentAccess } from '../server/serverCalls.ts';

// Each of these changes the document that it is given.

function setBusinesses(state: HubKitState, businesses: BusinessRecord[]) {
  state.businesses = { ...state.businesses, businesses };
}

/** In the place of the record with the same id, else at the end. */
export function addBusiness(state: HubKitState, business: BusinessRecord) {
  const businesses = getBusinesses(state);
  const index = businesses.findIndex(({ businessId }) => businessId === business.businessId);
  setBusinesses(state, index < 0 ? [...businesses, business] : businesses.with(index, business));
}

export function removeBusiness(state: HubKitState, businessId: string) {
  setBusinesses(
    state,
    getBusinesses(state).filter((business) => business.businessId !== businessId),
  );
}

/** Pinned businesses come first; otherwise the order stays. */
export function pinBusinesses(state: HubKitState, pinned: BusinessFlags) {
  const businesses = getBusinesses(state).map((business) => ({
    ...business,
    isPinned: pinned[business.businessId] ?? business.isPinned,
  }));
  setBusinesses(state, sortBy(businesses, [({ isPinned }) => (isPinned ? 0 : 1)]));
}

/** The last pinned first, then the last accessed. */
export function orderByAccess(state: HubKitState, accesses: readonly RecentAccess[]) {
  const accessOf = new Map(accesses.toReversed().map((access) => [access.metaSiteId, access]));
  const pinnedOn = ({ businessId }: BusinessRecord) => accessOf.get(businessId)?.pinnedOn ?? 0;
  const accessedOn = ({ businessId }: BusinessRecord) => accessOf.get(businessId)?.accessedOn ?? 0;
  const sorted = sortBy(getBusinesses(state), [
    (business) => -pinnedOn(business),
    (business) => (pinnedOn(business) ? 0 : -accessedOn(business)),
  ]);
  setBusinesses(state, sorted);
}
