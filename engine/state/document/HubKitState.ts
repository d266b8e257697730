import { flag, mapOf, number, props, recordOf, text, texts, type ValuesOf } from './readers.ts';

/** Everything the engine knows about the user and the installation, as one JSON document that the device stores. */
export interface HubKitState {
  version?: number;
  appInfo?: AppInfo;
  /** Undefined while the user is signed out. */
  userInfo?: UserInfo;
  appForegroundState?: AppForegroundState;
  businesses?: { businesses?: BusinessRecord[] };
  /** Whether the user has hidden businesses, which aren't in the list. */
  hasHiddenBusinesses?: boolean;
  featureConfig?: FeatureConfig;
  productionRules?: ProductionRuleRecord[];
}

/** Information about the device and the build. The server can add fields but not replace these. */
export interface AppInfo {
  appInstallationId?: string;
  appVersion?: string;
  bundleVersion?: string;
  osVersion?: string;
  os?: string;
  isInternal?: boolean;
  isDev?: boolean;
  isSimulator?: boolean;
}

export interface UserInfo {
  userId?: string;
  userName?: string;
  email?: string;
  preferences?: PreferencesRecord;
}

export interface PreferencesRecord {
  userProps?: Props;
  [name: string]: unknown;
}

export type Props = Record<string, unknown>;

/** Maps experiment names to "true" or "false". */
export type FeatureConfig = Record<string, string>;

/** The fields that a business's record and `Business` have in common. Each reader determines its field's type. */
export const businessFields = {
  title: text,
  businessInfoName: text,
  imageUrl: text,
  coverImageUrl: text,
  primaryColor: text,
  /** Whether the user owns the business. */
  isManager: flag,
  roles: texts,
  permissions: texts,
  ownerId: text,
  ownerSiteMemberId: text,
  userProps: props,
  clubProps: recordOf<ClubProps>({ hiddenServices: mapOf(flag) }),
  members: recordOf<{ count?: number }>({ count: number }),
  isPinned: flag,
  preferredAppPreferences: props,
  phoneNumber: text,
};

export interface BusinessRecord extends Partial<ValuesOf<typeof businessFields>> {
  businessId: string;
  /** Undefined for visitors, like `contactId`. */
  siteMemberId?: string;
  contactId?: string;
  website?: WebsiteRecord;
  services?: Record<string, ServiceRecord>;
}

export interface ClubProps {
  /** Maps service keys to true if the user has hidden the service. */
  hiddenServices?: Record<string, boolean>;
  [name: string]: unknown;
}

export const websiteFields = {
  publicUrl: text,
  imageUrl: text,
  /** Whether the automatic site builder created the site. */
  isKSB: flag,
  isPublished: flag,
};

export type WebsiteRecord = Partial<ValuesOf<typeof websiteFields>>;

export const serviceFields = { status: text, instanceId: text, customProperties: props };

export type ServiceRecord = Partial<ValuesOf<typeof serviceFields>>;

export interface ProductionRuleRecord {
  ruleType: string;
  ruleData?: ProductionRuleData;
}

export interface ProductionRuleData {
  serviceName?: string;
  screenId?: string;
  module?: string;
  clearAll?: unknown;
  [name: string]: unknown;
}

export type AppForegroundState = (typeof APP_FOREGROUND_STATE)[keyof typeof APP_FOREGROUND_STATE];

/** The same values as in the platform's app-state events. */
export const APP_FOREGROUND_STATE = {
  ACTIVE: 'active',
  BACKGROUND: 'background',
  INACTIVE: 'inactive',
} as const;

export const SERVICE_STATUS = { ACTIVE: 'active', INACTIVE: 'inactive' } as const;

export const BUSINESS_STATUS = { NONE: 'none', ONE: 'one', MANY: 'many' } as const;

export const APP_MODES = {
  CLUBS_FTE: 'clubs_fte',
  LOGIN: 'login',
  EMPTY_STATE: 'empty_state',
  UNSUPPORTED_ROLE: 'unsupported_role',
  FORCE_UPDATE: 'force_update',
  UNIFIED: 'unified',
} as const;

export const ROLE_TYPE = {
  BLOG_EDITOR: 'blogEditor',
  BLOG_WRITER: 'blogWriter',
  BACK_OFFICE_MANAGER: 'backOfficeManager',
  CONTRIBUTOR: 'contributor',
  VOP_STAFF: 'vopStaff',
  LIMITER_ADMIN: 'limitedAdmin',
  SUPERUSER_LIMITED: 'superuser-limited',
  SUPERUSER_READONLY: 'superuser-readonly',
  SUPERUSER: 'superuser',
} as const;

export const UNSUPPORTED_ROLES: readonly string[] = ['blogWriter', 'blogEditor', 'limitedAdmin', 'backOfficeManager'];

/** The keys in a business's `services`. */
export const SERVICE_TYPE = {
  /** The business itself, for requesting its own signed instance. */
  BUSINESS: 'business',
  ANALYTICS: 'analytics',
  AUTOMATIONS: 'automations',
  BLOG: 'blog',
  BOOKINGS: 'bookings',
  CHAT: 'chat',
  CHECKOUT: 'checkout',
  CONTACTS: 'contacts',
  COUPONS: 'coupons',
  DOMAINS: 'domains',
  EMAIL_MARKETING: 'emailMarketing',
  EVENTS: 'events',
  FAQ: 'faq',
  FEED: 'feed',
  FILE_SHARE: 'fileShare',
  FORMS: 'forms',
  FORUM: 'forum',
  GALLERY: 'gallery',
  GROUPS: 'groups',
  INVOICES: 'invoices',
  LOGO_MAKER: 'logoMaker',
  LOYALTY: 'loyalty',
  MEMBERS: 'members',
  MENUS: 'menus',
  MUSIC: 'music',
  ONLINE_PROGRAMS: 'onlinePrograms',
  PAYMENTS: 'payments',
  PRICING_PLANS: 'pricingPlans',
  RESTAURANT_ORDERS: 'restaurantOrders',
  STORES: 'stores',
  TABLE_RESERVATIONS: 'tableReservations',
  VIDEO: 'video',
} as const;
