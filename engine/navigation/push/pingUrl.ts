import { getHosts } from '../../base/hosts.ts';
import type { State } from '../../state/model/State.ts';

/** An address of the push server, which moves from the web site's host to that of the apps. */
export function pingUrl({ experiments }: Pick<State, 'experiments'>, path: string): string {
  const { apps, web } = getHosts();
  return `${experiments.isEnabled('specs.zor3.useAppsUrlFromMobile') ? apps : web}/_api/ping/${path}`;
}
