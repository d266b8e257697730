/*
 * A plain lookup table that finds the application behind a screen id. Several prefixes can lead to
 * one application: 'stores', 'stores-orders' and 'stores-pos' all give 'stores'. An unlisted
 * prefix, such as 'restaurants' alone, gives undefined, which callers have to handle.
 */
import type { SERVICE_TYPE } from '../state/document/HubKitState.ts';

/**
 * The union of SERVICE_TYPE's values, so a misspelt application in the table fails to compile.
 */
export type ServiceType = (typeof SERVICE_TYPE)[keyof typeof SERVICE_TYPE];

/** Maps prefixes of screen ids to applications. The prefix has two segments if a module serves several applications. */
export const screenPrefixToServiceType: Partial<Record<string, ServiceType>> = {
  analytics: 'analytics',
  automations: 'automations',
  blog: 'blog',
  bookings: 'bookings',
  'bookings-calendar': 'bookings',
  chat: 'chat',
  contacts: 'contacts',
  coupons: 'coupons',
  'email-marketing': 'emailMarketing',
  events: 'events',
  feed: 'feed',
  'file-share': 'fileShare',
  forms: 'forms',
  forum: 'forum',
  gallery: 'gallery',
  groups: 'groups',
  invoices: 'invoices',
  loyalty: 'loyalty',
  members: 'members',
  music: 'music',
  'online-programs': 'onlinePrograms',
  payments: 'payments',
  'pricing-plans': 'pricingPlans',
  'restaurants.menus': 'menus',
  'restaurants.orders': 'restaurantOrders',
  'restaurants.reservations': 'tableReservations',
  stores: 'stores',
  'stores-orders': 'stores',
  'stores-pos': 'stores',
  video: 'video',
};
