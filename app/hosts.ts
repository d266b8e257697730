import type { AppKind, Hosts } from '@vop/engine';

interface Settings extends Hosts {
  /** Base URL of the simulated sign-in providers. */
  providers: string;
  /** The page that acts as the user's mail app. */
  mailApp: string;
  /** Host names of the deep-link service by app kind. Never empty, because they tell its links from others. */
  branchHosts: Record<AppKind, { test: string; live: string }>;
}

const linkHosts = (name: string) => ({ test: `${name}-test.invalid`, live: `${name}.invalid` });

/** The app and all services share an origin, because the session is stored in cookies. */
export function hosts({ origin, hostname }: { origin: string; hostname: string }): Settings {
  return {
    apps: origin,
    web: origin,
    users: origin,
    account: origin,
    content: origin,
    site: origin,
    support: origin,
    analytics: `${origin}/collect`,
    connectivityCheck: `${origin}/`,
    mainDomain: hostname,
    serviceDomains: [hostname],
    media: `${origin}/media`,
    maps: `${origin}/maps`,
    providers: `${origin}/providers`,
    mailApp: `${origin}/mail`,
    sensor: { applicationId: 'local', collector: `${origin}/sensor`, scriptHost: `${origin}/sensor` },
    captchaDone: 'captcha-done.invalid',
    branchHosts: {
      steward: linkHosts('steward-links'),
      commons: linkHosts('commons-links'),
      workout: linkHosts('workout-links'),
      eateries: linkHosts('eateries-links'),
      tailored: linkHosts('commons-links'),
      sigilforge: linkHosts('links'),
    },
  };
}
