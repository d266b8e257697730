import { CORE_LINKS, type DeepLinkRequest } from '@vop/engine';

/** The business's token for our services, or nothing when the server gives none. */
export const getSignedInstance = async (businessId: string | undefined) =>
  engine.invoke('core.getSignedInstance', { businessId, serviceType: 'business' });

export const handleDeepLink = async (request: DeepLinkRequest) => engine.invoke('core.handleDeepLink', request);

/** Completes when the login root is shown. */
export const logOut = () => handleDeepLink({ link: CORE_LINKS.LOGOUT });
