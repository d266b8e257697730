import type { ResourceTiming } from '@vop/platform';
import { env } from './hostRecord.ts';

/** The host's clock and performance timeline. Functions that the host lacks do nothing. */
export const PerfTiming = {
  now: (): number => env().performance?.now() ?? Date.now(),

  responseEndTime(): number | undefined {
    const { fetchStart, responseEnd } = env().performance?.timing ?? {};
    return fetchStart && responseEnd ? responseEnd - fetchStart : undefined;
  },

  getResources(): ResourceTiming[] {
    try {
      return env().performance?.getEntriesByType?.('resource') ?? [];
    } catch {
      return [];
    }
  },

  clearResourceTimings: () => env().performance?.clearResourceTimings?.(),

  mark: (name: string) => void env().performance?.mark?.(`[loadmon] ${name}`),

  /** Does nothing if a mark doesn't exist. */
  measure(name: string, startMark: string, endMark: string) {
    try {
      env().performance?.measure?.(`[loadmon] ${name}`, `[loadmon] ${startMark}`, `[loadmon] ${endMark}`);
    } catch {
      // Measures only matter to profilers.
    }
  },
};
