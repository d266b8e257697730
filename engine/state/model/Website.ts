import type { WebsiteRecord } from '../document/HubKitState.ts';
import { copyFields, haveEqualFields } from './fields.ts';

const FIELDS = ['publicUrl', 'imageUrl', 'isKSB', 'isPublished'] as const;

export class Website {
  readonly publicUrl?: string;
  readonly imageUrl?: string;
  /** Whether the automatic site builder created it. */
  readonly isKSB?: boolean;
  readonly isPublished?: boolean;

  /** Does nothing without a record. */
  __update(record?: WebsiteRecord | null) {
    if (record) copyFields(FIELDS, record, this);
  }

  __isEqual(other?: Website) {
    return other !== undefined && haveEqualFields(FIELDS, this, other);
  }
}
