/** Where the app finds the maker's services. */
export interface Hosts {
  /** App state, businesses, premium, login-link mail. */
  apps: string;
  /** Main web host: the logo editor, push, cookies, service provisioning. */
  web: string;
  users: string;
  /** Account management: mail status, profile picture. */
  account: string;
  /** Static content: captcha pages, font files. */
  content: string;
  /** Legal pages. */
  site: string;
  support: string;
  /** Base address of the analytics collection. */
  analytics: string;
  connectivityCheck: string;
  /** Host names that get signed instances and the app's own headers; the main web domain comes first. */
  serviceDomains: string[];
  media: string;
  maps: string;
  /** Stand-ins of the outside parties' sign-in kits. */
  providers: string;
  /** The page that opens as the user's mail app. */
  mailApp: string;
  /** The watch for automated sign-ins. */
  sensor: { applicationId: string; collector: string; scriptHost: string };
  /** Host name that a solved captcha navigates to. It exists only as this mark. */
  captchaDone: string;
  /** Host names of the deep-link service. Never empty: its links are told by them. */
  branchHosts: { live: string; test: string };
}

/** One origin serves the app and all services, since the sign-in lives in its cookies. */
export function hosts({ origin, hostname }: { origin: string; hostname: string }): Hosts {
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
    serviceDomains: [hostname],
    media: `${origin}/media`,
    maps: `${origin}/maps`,
    providers: `${origin}/providers`,
    mailApp: `${origin}/mail`,
    sensor: { applicationId: 'local', collector: `${origin}/sensor`, scriptHost: `${origin}/sensor` },
    captchaDone: 'captcha-done.invalid',
    branchHosts: { live: 'links.invalid', test: 'links-test.invalid' },
  };
}
