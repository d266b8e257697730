/*
 * Holds the engine's model of one business, filled from document records. An update copies the
 * plain fields, replaces the member ids and hands the nested records to the website and services
 * objects, which stay the same instances. The equality check covers the same parts, so a part
 * added to one must be added to the other. Until the first update, the defaults below apply.
 */
import { type BusinessRecord, businessFields } from '../document/HubKitState.ts';
import type { ValuesOf } from '../document/readers.ts';
import { copyFields, haveEqualFields, namesOf } from './fields.ts';
import type { ProductionRules } from './ProductionRules.ts';
import { Services } from './Services.ts';
import { Website } from './Website.ts';

type Fields = ValuesOf<typeof businessFields>;

/**
 * Drives both copying and comparing, so the two can't drift apart for the plain fields.
 */
const FIELDS = namesOf(businessFields);
/**
 * A business with this entry has every permission that `hasPermission` is asked about.
 */
const ALL_PERMISSIONS = 'all-permissions';

export class Business implements Readonly<Fields> {
  readonly title: Fields['title'] = '';
  readonly businessInfoName: Fields['businessInfoName'] = '';
  readonly imageUrl: Fields['imageUrl'];
  readonly coverImageUrl: Fields['coverImageUrl'];
  readonly primaryColor: Fields['primaryColor'] = '';
  readonly isManager: Fields['isManager'] = false;
  readonly roles: Fields['roles'] = [];
  readonly permissions: Fields['permissions'] = [];
  readonly ownerId: Fields['ownerId'] = '';
  readonly ownerSiteMemberId: Fields['ownerSiteMemberId'] = '';
  readonly userProps: Fields['userProps'];
  readonly clubProps: Fields['clubProps'];
  readonly members: Fields['members'] = { count: 0 };
  readonly isPinned: Fields['isPinned'] = false;
  readonly preferredAppPreferences: Fields['preferredAppPreferences'];
  readonly phoneNumber: Fields['phoneNumber'];
  readonly website: Website = new Website();
  readonly services: Services = new Services();
  /** Empty for visitors. */
  private membership: Pick<BusinessRecord, 'siteMemberId' | 'contactId'> = {};

  constructor(readonly id: string) {}

  get siteDisplayName() {
    return this.title;
  }

  /**
   * Warns and returns '' when there is no id, so callers get a string in any case but must treat
   * '' as absent.
   */
  get siteMemberId(): string {
    if (!this.membership.siteMemberId) {
      console.warn('Accessing undefined site member id, is this business in visitor mode?');
    }
    return this.membership.siteMemberId || '';
  }

  /**
   * Accepts undefined, which the getter then reports as ''. The contact id is kept.
   */
  set siteMemberId(siteMemberId: string | undefined) {
    this.membership = { ...this.membership, siteMemberId };
  }

  get contactId(): string {
    if (!this.membership.contactId) {
      console.warn('Accessing undefined contactId, is this business in visitor mode?');
    }
    return this.membership.contactId || '';
  }

  set contactId(contactId: string | undefined) {
    this.membership = { ...this.membership, contactId };
  }

  get isVisitor() {
    return this.hasRole('visitor');
  }

  get isMember() {
    return this.hasRole('member');
  }

  /**
   * Asks whether both values are known, not whether the site is live: `isPublished` set to false
   * still counts.
   */
  get hasSite() {
    return this.website.isPublished !== undefined && this.website.publicUrl !== undefined;
  }

  /**
   * The match is exact. Missing permissions grant nothing.
   */
  hasPermission(permission: string) {
    return this.permissions?.some((own) => own === ALL_PERMISSIONS || own === permission) ?? false;
  }

  hasRole(role: string) {
    // The type allows missing roles, in which case every role check is false, including
    // `isVisitor` and `isMember`.
    return this.roles?.includes(role) ?? false;
  }

  __update(record: BusinessRecord, productionRules?: ProductionRules) {
    copyFields(FIELDS, record, this);
    // Replaces both ids at once, so an id that the new record lacks doesn't survive from the
    // previous one.
    this.membership = { siteMemberId: record.siteMemberId || '', contactId: record.contactId || '' };
    this.website.__update(record.website);
    this.services.__update(record.services, productionRules);
  }

  /**
   * Goes from cheap checks to nested ones and stops at the first difference.
   */
  __isEqual(other?: Business) {
    return (
      other !== undefined &&
      this.id === other.id &&
      haveEqualFields(FIELDS, this, other) &&
      haveEqualFields(['siteMemberId', 'contactId'], this.membership, other.membership) &&
      this.website.__isEqual(other.website) &&
      this.services.__isEqual(other.services)
    );
  }
}
