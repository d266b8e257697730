/*
 * Creates the sample accounts, site members and businesses, and the state that a new server starts
 * with. `createSamples` builds the records from one table, and `createState` puts them into an
 * otherwise mostly empty state. When stored data is loaded, `updateRecords` merges the same
 * samples into it. Samples and stored records are matched by id, so the ids must stay the same
 * from one start to the next.
 */
import { randomBytes } from 'node:crypto';
import { keyBy, mapValues, toMerged, unionBy } from 'es-toolkit';
import { isRecord } from './envelope.ts';
import { type Account, type Business, createAccount, type SavedLogo, type ServerState } from './state.ts';

/** The ids are fixed, so that tests and stored states can refer to them. */
const guid = (kind: string, number: number) => `${kind}-0000-4000-8000-${String(number).padStart(12, '0')}`;

/**
 * In milliseconds, like `Date.now()`.
 */
const day = 24 * 60 * 60 * 1000;

/**
 * `none` has no website. `plain` has a published one, but no pictures at all.
 */
type Site = 'published' | 'unpublished' | 'none' | 'plain';

/**
 * The number determines the ids, the last access and the member count: number 3 was opened three
 * days ago and has 36 members.
 */
function business(number: number, ownerId: string, title: string, primaryColor: string, site: Site, premium = false) {
  // A run of other characters becomes one hyphen: "Cedar & Clay" gives `cedar-clay`.
  const slug = title.toLowerCase().replace(/\W+/g, '-');
  // The image route draws a picture for such an id, so a new business needs no image files.
  const picture = (name: string) => (site === 'plain' ? undefined : `/media/images/${slug}-${name}`);
  return {
    premium,
    hidden: false,
    accessedOn: Date.now() - number * day,
    pinnedOn: 0,
    record: {
      businessId: guid('5b1e55aa', number),
      title,
      ownerId,
      siteMemberId: guid('3e3be400', number),
      isManager: true,
      roles: ['owner'],
      permissions: ['all-permissions'],
      primaryColor,
      imageUrl: picture('logo'),
      coverImageUrl: picture('cover'),
      clubProps: {},
      userProps: {},
      members: { count: 12 * number },
      website:
        site === 'none'
          ? undefined
          : {
              publicUrl: `https://${slug}.example`,
              imageUrl: picture('site'),
              isKSB: false,
              isPublished: site !== 'unpublished',
            },
      services: {
        business: { status: 'active', instanceId: guid('5e411ce0', number) },
        stores: { status: 'active', instanceId: guid('5e411ce1', number) },
        blog: { status: 'inactive', instanceId: guid('5e411ce2', number) },
      },
    },
  } satisfies Business;
}

/** Accounts to try the app with. Their addresses end with @example.com. */
const sampleUsers: {
  name: string;
  about: string;
  /**
   * These replace the defaults in `createSamples`. An explicit `undefined` does so too, which is
   * how `nopassword` loses its hash.
   */
  fields?: Partial<Account>;
  /**
   * Without a site, the business has a published website.
   */
  businesses?: [title: string, color: string, site?: Site, premium?: boolean][];
}[] = [
  {
    name: 'owner',
    about: '9 businesses',
    businesses: [
      ['Cedar & Clay', '#b4532a', 'published', true],
      ['Harbor Street Bakery', '#d98e04', 'published', true],
      ['Green Fern Yoga', '#3c8d5a', 'published', true],
      ['Blue Heron Books', '#2f6f9f', 'unpublished'],
      ['Copper Kettle Coffee', '#a3542f', 'unpublished'],
      ['Maple Lane Dental', '#2a9d8f', 'none'],
      ['Northwind Cycles', '#44546a', 'plain'],
      ['Olive Grove Catering', '#7a8b2f'],
      ['Pixel & Pine Photography', '#5b4b8a'],
    ],
  },
  { name: 'starter', about: 'no businesses yet' },
  {
    name: 'twofactor',
    about: 'two-factor sign-in with a code',
    fields: { phone: '+1 555 010 0142' },
    businesses: [['Ironwood Joinery', '#6b4226']],
  },
  {
    name: 'captcha',
    about: 'has to solve a captcha',
    fields: { asks: 'captcha' },
    businesses: [['Juniper Florist', '#9c4668']],
  },
  {
    name: 'unconfirmed',
    about: 'has to confirm the email address first',
    fields: { asks: 'confirm', confirmed: false },
    businesses: [['Kingfisher Kayaks', '#1d7a8c']],
  },
  {
    name: 'reset',
    about: 'has to choose a new password',
    fields: { asks: 'reset' },
    businesses: [['Lantern Legal', '#374785']],
  },
  {
    name: 'blocked',
    about: 'not allowed to sign in',
    fields: { blocked: true },
    businesses: [['Marble Mile Running', '#555f61']],
  },
  { name: 'student', about: 'student account, which the app rejects', fields: { student: true } },
  {
    name: 'nopassword',
    about: 'signs in with Google, Facebook or Apple, and has no password',
    fields: { passwordHash: undefined, linked: ['google:linked', 'facebook:linked', 'apple:linked'] },
  },
  { name: 'both', about: 'also a member of the Cedar & Clay website' },
];

/** For the list that the server prints when it starts. */
export const sampleAccounts = sampleUsers.map(({ name, about }) => ({ email: `${name}@example.com`, about }));

export type Samples = ReturnType<typeof createSamples>;

/**
 * All samples share one password hash. Account ids come from the position in the table, so new
 * users belong at its end. Further up, they would shift the ids of those below, and stored data
 * would be matched with the wrong samples.
 */
export function createSamples(passwordHash: string) {
  const accounts = sampleUsers.map(({ name, fields }, index) => ({
    id: guid('ac0c0417', index + 1),
    email: `${name}@example.com`,
    name: name.replace(/^./, (letter) => letter.toUpperCase()),
    passwordHash,
    confirmed: true,
    linked: [],
    ...fields,
  }));
  // Businesses are numbered across all users: `owner` has 1 to 9, so that of `twofactor` is number
  // 10. An additional one for `owner` would shift all that follow.
  const owned = sampleUsers.flatMap(({ businesses = [] }, index) =>
    businesses.map((fields) => [accounts[index]!.id, ...fields] as const),
  );
  const businesses = owned.map(([ownerId, title, color, site = 'published', premium], index) =>
    business(index + 1, ownerId, title, color, site, premium),
  );
  // Both are members of the first business. `both` also has an account with the same address,
  // while `member` has none.
  const members = ['member', 'both'].map((name, index) => ({
    id: guid('3e3be401', index + 1),
    businessId: businesses[0]!.record.businessId,
    email: `${name}@example.com`,
    passwordHash,
  }));
  return { accounts, members, businesses };
}

/** Earlier versions stored logos in `userProps`, without the step. They open in the editor, which can show any logo. */
function findOldLogo({ userProps: { sigilForgeLogo } }: Pick<Account, 'userProps'>): SavedLogo | undefined {
  if (!isRecord(sigilForgeLogo)) return undefined;
  try {
    // A missing draft becomes the text "undefined", which isn't JSON and therefore ends in the
    // `catch`.
    const { design, ...answers } = JSON.parse(String(sigilForgeLogo.draft));
    // Later fields win: those of the design over answers of the same name, and the fixed place
    // over both.
    const fields = { ...answers, ...design, place: '/lumo-editor' };
    return mapValues(fields, (value) => ({ value, at: Number(sigilForgeLogo.at) || 0 }));
  } catch {
    // An unreadable draft counts as no logo, so that it doesn't keep the other records from
    // loading.
    return undefined;
  }
}

/**
 * Brings stored records up to date: adds missing fields and samples, and resets the sample accounts, so that they match
 * their descriptions again. Keeps the data that users saved in them.
 */
export function updateRecords(state: ServerState, samples: Samples) {
  const idOf = ({ id }: { id: string }) => id;
  const businessIdOf = ({ record }: Business) => record.businessId;
  const accounts = keyBy(samples.accounts, idOf);
  const members = keyBy(samples.members, idOf);
  const businesses = keyBy(samples.businesses, businessIdOf);
  // `unionBy` keeps the first record of each id, so stored accounts stay in place and missing
  // samples follow. Then the sample's fields overwrite the stored ones, such as a changed
  // password. Samples contain no `userProps`, so saved ones remain. Accounts of other users have
  // no sample, and only go through `createAccount`.
  state.accounts = unionBy(state.accounts, samples.accounts.map(createAccount), idOf).map((account) =>
    createAccount({ ...account, ...accounts[account.id] }),
  );
  // Sample members get the current password hash this way.
  state.members = unionBy(state.members, samples.members, idOf).map((member) => ({ ...member, ...members[member.id] }));
  // Here the stored fields win, unlike for accounts, so a renamed business keeps its title. The
  // deep merge also fills gaps within `record`.
  state.businesses = unionBy(state.businesses, samples.businesses, businessIdOf).map((business) =>
    toMerged(businesses[businessIdOf(business)] ?? {}, business),
  );
  // Runs after the merges, when missing records and fields are in place. A logo that is already
  // stored is never replaced.
  for (const account of state.accounts) account.logo ??= findOldLogo(account);
  for (const business of state.businesses) business.logo ??= findOldLogo(business.record);
}

/**
 * The random token key only lasts if no stored state is loaded. Otherwise `restoreState` replaces
 * it with the stored one, so links sent before a restart still work.
 */
export function createState(samples: Samples): ServerState {
  return {
    accounts: samples.accounts.map(createAccount),
    members: samples.members,
    businesses: samples.businesses,
    sessions: new Map(),
    outbox: [],
    batches: [],
    pushTokens: new Map(),
    codes: new Map(),
    tokenKey: randomBytes(32).toString('hex'),
    usedTokens: [],
    experiments: {
      'specs.vhk.signedInstanceByBusiness': true,
      'specs.vhk.GrowthUseNewAuth': true,
      'specs.vhk.GrowthUseNewInviteAuth': true,
      'specs.vhk.ResetPasswordRequiredScreen': true,
      // This app doesn't open login links, so users without a password would be stuck.
      'specs.vhk.LoginResendMagicLink': false,
    },
    productionRules: [],
    instanceLifetime: 4 * 60 * 60,
  };
}
