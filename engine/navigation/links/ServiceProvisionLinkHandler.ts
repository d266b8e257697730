/*
 * Provisions services for a business when a link asks for it. Invalid requests are only logged,
 * while valid ones pass through a serial queue, where each gets a signed instance, calls the
 * server and patches the local business with the reply.
 */
import { createSerialQueue } from '@vop/platform';
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { StateCoreActions } from '../../state/actions/StateCoreActions.ts';
import type { HubKitStateService } from '../../state/server/HubKitStateService.ts';
import type { SignedInstanceResolver } from '../../state/signedInstances/SignedInstanceResolver.ts';

export interface ServiceProvisionServices {
  hubKitStateServices: Pick<HubKitStateService, 'serviceProvision'>;
  stateCoreActions: Pick<StateCoreActions, '_patchLocalBusiness'>;
  signedInstanceResolver: Pick<SignedInstanceResolver, 'resolve'>;
}

/** Returns an error message if the request is invalid. */
function validate({ businessId, services }: DeepLinkRequest): string | undefined {
  if (!businessId) return 'business is required to provision service';
  // Null and undefined entries end here, while other wrong types are listed below: ['a', null]
  // gets this message, but ['a', 5] gets "invalid services 5 were passed".
  if (!Array.isArray(services) || services.length === 0 || services.some((service) => service == null)) {
    return 'services array is required to provision service';
  }
  if (services.includes('business')) return 'business is not a TPA';
  const invalid = services.filter((service) => typeof service !== 'string');
  return invalid.length > 0
    ? `service names must be strings, invalid services ${invalid.join(',')} were passed`
    : undefined;
}

export class ServiceProvisionLinkHandler {
  /**
   * One queue for the handler keeps two requests from interleaving their server calls and local
   * patches.
   */
  private readonly queue = createSerialQueue();

  constructor(private readonly services: ServiceProvisionServices) {}

  async handle(request: DeepLinkRequest) {
    const message = validate(request);
    if (message) console.warn(message);
    else await this.queue(() => this.provision(request.businessId!, request.services!));
  }

  private async provision(businessId: string, services: string[]) {
    const { hubKitStateServices, signedInstanceResolver, stateCoreActions } = this.services;
    try {
      const signedInstance = await signedInstanceResolver.resolve({ businessId, serviceType: 'business' });
      const patch = await hubKitStateServices.serviceProvision(businessId, services, signedInstance);
      await stateCoreActions._patchLocalBusiness(businessId, patch);
    } catch (error) {
      console.error('Service provision failed handling', error instanceof Error ? error.message : error);
      // Rethrown so that handle() rejects too, whereas an invalid request lets it resolve.
      throw error;
    }
  }
}
