/*
 * Keeps the signed instances of a business's services, looking in memory, in storage and then on
 * the server. One fetch per business serves callers that ask at the same time, and each picks its
 * own service from the shared result. Each business has its own stored item, unlike the single map
 * in NewSignedInstanceResolver, so writes need no queue.
 */
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { SERVICE_TYPE } from '../document/HubKitState.ts';
import type { State } from '../model/State.ts';
import { serverTime } from '../network/serverTime.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { SignedInstances } from '../server/serverCalls.ts';
import type { ModuleStorage } from '../storage/moduleStorage.ts';
import { expirationOf, InstanceFetches } from './InstanceFetches.ts';

const STORAGE_KEY = 'signed_instances';
const HOUR = 3_600_000;
/** A lifetime that makes an item expire immediately. */
const EXPIRED = -1;

interface ServiceInstances {
  /** Signed instances by service type. */
  instances: Record<string, string>;
  expirationTime?: number;
}

/**
 * A missing expiration time counts as current here, so in memory such instances are used until a
 * refresh or reset.
 */
const isCurrent = (expirationTime?: number) => expirationTime === undefined || expirationTime > serverTime();

interface Services {
  hubKitStateServices: Pick<HubKitStateService, 'getSignedInstances'>;
  storage: Pick<ModuleStorage, 'loadByBusiness' | 'saveByBusiness' | 'deleteByBusiness'>;
  engineState: Pick<State, 'experiments'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Provides one signed instance per service of a business. */
export class OldSignedInstanceResolver {
  private readonly savedSIs = new Map<string, ServiceInstances>();
  private readonly fetches: InstanceFetches<ServiceInstances>;

  constructor(private readonly services: Services) {
    this.fetches = new InstanceFetches(services.bi);
  }

  async resolve(businessId: string, forceRefresh: boolean, serviceType = ''): Promise<string | undefined> {
    const saved = this.savedSIs.get(businessId);
    // Instances that are current but lack this service give undefined, which leads on to a fetch.
    const instance =
      !forceRefresh && saved && isCurrent(saved.expirationTime) && this.instanceFor(serviceType, saved.instances);
    if (instance) return instance;
    const services = await this.fetches.join(businessId, async (isWanted) => {
      const stored = forceRefresh ? undefined : await this.load(businessId, serviceType);
      const reply = stored ?? (await this.fetchFromServer(businessId, isWanted));
      // Keeps services that the reply doesn't mention. If a is known and the reply has b, both
      // remain; for a service in both, the reply wins.
      const fetched = {
        instances: { ...this.savedSIs.get(businessId)?.instances, ...reply.signedInstances },
        expirationTime: expirationOf(reply.validUntil),
      };
      if (isWanted()) this.savedSIs.set(businessId, fetched);
      return fetched;
    });
    return this.instanceFor(serviceType, services?.instances);
  }

  async resetResolver(): Promise<void> {
    // Collected before the map is cleared, because the stored items are deleted by these ids.
    const businessIds = [...this.savedSIs.keys()];
    this.fetches.cancelAll();
    this.savedSIs.clear();
    await Promise.all(businessIds.map((id) => this.services.storage.deleteByBusiness(id, STORAGE_KEY)));
  }

  private instanceFor(serviceType: string, instances: Record<string, string> = {}): string | undefined {
    // With this experiment on, the requested service type is ignored and one instance serves them
    // all.
    const isShared = this.services.engineState.experiments.isEnabled('specs.vhk.metaSiteSignedInstance');
    return instances[isShared ? SERVICE_TYPE.BUSINESS : serviceType];
  }

  /** Ignores a stored response that has expired or lacks the service. */
  private async load(businessId: string, serviceType: string): Promise<SignedInstances | undefined> {
    const { value } = await this.services.storage.loadByBusiness<SignedInstances>(businessId, STORAGE_KEY);
    const isUsable =
      isCurrent(expirationOf(value?.validUntil)) && this.instanceFor(serviceType, value?.signedInstances);
    return isUsable ? value : undefined;
  }

  private async fetchFromServer(businessId: string, isWanted: () => boolean): Promise<SignedInstances> {
    const reply = await this.services.hubKitStateServices.getSignedInstances(businessId);
    // Without a valid date the time left is negative, so the reply gets the lifetime that expires
    // at once.
    const timeLeft = (expirationOf(reply.validUntil) ?? 0) - serverTime();
    // The lifetime is given in hours: 5,400,000 milliseconds become 1.5.
    const ttl = timeLeft > 0 ? timeLeft / HOUR : EXPIRED;
    // Asked after the response has arrived, so a reset during the request prevents the write.
    if (isWanted()) await this.services.storage.saveByBusiness(businessId, STORAGE_KEY, reply, { ttl });
    return reply;
  }
}
