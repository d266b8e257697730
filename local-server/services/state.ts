import { randomUUID } from 'node:crypto';

export interface Account {
  id: string;
  /** Trimmed and in lower case. */
  email: string;
  name: string;
  /** Absent for an account that was made with an outside account and never got a password. */
  passwordHash?: string;
  confirmed: boolean;
  /** When set, a sign-in by password also needs a code, which is sent to this number. */
  phone?: string;
  /** What a sign-in by password asks for first. */
  asks?: 'captcha' | 'confirm' | 'reset';
  blocked?: true;
  student?: true;
  /** Outside accounts that open this one, as "google:ID". */
  linked: string[];
  userProps: Record<string, unknown>;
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
  /** Absent for a visitor. */
  siteMemberId?: string;
  isManager: boolean;
  roles: string[];
  permissions: string[];
  primaryColor?: string;
  /** Addresses of pictures may be paths on this server. */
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
  /** 0 when not pinned. */
  pinnedOn: number;
}

/** A mail or a text message. */
export interface Message {
  at: number;
  to: string;
  text: string;
  kind: 'reset' | 'site-reset' | 'confirm' | 'login-link' | 'code';
  /** A path on this server; for a login link, the address that opens the app. */
  link?: string;
  code?: string;
  passportId?: string;
  encryptedToken?: string;
}

export interface ServerState {
  accounts: Account[];
  members: SiteMember[];
  businesses: Business[];
  /** By a hash of the session cookie. Clearing it signs everybody out. */
  sessions: Map<string, { userId: string }>;
  /** Newest last. */
  outbox: Message[];
  /** Analytics events as they arrived; `at` is the moment when the event was logged. */
  batches: { path: string; events: { at: number; fields: Record<string, unknown> }[] }[];
  pushTokens: Map<string, { app: string; userId: string; metadata: object }>;
  /** The code sent last for each two-factor token. */
  codes: Map<string, { code: string; wrong: number }>;
  /** Signs every token that the server issues. */
  tokenKey: string;
  /** The ids of one-time tokens that have been used. */
  usedTokens: string[];
  experiments: Record<string, boolean>;
  productionRules: { ruleType: string; ruleData: object }[];
  /** Seconds. */
  instanceLifetime: number;
}

export const toAddress = (text = '') => text.trim().toLowerCase();

export const findAccount = (state: ServerState, email: string) =>
  state.accounts.find((account) => account.email === email);

export const findMember = (state: ServerState, businessId: string | undefined, email: string) =>
  state.members.find((member) => member.businessId === businessId && member.email === email);

export function addAccount(
  state: ServerState,
  facts: Pick<Account, 'email'> & Partial<Pick<Account, 'name' | 'passwordHash' | 'confirmed' | 'linked'>>,
): Account {
  const account = {
    id: randomUUID(),
    name: facts.email.replace(/@.*/, ''),
    confirmed: false,
    linked: [],
    userProps: {},
    ...facts,
  };
  state.accounts.push(account);
  return account;
}

export function send(state: ServerState, message: Omit<Message, 'at'>) {
  state.outbox.push({ at: Date.now(), ...message });
}
