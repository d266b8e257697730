/*
 * Finds a business's signed instance in memory, then in storage, and finally on the server. A
 * forced refresh skips the first two. Lookups for the same business run as one shared fetch, whose
 * result goes into memory and, unless expired, into storage. A reset cancels the fetches and
 * clears both places; isWanted tells a fetch still under way that its result may no longer be
 * kept.
 */
import { createSerialQueue } from '@vop/platform';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { serverTime } from '../network/serverTime.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { ModuleStorage } from '../storage/moduleStorage.ts';
import { expirationOf, InstanceFetches } from './InstanceFetches.ts';

const STORAGE_KEY = 'engine_signed_instances';

interface BusinessInstance {
  signedInstance?: string;
  anonymous?: boolean;
  expirationTime?: number;
}

/** An instance without an expiration time counts as expired, so it is only used once. */
const isExpired = (record?: BusinessInstance) => !record?.expirationTime || record.expirationTime <= serverTime();

interface Services {
  hubKitStateServices: Pick<HubKitStateService, 'getSignedInstance'>;
  storage: Pick<ModuleStorage, 'loadGlobal' | 'saveGlobal' | 'deleteGlobal'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Provides one signed instance per business. */
export class NewSignedInstanceResolver {
  private readonly savedSIs = new Map<string, BusinessInstance>();
  private readonly fetches: InstanceFetches<BusinessInstance>;
  /** All instances are stored in a single item, so writes must not overlap. */
  private readonly saving = createSerialQueue();

  constructor(private readonly services: Services) {
    this.fetches = new InstanceFetches(services.bi);
  }

  async resolve(businessId: string, forceRefresh: boolean): Promise<string | undefined> {
    const saved = this.savedSIs.get(businessId);
    if (!forceRefresh && saved?.signedInstance && !isExpired(saved)) return saved.signedInstance;
    const record = await this.fetches.join(businessId, async (isWanted) => {
      // An expired stored record comes back as undefined, so it leads to a request too.
      const stored = forceRefresh ? undefined : await this.load(businessId);
      const instance = stored ?? (await this.fetchFromServer(businessId, isWanted));
      // After a reset this is false, which keeps an instance of the previous user out of the
      // cleared map.
      if (isWanted()) this.savedSIs.set(businessId, instance);
      return instance;
    });
    return record?.signedInstance;
  }

  async resetResolver(): Promise<void> {
    // Callers still waiting get undefined instead of an instance.
    this.fetches.cancelAll();
    this.savedSIs.clear();
    await this.services.storage.deleteGlobal(STORAGE_KEY);
  }

  private async fetchFromServer(businessId: string, isWanted: () => boolean): Promise<BusinessInstance> {
    const { signedInstance, anonymous, validUntil } =
      await this.services.hubKitStateServices.getSignedInstance(businessId);
    const record = { signedInstance, anonymous, expirationTime: expirationOf(validUntil) };
    // Loading and saving form one queued step. Otherwise two businesses fetched together could
    // each save a copy without the other's record.
    await this.saving(async () => {
      const all = await this.loadAll();
      // Checked after loading, because a reset can happen while this step waits its turn.
      if (isExpired(record) || !isWanted()) return;
      await this.services.storage.saveGlobal(STORAGE_KEY, { ...all, [businessId]: record });
    });
    return record;
  }

  private async load(businessId: string): Promise<BusinessInstance | undefined> {
    const record = (await this.loadAll())[businessId];
    return isExpired(record) ? undefined : record;
  }

  private async loadAll(): Promise<Record<string, BusinessInstance>> {
    const { value } = await this.services.storage.loadGlobal<Record<string, BusinessInstance>>(STORAGE_KEY);
    return value ?? {};
  }
}
