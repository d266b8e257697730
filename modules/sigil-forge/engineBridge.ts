import { CORE_LINKS, type DeepLinkRequest } from '@vop/engine';

/** Returns the business's token, for the editor's URL and for requests. */
export const getSignedInstance = async (businessId: string | undefined) =>
  engine.invoke('core.getSignedInstance', { businessId, serviceType: 'business', needsToken: true });

/** Fetches the user's businesses. Shows the sign-in if the session has ended. */
export const refreshState = async () => engine.invoke('core.refreshState');

export const handleDeepLink = async (request: DeepLinkRequest) => engine.invoke('core.handleDeepLink', request);

/** Resolves when the sign-in is shown. */
export const logOut = () => handleDeepLink({ link: CORE_LINKS.LOGOUT });
