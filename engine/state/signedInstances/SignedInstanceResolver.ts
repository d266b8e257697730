import { containsGuid } from '../../base/guid.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import type { State } from '../model/State.ts';
import { AUTHORIZATION_PROXY, PROXY_MARKER } from '../network/swizzleNativeNetworking.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { ModuleStorage } from '../storage/moduleStorage.ts';
import { NewSignedInstanceResolver } from './NewSignedInstanceResolver.ts';
import { OldSignedInstanceResolver } from './OldSignedInstanceResolver.ts';

export interface InstanceRequest {
  businessId?: string;
  /** One of `SERVICE_TYPE`. */
  serviceType?: string;
  /** Requests a new instance even if there is a valid one. */
  forceRefresh?: boolean;
  /** Requests the token itself, not the authorization proxy's marker. Needed outside of Authorization headers. */
  needsToken?: boolean;
}

interface Services {
  hubKitStateServices: Pick<HubKitStateService, 'getSignedInstance' | 'getSignedInstances'>;
  storage: ModuleStorage;
  engineState: Pick<State, 'user' | 'experiments'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Provides and caches the tokens that let the user act for a business. */
export class SignedInstanceResolver {
  private readonly newResolver: NewSignedInstanceResolver;
  private readonly oldResolver: OldSignedInstanceResolver;

  constructor(private readonly services: Services) {
    this.newResolver = new NewSignedInstanceResolver(services);
    this.oldResolver = new OldSignedInstanceResolver(services);
  }

  /** Resolves with undefined if the server doesn't return one. */
  resolve = async ({
    businessId,
    serviceType,
    forceRefresh,
    needsToken,
  }: InstanceRequest): Promise<string | undefined> => {
    if (!businessId) throw new Error('Cannot get signed instance id without a business');
    // The id may be surrounded by other text.
    if (!containsGuid(businessId)) {
      throw new Error(`Error in SignedInstanceResolver: ${businessId} is not a valid businessId`);
    }
    const { user, experiments } = this.services.engineState;
    // The network layer replaces the marker with the instance when it sends the request.
    if (!needsToken && user.isLoggedIn && experiments.isEnabled(AUTHORIZATION_PROXY)) return PROXY_MARKER + businessId;
    const isOld = user.isLoggedIn && !experiments.isEnabled('specs.vhk.signedInstanceByBusiness');
    return isOld
      ? this.oldResolver.resolve(businessId, forceRefresh === true, serviceType)
      : this.newResolver.resolve(businessId, forceRefresh === true);
  };

  /** Resets both resolvers, because the experiment may have changed since the last request. */
  resetResolver = (): void => {
    for (const resolver of [this.newResolver, this.oldResolver]) {
      resolver.resetResolver().catch((error) => console.error('Failed to delete the signed instances:', error));
    }
  };
}
