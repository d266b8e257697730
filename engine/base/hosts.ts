/** Where our services are. Each value is a whole address with its scheme, unless its comment says otherwise. */
export interface Hosts {
  /** State, business facade and login-link mail. */
  apps: string;
  /** The main web site: provisioning, cookies, push, logo editor. */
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
  /** Host name of the main web site. */
  mainDomain: string;
  /** Host names of all our services, the main web site's among them. */
  serviceDomains: string[];
  media: string;
  maps: string;
  /** The bot-protection sensor. */
  sensor: { applicationId: string; collector: string; scriptHost: string };
  /** Host name of the address with which the captcha page hands its answer back. */
  captchaDone: string;
  /** The app's token for the beta-testing kit, which does not start without one. */
  betaTestingToken?: string;
}

let current: Hosts | undefined;

export function setHosts(hosts: Hosts): void {
  current = hosts;
}

export function getHosts(): Hosts {
  if (!current) throw new Error('The host settings are not there before the engine runs');
  return current;
}
