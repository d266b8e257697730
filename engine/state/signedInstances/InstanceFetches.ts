import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';

interface Fetch<T> {
  result: Promise<T | undefined>;
  cancel(): void;
}

/** Runs one request per business at a time. Further callers share its result. */
export class InstanceFetches<T> {
  private readonly fetches = new Map<string, Fetch<T>>();

  constructor(private readonly bi: Pick<EngineBI, 'log'>) {}

  /** `fetch` must not store its result once `isWanted` returns false. */
  join(businessId: string, fetch: (isWanted: () => boolean) => Promise<T>): Promise<T | undefined> {
    const running = this.fetches.get(businessId);
    if (running) return running.result;
    let cancel = () => {};
    const isWanted = () => this.fetches.get(businessId)?.cancel === cancel;
    const run = async () => {
      try {
        return await fetch(isWanted);
      } catch (error) {
        if (isWanted()) this.reportFailure(error);
        throw error;
      } finally {
        if (isWanted()) this.fetches.delete(businessId);
      }
    };
    const result = new Promise<T | undefined>((resolve, reject) => {
      cancel = () => resolve(undefined);
      Promise.resolve().then(run).then(resolve, reject);
    });
    this.fetches.set(businessId, { result, cancel });
    return result;
  }

  /** Resolves all waiting callers with undefined. */
  cancelAll() {
    const canceled = [...this.fetches.values()];
    this.fetches.clear();
    for (const { cancel } of canceled) cancel();
  }

  private reportFailure(error: unknown) {
    const { message, name } = error as Partial<Error>;
    console.error(`Error fetching signed instances: ${message ?? error}`);
    if (name !== 'UnauthorizedError') return;
    engineEvents.signedInstanceRefused(this.bi);
  }
}

/** Returns a timestamp in milliseconds, or undefined if the date is invalid. */
export const expirationOf = (validUntil?: string): number | undefined => Date.parse(validUntil ?? '') || undefined;
