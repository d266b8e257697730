import { randomBytes } from 'node:crypto';
import { keyBy, unionBy } from 'es-toolkit';
import type { Account, Business, ServerState } from './state.ts';

/** Fixed, so that tests and stored states can name it. */
const guid = (kind: string, number: number) => `${kind}-0000-4000-8000-${String(number).padStart(12, '0')}`;

const day = 24 * 60 * 60 * 1000;

type Site = 'published' | 'unpublished' | 'none' | 'plain';

function business(number: number, ownerId: string, title: string, primaryColor: string, site: Site, premium = false) {
  const slug = title.toLowerCase().replace(/\W+/g, '-');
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

/** Everybody to try the app with, at example.com. `businesses`: title, colour, site, premium. */
const people: {
  name: string;
  about: string;
  facts?: Partial<Account>;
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
  { name: 'starter', about: 'no business yet' },
  {
    name: 'twofactor',
    about: 'asks for a code',
    facts: { phone: '+1 555 010 0142' },
    businesses: [['Ironwood Joinery', '#6b4226']],
  },
  {
    name: 'captcha',
    about: 'asks for a captcha',
    facts: { asks: 'captcha' },
    businesses: [['Juniper Florist', '#9c4668']],
  },
  {
    name: 'unconfirmed',
    about: 'address to be confirmed first',
    facts: { asks: 'confirm', confirmed: false },
    businesses: [['Kingfisher Kayaks', '#1d7a8c']],
  },
  {
    name: 'reset',
    about: 'needs a new password',
    facts: { asks: 'reset' },
    businesses: [['Lantern Legal', '#374785']],
  },
  { name: 'blocked', about: 'refused', facts: { blocked: true }, businesses: [['Marble Mile Running', '#555f61']] },
  { name: 'student', about: 'education account, refused by the app', facts: { student: true } },
  {
    name: 'nopassword',
    about: 'made with an outside account, has no password',
    facts: { passwordHash: undefined, linked: ['google:linked', 'facebook:linked', 'apple:linked'] },
  },
  { name: 'both', about: 'also a member of the site of Cedar & Clay' },
];

/** The list of accounts that the server prints when it starts. */
export const guide = people.map(({ name, about }) => ({ email: `${name}@example.com`, about }));

/** Makes the accounts of the guide behave as it says again, however they were used. What was made with them stays. */
export function restoreGuide(state: ServerState, seeded: ServerState) {
  const accounts = keyBy(seeded.accounts, ({ id }) => id);
  const members = keyBy(seeded.members, ({ id }) => id);
  for (const account of state.accounts) Object.assign(account, accounts[account.id], { userProps: account.userProps });
  for (const member of state.members) Object.assign(member, members[member.id]);
  state.businesses = unionBy(state.businesses, seeded.businesses, ({ record }) => record.businessId);
}

export function seed(passwordHash: string): ServerState {
  const accounts = people.map(
    ({ name, facts }, index): Account => ({
      id: guid('ac0c0417', index + 1),
      email: `${name}@example.com`,
      name: name.replace(/^./, (letter) => letter.toUpperCase()),
      passwordHash,
      confirmed: true,
      linked: [],
      userProps: {},
      ...facts,
    }),
  );
  const owned = people.flatMap(({ businesses = [] }, index) =>
    businesses.map((facts) => [accounts[index]!.id, ...facts] as const),
  );
  const businesses = owned.map(([ownerId, title, color, site = 'published', premium], index) =>
    business(index + 1, ownerId, title, color, site, premium),
  );
  const members = ['member', 'both'].map((name, index) => ({
    id: guid('3e3be401', index + 1),
    businessId: businesses[0]!.record.businessId,
    email: `${name}@example.com`,
    passwordHash,
  }));

  return {
    accounts,
    members,
    businesses,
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
      // No app of this kind takes a login link from outside: a person without a password would be stuck.
      'specs.vhk.LoginResendMagicLink': false,
    },
    productionRules: [],
    instanceLifetime: 4 * 60 * 60,
  };
}
