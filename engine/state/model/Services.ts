/*
 * Keeps a service object per name and applies the production rules while it copies the records.
 * Blocking happens here and not in the service, so a blocked service simply looks inactive to its
 * readers.
 */
import { SERVICE_STATUS, type ServiceRecord } from '../document/HubKitState.ts';
import { compare } from './fields.ts';
import type { ProductionRules } from './ProductionRules.ts';
import { readOnlyMap } from './readOnlyMap.ts';
import { Service } from './Service.ts';

/** A business's services by name. */
export class Services {
  protected services: Record<string, Service> = {};

  get map() {
    return readOnlyMap(this.services);
  }

  get names() {
    return Object.keys(this.services);
  }

  get list() {
    return Object.values(this.services);
  }

  get count() {
    return this.names.length;
  }

  /**
   * An arrow function, so it can be passed on without its object. Unknown names give false.
   */
  readonly isServiceActive = (name: string): boolean => this.map[name]?.isActive ?? false;

  __update(records: Record<string, ServiceRecord | null> = {}, productionRules?: ProductionRules) {
    // Names is a fresh array, so deleting from the record during the loop doesn't disturb it.
    for (const name of this.names) if (!Object.hasOwn(records, name)) delete this.services[name];
    for (const [name, record] of Object.entries(records)) {
      const service = Object.hasOwn(this.services, name) ? this.services[name]! : new Service(name);
      const isBlocked = productionRules?.isServiceBlocked(name);
      // Copies the record, so the document keeps its own status and the service can become active
      // again once the rule is gone. Spreading null gives an empty object, which leaves the
      // service without a status.
      service.__update(isBlocked ? { ...record, status: SERVICE_STATUS.INACTIVE } : { ...record });
      this.services[name] = service;
    }
  }

  __isEqual(other?: Services) {
    return other !== undefined && compare(this.services, other.services);
  }
}
