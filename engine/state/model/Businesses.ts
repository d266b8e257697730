/*
 * Keeps one live object per business and brings it in line with the list from the latest document.
 * An update first changes or creates the listed businesses, telling listeners about those that
 * differ, then deletes the unlisted ones and reports a change in the order of ids. The record
 * answers lookups, while a separate array of ids holds the order. A business that stays listed
 * keeps its object, so a reference to it shows the newest values.
 */
import { createListeners } from '@vop/platform';
import { cloneDeep, isEqual } from 'es-toolkit';
import type { Observable } from '../../modules/Observable.ts';
import type { BusinessRecord } from '../document/HubKitState.ts';
import { Business } from './Business.ts';
import { compare } from './fields.ts';
import type { ProductionRules } from './ProductionRules.ts';
import { readOnlyMap } from './readOnlyMap.ts';

/** Returns the engine's observable with this id. */
export type ObservableFn = (id: string) => Observable | undefined;

const OBSERVABLE_ID = 'businesses';

/** The user's businesses, by id and as a list in the document's order. */
export class Businesses {
  readonly hasHiddenBusinesses: boolean = false;
  protected businesses: Record<string, Business> = {};
  /**
   * Kept apart from the record, because object keys follow insertion order and integer-like keys
   * come first.
   */
  private orderedIds: string[] = [];
  /** Whether to report missing businesses. False until the first list is complete, and while one is being applied. */
  private reportsMissing = false;
  private readonly listListeners = createListeners();
  private readonly businessListeners = createListeners<[Business]>();

  constructor(private readonly observableFn?: ObservableFn) {}

  get map() {
    // The callback reads the flag at lookup time, so a map obtained earlier is quiet during an
    // update, too.
    return readOnlyMap(this.businesses, (id) => {
      if (!this.reportsMissing) return;
      console.error(`Trying to access business with id ${id}, which does not exist in the state`);
    });
  }

  get ids() {
    return Object.keys(this.businesses);
  }

  get list() {
    // With the ids b, a the positions are b: 0 and a: 1, so b comes first even if a was added to
    // the record earlier. An id without a position gets -1 and sorts to the front.
    const positions = new Map(this.orderedIds.map((id, position) => [id, position]));
    const position = (business: Business) => positions.get(business.id) ?? -1;
    return Object.values(this.businesses).sort((one, other) => position(one) - position(other));
  }

  get count() {
    return this.ids.length;
  }

  get isEmpty() {
    return this.count === 0;
  }

  hasBusiness(id: string) {
    return Object.hasOwn(this.businesses, id);
  }

  /** Calls the listener when businesses are added, removed or reordered. */
  onBusinessListChange(listener: () => void) {
    return this.listListeners.add(listener).remove;
  }

  /** Calls the listener with every business that is new or has changed. */
  onBusinessChange(listener: (business: Business) => void) {
    return this.businessListeners.add(listener).remove;
  }

  isServiceActiveForBusinessId(businessId: string, serviceName: string) {
    // Checks the record rather than the map, so an unknown id gives false without logging an
    // error.
    return this.hasBusiness(businessId) && this.businesses[businessId]!.services.isServiceActive(serviceName);
  }

  getBusinessIdByInstanceId(instanceId: string, serviceName: string) {
    return this.list.find(({ services }) => services.map[serviceName]?.instanceId === instanceId)?.id;
  }

  __update(records: readonly BusinessRecord[], hasHiddenBusinesses: boolean, productionRules?: ProductionRules) {
    this.reportsMissing = false;
    const previousIds = this.orderedIds;
    // Starts a new array, so that previousIds keeps the old order for the comparison below.
    this.orderedIds = [];
    for (const record of records) {
      this.orderedIds.push(record.businessId);
      this.updateBusiness(record, productionRules);
    }
    const listed = new Set(this.orderedIds);
    for (const id of this.ids) if (!listed.has(id)) delete this.businesses[id];
    if (!isEqual(this.orderedIds, previousIds)) {
      this.listListeners.emit();
      this.observableFn?.(OBSERVABLE_ID)?.invalidate();
    }
    Object.assign(this, { hasHiddenBusinesses });
    this.reportsMissing = true;
  }

  /**
   * Without an argument it compares with an empty instance. The order counts, too: a, b differs
   * from b, a.
   */
  __isEqual(other: Businesses = new Businesses(this.observableFn)) {
    return compare(this.businesses, other.businesses) && isEqual(this.orderedIds, other.orderedIds);
  }

  private updateBusiness(record: BusinessRecord, productionRules?: ProductionRules) {
    const id = record.businessId;
    const existing = this.hasBusiness(id) ? this.businesses[id] : undefined;
    // The update below changes an existing object in place, so only a deep copy can show what it
    // was like before.
    const before = cloneDeep(existing);
    const business = existing ?? new Business(id);
    this.businesses[id] = business;
    business.__update(record, productionRules);
    if (business.__isEqual(before)) return;
    this.businessListeners.emit(business);
    this.observableFn?.(OBSERVABLE_ID)?.stubbedId(id).invalidateDeep();
  }
}
