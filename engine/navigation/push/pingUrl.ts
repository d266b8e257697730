import { getHosts } from '../../core/index.ts';

/** An address of the push server, which moves from the web site's host to that of the apps. */
export function pingUrl(path: string): string {
  const { apps, web } = getHosts();
  return `${engine.state.experiments.isEnabled('specs.zor3.useAppsUrlFromMobile') ? apps : web}/_api/ping/${path}`;
}
