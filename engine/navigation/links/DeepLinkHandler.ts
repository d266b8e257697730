import { omit } from 'es-toolkit';
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { describeActivity } from '../activities/describeActivity.ts';
import { CORE_LINKS } from './coreLinks.ts';
import { ImpersonateLinkHandler, type ImpersonateServices } from './ImpersonateLinkHandler.ts';
import { LogoutLinkHandler, type LogoutServices } from './LogoutLinkHandler.ts';
import { PostLoginLinkHandler, type PostLoginServices } from './PostLoginLinkHandler.ts';
import { PreLoginLinkHandler, type PreLoginServices } from './PreLoginLinkHandler.ts';
import { ServiceProvisionLinkHandler, type ServiceProvisionServices } from './ServiceProvisionLinkHandler.ts';

type Services = { bi: Pick<EngineBI, 'captureBreadcrumb'> } & LogoutServices &
  PreLoginServices &
  PostLoginServices &
  ImpersonateServices &
  ServiceProvisionServices;

interface Handler {
  handle(request: DeepLinkRequest): Promise<void>;
}

/** Handles core links, which only the engine and its modules can send. External links never end up here. */
export class DeepLinkHandler {
  private readonly handlers: Map<string, Handler>;

  constructor(private readonly services: Services) {
    this.handlers = new Map<string, Handler>([
      [CORE_LINKS.LOGOUT, new LogoutLinkHandler(services)],
      [CORE_LINKS.PRE_LOGIN, new PreLoginLinkHandler(services)],
      [CORE_LINKS.POST_LOGIN, new PostLoginLinkHandler(services)],
      [CORE_LINKS.IMPERSONATE, new ImpersonateLinkHandler(services)],
      [CORE_LINKS.SERVICE_PROVISION, new ServiceProvisionLinkHandler(services)],
    ]);
  }

  /** Throws immediately if the link is missing, or if it is an unknown core link. */
  handleDeepLink = (request: DeepLinkRequest): Promise<void> | undefined => {
    if (!request?.link) throw new Error('deeplink is missing');
    const { link, activity } = request;
    this.services.bi.captureBreadcrumb(`Handling Deep Link: ${link}`, {
      ...omit(request, ['payload', 'activity']),
      ...(activity && { activity: describeActivity(activity) }),
    });
    const handler = this.handlers.get(link);
    if (handler) return handler.handle(request);
    if (link.split('/')[0] === 'core') throw new Error(`unrecognized deeplink '${link}'`);
    console.error('DO NOT USE handleDeepLink for non core links! Use handleExternalLink instead!');
    return undefined;
  };
}
