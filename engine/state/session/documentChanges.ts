/*
 * Computes the next document for each kind of change. `changeDocument` picks a function from
 * `changes` by the change's `type` and passes it the whole change; the functions for businesses
 * build a new list and put it back through `withBusinesses`. `DocumentChange` is derived from the
 * same functions, so adding one extends the type as well.
 */
import { cloneDeep, merge, sortBy } from 'es-toolkit';
import { getBusiness, getBusinesses } from '../document/documentReaders.ts';
import type { BusinessRecord, HubKitState, Props } from '../document/HubKitState.ts';
import { presentPlace } from '../document/presentation.ts';
import { readBusiness } from '../document/readDocument.ts';
import type { BusinessFlags, RecentAccess } from '../server/serverCalls.ts';

const withBusinesses = (document: HubKitState, businesses: BusinessRecord[]): HubKitState => ({
  ...document,
  businesses: { ...document.businesses, businesses },
});

const hasId =
  (businessId: string) =>
  (business: BusinessRecord): boolean =>
    business.businessId === businessId;

/** Each function returns a changed copy of the document. */
const changes = {
  /** Replaces the business with the same id, or adds it at the end. */
  businessAdded(document: HubKitState, { business }: { business: BusinessRecord }) {
    const businesses = getBusinesses(document);
    const index = businesses.findIndex(hasId(business.businessId));
    return withBusinesses(document, index < 0 ? [...businesses, business] : businesses.with(index, business));
  },

  businessPatched(
    document: HubKitState,
    { businessId, patch }: { businessId: string; patch: Partial<BusinessRecord> },
  ) {
    const business = getBusiness(document, businessId);
    // `merge` writes into its first argument, so it gets a clone; otherwise the current document
    // would change too. For an unknown id, or a result that `readBusiness` turns down, the very
    // same document object is returned.
    const patched = business && readBusiness(merge(cloneDeep(business), patch));
    return patched ? changes.businessAdded(document, { business: presentPlace(patched) }) : document;
  },

  businessRemoved: (document: HubKitState, { businessId }: { businessId: string }) =>
    withBusinesses(
      document,
      getBusinesses(document).filter((business) => !hasId(businessId)(business)),
    ),

  /** Moves pinned businesses to the top. */
  businessesPinned(document: HubKitState, { pinned }: { pinned: BusinessFlags }) {
    const businesses = getBusinesses(document).map((business) => ({
      ...business,
      isPinned: pinned[business.businessId] ?? business.isPinned,
    }));
    // The sort is stable, so the order within both groups stays: a, b (pinned), c becomes b, a, c.
    return withBusinesses(document, sortBy(businesses, [({ isPinned }) => (isPinned ? 0 : 1)]));
  },

  /** Sorts by time pinned, then by last access, latest first. */
  businessesOrdered(document: HubKitState, { accesses }: { accesses: readonly RecentAccess[] }) {
    // Later entries overwrite earlier ones in a `Map`, so the reversal makes the first of several
    // accesses to one business win.
    const accessOf = new Map(accesses.toReversed().map((access) => [access.metaSiteId, access]));
    const pinnedOn = ({ businessId }: BusinessRecord) => accessOf.get(businessId)?.pinnedOn ?? 0;
    const accessedOn = ({ businessId }: BusinessRecord) => accessOf.get(businessId)?.accessedOn ?? 0;
    // Pinned businesses share the second key, 0, so their access time plays no part. Pinned at 20
    // and 30 gives first keys -20 and -30; unpinned, accessed at 50 and 90, gives 0 with second
    // keys -50 and -90. The order is 30, 20, 90, 50, then unpinned businesses without an access.
    const sorted = sortBy(getBusinesses(document), [
      (business) => -pinnedOn(business),
      (business) => (pinnedOn(business) ? 0 : -accessedOn(business)),
    ]);
    return withBusinesses(document, sorted);
  },

  userPropsSet: (document: HubKitState, { userProps }: { userProps: Props }): HubKitState => ({
    ...document,
    userInfo: { ...document.userInfo, preferences: { ...document.userInfo?.preferences, userProps } },
  }),
};

/** Plain data, so that it can be sent to other windows. */
export type DocumentChange = {
  [Type in keyof typeof changes]: { type: Type } & Parameters<(typeof changes)[Type]>[1];
}[keyof typeof changes];

/**
 * TypeScript can't tie `change.type` to the matching parameter type, hence the cast;
 * `DocumentChange` keeps the two in step for callers.
 */
export const changeDocument = (document: HubKitState, change: DocumentChange): HubKitState =>
  changes[change.type](document, change as never);
