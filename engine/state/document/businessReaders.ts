/*
 * Answers questions about one business record without throwing when the record is missing or
 * partial. Most getters pass through a shared guard that demands a non-empty business id and
 * otherwise yields undefined, while a few read their field directly and so also work on a record
 * without an id. The service checks come down to comparing a service's status with the active one,
 * unless the module-level override decides first.
 */
import { DevWarnings } from '../../base/DevWarnings.ts';
import { type BusinessRecord, SERVICE_STATUS, SERVICE_TYPE, UNSUPPORTED_ROLES } from './HubKitState.ts';

/**
 * Looks at the id alone, so a record that passes may still lack other fields. An empty id counts
 * as missing.
 */
export const _isBusinessObject = (value?: Partial<BusinessRecord> | null): value is BusinessRecord =>
  Boolean(value?.businessId);

/** Makes a getter return undefined if its argument isn't a business record. */
const ofBusiness =
  <Args extends unknown[], T>(read: (business: BusinessRecord, ...args: Args) => T) =>
  (business: Partial<BusinessRecord> | undefined, ...args: Args): T | undefined =>
    _isBusinessObject(business) ? read(business, ...args) : undefined;

/**
 * Skips the guard: for a record whose id is '', this returns '' while `getBusinessId` returns
 * undefined.
 */
export const getIdForBusiness = (business?: Partial<BusinessRecord>) => business?.businessId;
export const getBusinessId = ofBusiness((business) => business.businessId);
export const getBusinessTitle = ofBusiness((business) => business.title);
export const getBusinessImageUrl = ofBusiness((business) => business.imageUrl);
export const getBusinessOwnerId = ofBusiness((business) => business.ownerId);
export const getBusinessWebsiteUrl = ofBusiness((business) => business.website?.publicUrl);
export const getBusinessWebsiteImageUrl = ofBusiness((business) => business.website?.imageUrl);
export const isPublished = ofBusiness((business) => business.website?.isPublished);
export const isKSBSite = ofBusiness((business) => business.website?.isKSB);
export const getRoles = ofBusiness((business) => business.roles);
export const isBusinessOwner = ofBusiness((business) => business.isManager);
export const getBusinessMembersCount = ofBusiness((business) => business.members?.count);
export const getBusinessSiteMemberId = (business?: Partial<BusinessRecord>) => business?.siteMemberId;
export const getBusinessPrimaryColor = (business?: Partial<BusinessRecord>) => business?.primaryColor;
/**
 * Falls back to an empty list, so callers can search it at once. `getRoles` has no such fallback
 * and may return undefined.
 */
export const getPermissions = (business?: Partial<BusinessRecord>) => business?.permissions ?? [];

/**
 * Shared by the whole module, so it stays in force until the setter is called again with a falsy
 * value or no argument.
 */
let allServicesActive: unknown;

/** For tests: if the value is truthy, `hasService` always returns it. */
export function __overrideAllServicesActive(value?: unknown) {
  allServicesActive = value;
}

export const getService = ofBusiness((business, serviceKey: string) => business.services?.[serviceKey]);

export function hasService(business: Partial<BusinessRecord> | undefined, serviceKey: string): boolean {
  // Comes before the record is looked at, so a truthy override is returned even for an undefined
  // business.
  if (allServicesActive) return allServicesActive as boolean;
  // A missing business, service or status gives undefined here, which differs from the active
  // status and results in false.
  return getService(business, serviceKey)?.status === SERVICE_STATUS.ACTIVE;
}

export const getServiceInstanceId = ofBusiness(
  (business, serviceKey: string) => business.services?.[serviceKey]?.instanceId,
);
export const getServiceCustomProperty = ofBusiness(
  (business, serviceKey: string, name: string) => business.services?.[serviceKey]?.customProperties?.[name],
);

/**
 * The guard runs before `hasService`, so these checks return undefined without a business id, even
 * while the override is set. With an id they return what `hasService` returns.
 */
const hasActive = (serviceKey: string) => ofBusiness((business) => hasService(business, serviceKey));

export const hasBlog = hasActive(SERVICE_TYPE.BLOG);
export const hasBookings = hasActive(SERVICE_TYPE.BOOKINGS);
export const hasChat = hasActive(SERVICE_TYPE.CHAT);
export const hasEvents = hasActive(SERVICE_TYPE.EVENTS);
export const hasForum = hasActive(SERVICE_TYPE.FORUM);
export const hasGroups = hasActive(SERVICE_TYPE.GROUPS);
export const hasMembers = hasActive(SERVICE_TYPE.MEMBERS);
export const hasPricingPlans = hasActive(SERVICE_TYPE.PRICING_PLANS);
export const hasRestaurantOrders = hasActive(SERVICE_TYPE.RESTAURANT_ORDERS);
export const hasStores = hasActive(SERVICE_TYPE.STORES);

/**
 * Tests against a list of exclusions: a role that the list doesn't mention counts as supported.
 */
export const isHubKitSupportedRole = (role: string) => !UNSUPPORTED_ROLES.includes(role);

/** @deprecated Use `isHubKitSupportedRole`. */
export function isSupportedRole(role: string) {
  DevWarnings.showDevWarning('isSupportedRole is Deprecated');
  return isHubKitSupportedRole(role);
}
