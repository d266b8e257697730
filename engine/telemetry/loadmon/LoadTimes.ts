/*
 * Records when loading began and derives how long it has taken, in whole units rounded down.
 */
import { getLoadStartTime, setLoadStartTime } from './hostRecord.ts';
import { PerfTiming } from './PerfTiming.ts';

/** When the logger's app and its nested apps started to load. */
export class LoadTimes {
  private readonly startTimes = new Map<string, number>();

  constructor(private readonly appName: string) {}

  setLoadStarted(appId?: string) {
    const now = PerfTiming.now();
    this.startTimes.set(appId ?? this.appName, now);
    // Only the app's own start goes to the host record; those of nested apps stay in this
    // instance.
    if (!appId) setLoadStartTime(this.appName, now);
  }

  getLoadStartTime(appId = this.appName): number {
    // Falls back to the host record if this instance saw no start.
    return Math.floor(this.startTimes.get(appId) ?? getLoadStartTime(appId));
  }

  getAppLoadTime(appId?: string): number {
    return Math.floor(PerfTiming.now() - this.getLoadStartTime(appId));
  }
}
