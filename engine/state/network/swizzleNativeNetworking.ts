import { networking } from '@vop/platform';
import { getHosts } from '../../base/hosts.ts';
import { onTearDown } from '../../base/tearDown.ts';
import type { Experiments } from '../model/Experiments.ts';
import { onStorageReset } from '../storage/moduleStorage.ts';
import type { SignedInstanceStore } from './SignedInstanceStore.ts';
import { belongsToDomains } from './serviceDomains.ts';

export const AUTHORIZATION_PROXY = 'specs.vhk.authorizationProxy';
/** Precedes a business id in an Authorization header. Both are replaced with the business's signed instance. */
export const PROXY_MARKER = 'auth-proxy.';

interface Options {
  timeoutMilliseconds: number;
  experiments: Pick<Experiments, 'isEnabled'>;
  siStore: Pick<SignedInstanceStore, 'getSignedInstance' | 'saveSignedInstance' | 'clear'>;
}

/**
 * Adds a timeout to every request. With the authorization proxy on, also replaces markers with signed instances, and
 * stores the new instance from the response.
 */
export function swizzleNativeNetworking({ timeoutMilliseconds, experiments, siStore }: Options) {
  /** Businesses of pending requests. */
  const requestedBusinesses = new Map<number, string>();
  const send = networking.sendRequest;

  const isProxied = (url: string) =>
    experiments.isEnabled(AUTHORIZATION_PROXY) && belongsToDomains(url, getHosts().serviceDomains);

  networking.sendRequest = (request, onCreated) => {
    const withTimeout = { ...request, timeout: request.timeout || timeoutMilliseconds };
    const { authorization, ...others } = request.headers;
    if (!authorization?.startsWith(PROXY_MARKER) || !isProxied(request.url)) return send(withTimeout, onCreated);

    const businessId = authorization.slice(PROXY_MARKER.length);
    const instance = siStore.getSignedInstance(businessId);
    // Without an instance, sends the business id, and the service responds with an instance.
    const replacement: Record<string, string> = instance
      ? { authorization: instance }
      : { 'x-vop-app-metasiteid': businessId };
    send({ ...withTimeout, headers: { ...others, ...replacement } }, (requestId) => {
      requestedBusinesses.set(requestId, businessId);
      onCreated(requestId);
    });
  };

  const responses = networking.addListener('response', ({ requestId, url, status, headers }) => {
    const businessId = requestedBusinesses.get(requestId);
    requestedBusinesses.delete(requestId);
    if (!businessId || status !== 200 || !isProxied(url)) return;
    const si = headers.authorization;
    const expirationDateMs = Number.parseInt(headers['x-signed-instance-exp'] ?? '', 10);
    if (si && expirationDateMs) siStore.saveSignedInstance({ businessId, si, expirationDateMs });
  });

  // The next user must not use this user's instances.
  const stopResetting = onStorageReset(() => {
    requestedBusinesses.clear();
    siStore.clear();
  });

  onTearDown(() => {
    networking.sendRequest = send;
    responses.remove();
    stopResetting();
  });
}
