import { getHosts } from '../../base/hosts.ts';
import { withQuery } from '../../base/url.ts';
import type { ArtifactData } from './dataItems.ts';
import { env, getSessionId, initializeGlobal, setLoadStartTime } from './hostRecord.ts';
import { PerfTiming } from './PerfTiming.ts';

/** For the host that loads the app: reports the start of the load before the app's own logger exists. */
export function reportAppLoadStarted(appName: string, { artifactData }: { artifactData?: ArtifactData } = {}): void {
  initializeGlobal(appName);
  setLoadStartTime(appName, PerfTiming.responseEndTime() || PerfTiming.now());
  const url = withQuery(`//${new URL(getHosts().analytics).host}/lmon`, {
    appName,
    src: 72,
    evid: 14,
    session_id: getSessionId(),
    _: Math.random(),
    artifactId: artifactData?.id,
    artifactVersion: artifactData?.version,
    isRollout: artifactData?.isRollout,
  });
  const { navigator } = env();
  if (navigator?.sendBeacon) navigator.sendBeacon(url);
  else fetch(url).catch(() => {});
}
