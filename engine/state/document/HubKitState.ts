/** What the engine knows of the user and the installation: one JSON document, kept whole on the device. */
export interface HubKitState {
  version?: number;
  appInfo?: AppInfo;
  /** Without a `userId`, nobody is signed in. */
  userInfo?: UserInfo;
  appForegroundState?: AppForegroundState;
  businesses?: { businesses?: BusinessRecord[] };
  /** The user has hidden businesses that the list leaves out. */
  hasHiddenBusinesses?: boolean;
  featureConfig?: FeatureConfig;
  productionRules?: ProductionRuleRecord[];
}

/** Facts of this device and build. The server's never replace them, but it may send others. */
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

/** Experiment name to "true" or "false". */
export type FeatureConfig = Record<string, string>;

export interface BusinessRecord {
  businessId: string;
  title?: string;
  businessInfoName?: string;
  imageUrl?: string;
  coverImageUrl?: string;
  primaryColor?: string;
  /** Absent for a visitor, as is `contactId`. */
  siteMemberId?: string;
  contactId?: string;
  /** The user owns the business. */
  isManager?: boolean;
  roles?: string[];
  permissions?: string[];
  ownerId?: string;
  ownerSiteMemberId?: string;
  userProps?: Props;
  clubProps?: ClubProps;
  members?: { count?: number };
  isPinned?: boolean;
  preferredAppPreferences?: Props;
  phoneNumber?: string;
  website?: WebsiteRecord;
  services?: Record<string, ServiceRecord>;
}

export interface ClubProps {
  /** Service key to true when the user hid that service. */
  hiddenServices?: Record<string, boolean>;
  [name: string]: unknown;
}

export interface WebsiteRecord {
  publicUrl?: string;
  imageUrl?: string;
  /** Made by the automatic site builder. */
  isKSB?: boolean;
  isPublished?: boolean;
}

export interface ServiceRecord {
  status?: string;
  instanceId?: string;
  customProperties?: Props;
}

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

/** Also the texts of the platform's app-state events. */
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

/** The keys under which the business solutions appear in a business's `services`. */
export const SERVICE_TYPE = {
  /** The business itself: the type for which its own signed instance is asked. */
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
