/*
 * Holds the state of one named service, copied field by field from its record. The list of field
 * names comes from the document's schema and drives both copying and comparing, so the two cover
 * the same fields.
 */
import { SERVICE_STATUS, type ServiceRecord, serviceFields } from '../document/HubKitState.ts';
import type { ValuesOf } from '../document/readers.ts';
import { copyFields, haveEqualFields, namesOf } from './fields.ts';

type Fields = ValuesOf<typeof serviceFields>;

const FIELDS = namesOf(serviceFields);

export class Service implements Readonly<Fields> {
  readonly status: Fields['status'];
  readonly instanceId: Fields['instanceId'];
  readonly customProperties: Fields['customProperties'];

  constructor(readonly name: string) {}

  /**
   * A service whose record has no status counts as inactive.
   */
  get isActive() {
    return this.status === SERVICE_STATUS.ACTIVE;
  }

  __update(record: ServiceRecord) {
    copyFields(FIELDS, record, this);
  }

  __isEqual(other?: Service) {
    return other !== undefined && this.name === other.name && haveEqualFields(FIELDS, this, other);
  }
}
