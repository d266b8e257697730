import { getHosts } from '../../base/hosts.ts';
import type { State } from '../../state/model/State.ts';

/** A URL of the push server, which is moving from the website's host to the apps server. */
export function pingUrl({ experiments }: Pick<State, 'experiments'>, path: string): string {
  const { apps, web } = getHosts();
  return `${experiments.isEnabled('specs.zor3.useAppsUrlFromMobile') ? apps : web}/_api/ping/${path}`;
}
