import { AUTHORIZATION_PROXY, PROXY_MARKER } from '../network/swizzleNativeNetworking.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { ModuleStorage } from '../storage/moduleStorage.ts';
import { NewSignedInstanceResolver } from './NewSignedInstanceResolver.ts';
import { OldSignedInstanceResolver } from './OldSignedInstanceResolver.ts';

export interface InstanceRequest {
  businessId?: string;
  /** A value of `SERVICE_TYPE`. */
  serviceType?: string;
  /** Asks the server even when an instance is known. */
  forceRefresh?: boolean;
}

const GUID = /[\da-f]{8}-(?:[\da-f]{4}-){3}[\da-f]{12}/i;

/** Gives and keeps the tokens with which the maker's services let a caller act for a business. */
export class SignedInstanceResolver {
  private readonly newResolver: NewSignedInstanceResolver;
  private readonly oldResolver: OldSignedInstanceResolver;

  constructor(
    hubKitStateServices: Pick<HubKitStateService, 'getSignedInstance' | 'getSignedInstances'>,
    storage: ModuleStorage,
  ) {
    this.newResolver = new NewSignedInstanceResolver(hubKitStateServices, storage);
    this.oldResolver = new OldSignedInstanceResolver(hubKitStateServices, storage);
  }

  /** Nothing when the server gives none. */
  resolve = async ({ businessId, serviceType, forceRefresh }: InstanceRequest): Promise<string | undefined> => {
    if (!businessId) throw new Error('Cannot get signed instance id without a business');
    // Text around the id is allowed.
    if (!GUID.test(businessId)) {
      throw new Error(`Error in SignedInstanceResolver: ${businessId} is not a valid businessId`);
    }
    const { user, experiments } = engine.state;
    // The network layer puts the instance in when the request goes out.
    if (user.isLoggedIn && experiments.isEnabled(AUTHORIZATION_PROXY)) return PROXY_MARKER + businessId;
    const isOld = user.isLoggedIn && !experiments.isEnabled('specs.vhk.signedInstanceByBusiness');
    return isOld
      ? this.oldResolver.resolve(businessId, forceRefresh === true, serviceType)
      : this.newResolver.resolve(businessId, forceRefresh === true);
  };

  /** Both, since the experiment may have changed since the last one was used. Nobody has to wait. */
  resetResolver = (): void => {
    for (const resolver of [this.newResolver, this.oldResolver]) {
      resolver.resetResolver().catch((error) => console.error('Signed instances stay on the device:', error));
    }
  };
}
