import { SERVICE_STATUS, type ServiceRecord } from '../document/HubKitState.ts';
import { copyFields, haveEqualFields } from './fields.ts';

const FIELDS = ['status', 'instanceId', 'customProperties'] as const;

export class Service {
  readonly status?: string;
  readonly instanceId?: string;
  readonly customProperties?: ServiceRecord['customProperties'];

  constructor(readonly name: string) {}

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
