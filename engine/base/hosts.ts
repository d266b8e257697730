/** URLs of our services, with their scheme unless a comment says otherwise. */
export interface Hosts {
  /** App state, businesses and login-link emails. */
  apps: string;
  /** The main website: provisioning, cookies, push, logo editor. */
  web: string;
  users: string;
  account: string;
  /** Captcha pages and font files. */
  content: string;
  /** Legal pages. */
  site: string;
  support: string;
  analytics: string;
  connectivityCheck: string;
  /** Host name of the main website. */
  mainDomain: string;
  /** Host names of all our services, including the main website. */
  serviceDomains: string[];
  media: string;
  maps: string;
  /** The bot-protection sensor. */
  sensor: { applicationId: string; collector: string; scriptHost: string };
  /** Host name of the URL through which the captcha page returns its result. */
  captchaDone: string;
  /** The app's token for the beta-testing SDK, which doesn't start without one. */
  betaTestingToken?: string;
}

let current: Hosts | undefined;

export function setHosts(hosts: Hosts): void {
  current = hosts;
}

export function getHosts(): Hosts {
  if (!current) throw new Error("The host settings aren't available until the engine runs");
  return current;
}
