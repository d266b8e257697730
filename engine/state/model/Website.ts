/*
 * Holds the website fields of a record and compares them by value. The names come from the
 * document's schema, so copying and comparing cover the same fields.
 */
import { type WebsiteRecord, websiteFields } from '../document/HubKitState.ts';
import type { ValuesOf } from '../document/readers.ts';
import { copyFields, haveEqualFields, namesOf } from './fields.ts';

type Fields = ValuesOf<typeof websiteFields>;

const FIELDS = namesOf(websiteFields);

export class Website implements Readonly<Fields> {
  readonly publicUrl: Fields['publicUrl'];
  readonly imageUrl: Fields['imageUrl'];
  readonly isKSB: Fields['isKSB'];
  readonly isPublished: Fields['isPublished'];

  /** Does nothing without a record. */
  __update(record?: WebsiteRecord | null) {
    // A record replaces all the fields, and those it lacks become undefined.
    if (record) copyFields(FIELDS, record, this);
  }

  __isEqual(other?: Website) {
    return other !== undefined && haveEqualFields(FIELDS, this, other);
  }
}
