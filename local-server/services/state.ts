import { randomUUID } from 'node:crypto';

/**
 * A logo in progress, with the time at which the user last changed each field. Each business has one, and each account
 * has one without a business. Only the logo editor's page knows the fields.
 */
export type SavedLogo = Record<string, { value?: unknown; at: number }>;

export interface Account {
  id: string;
  /** Trimmed and in lower case. */
  email: string;
  name: string;
  /** Undefined if the user signed up with a provider such as Google and never chose a password. */
  passwordHash?: string;
  confirmed: boolean;
  /** If set, signing in with a password also requires a code, which is sent to this number. */
  phone?: string;
  /** What the user has to do before signing in with a password. */
  asks?: 'captcha' | 'confirm' | 'reset';
  blocked?: true;
  student?: true;
  /** Accounts with providers that can sign in to this one, such as "google:ID". */
  linked: string[];
  userProps: Record<string, unknown>;
  logo?: SavedLogo;
}

/** A visitor who signed up on the web site of a business. */
export interface SiteMember {
  id: string;
  businessId: string;
  email: string;
  passwordHash: string;
  /** The account that this membership is connected to. */
  userId?: string;
}

export interface BusinessRecord {
  businessId: string;
  title: string;
  ownerId: string;
  /** Undefined for visitors. */
  siteMemberId?: string;
  isManager: boolean;
  roles: string[];
  permissions: string[];
  primaryColor?: string;
  /** Image URLs can be paths on this server. */
  imageUrl?: string;
  coverImageUrl?: string;
  phoneNumber?: string;
  clubProps: object;
  userProps: Record<string, unknown>;
  preferredAppPreferences?: object;
  members: { count: number };
  website?: { publicUrl: string; imageUrl?: string; isKSB: boolean; isPublished: boolean };
  services: Record<string, { status: 'active' | 'inactive'; instanceId: string }>;
}

export interface Business {
  record: BusinessRecord;
  premium: boolean;
  hidden: boolean;
  accessedOn: number;
  /** 0 if not pinned. */
  pinnedOn: number;
  logo?: SavedLogo;
}

/** An email or a text message. */
export interface Message {
  at: number;
  to: string;
  text: string;
  kind: 'reset' | 'site-reset' | 'confirm' | 'login-link' | 'code';
  /** A path on this server, or a URL that opens the app. */
  link?: string;
  code?: string;
  passportId?: string;
  encryptedToken?: string;
}

export interface ServerState {
  accounts: Account[];
  members: SiteMember[];
  businesses: Business[];
  /** Sessions by the hash of their cookie. */
  sessions: Map<string, { userId: string; replaces?: string }>;
  /** Newest last. */
  outbox: Message[];
  /** Analytics events in the order of arrival. `at` is when the event was logged. */
  batches: { path: string; events: { at: number; fields: Record<string, unknown> }[] }[];
  pushTokens: Map<string, { app: string; userId: string; metadata: object }>;
  /** The latest code for each two-factor token. */
  codes: Map<string, { code: string; wrong: number }>;
  /** Signs every token that the server issues. */
  tokenKey: string;
  /** The ids of one-time tokens that have been used. */
  usedTokens: string[];
  experiments: Record<string, boolean>;
  productionRules: { ruleType: string; ruleData: object }[];
  /** In seconds. */
  instanceLifetime: number;
}

export const toAddress = (text = '') => text.trim().toLowerCase();

export const findAccount = (state: ServerState, email: string) =>
  state.accounts.find((account) => account.email === email);

export const findMember = (state: ServerState, businessId: string | undefined, email: string) =>
  state.members.find((member) => member.businessId === businessId && member.email === email);

type AccountFields = Pick<Account, 'email'> & Partial<Account>;

/** Adds default values. Stored accounts need them too, if they are older than one of the fields. */
export const createAccount = (fields: AccountFields): Account => ({
  id: randomUUID(),
  name: fields.email.replace(/@.*/, ''),
  confirmed: false,
  linked: [],
  userProps: {},
  ...fields,
});

export function addAccount(state: ServerState, fields: AccountFields): Account {
  const account = createAccount(fields);
  state.accounts.push(account);
  return account;
}

export function send(state: ServerState, message: Omit<Message, 'at'>) {
  state.outbox.push({ at: Date.now(), ...message });
}
