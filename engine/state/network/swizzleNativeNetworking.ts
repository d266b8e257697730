import { networking } from '@vop/platform';
import { getHosts } from '../../base/hosts.ts';
import { onTearDown } from '../../base/tearDown.ts';
import type { Experiments } from '../model/Experiments.ts';
import { onStorageReset } from '../storage/moduleStorage.ts';
import type { SignedInstanceStore } from './SignedInstanceStore.ts';
import { belongsToDomains } from './serviceDomains.ts';

export const AUTHORIZATION_PROXY = 'specs.vhk.authorizationProxy';
/** With a business id after it, this stands in an Authorization header for that business's signed instance. */
export const PROXY_MARKER = 'auth-proxy.';

interface Options {
  timeoutMilliseconds: number;
  experiments: Pick<Experiments, 'isEnabled'>;
  siStore: Pick<SignedInstanceStore, 'getSignedInstance' | 'saveSignedInstance' | 'clear'>;
}

/**
 * Gives every request of the process a timeout. Under the experiment, a business's marker is exchanged for its signed
 * instance on the way out, and the fresh instance in the response is kept for the next request.
 */
export function swizzleNativeNetworking({ timeoutMilliseconds, experiments, siStore }: Options) {
  /** The business of each request that is still waiting for its response. */
  const requestedBusinesses = new Map<number, string>();
  const send = networking.sendRequest;

  const isProxied = (url: string) =>
    experiments.isEnabled(AUTHORIZATION_PROXY) && belongsToDomains(url, getHosts().serviceDomains);

  networking.sendRequest = (request, onCreated) => {
    const timed = { ...request, timeout: request.timeout || timeoutMilliseconds };
    const { authorization, ...others } = request.headers;
    if (!authorization?.startsWith(PROXY_MARKER) || !isProxied(request.url)) return send(timed, onCreated);

    const businessId = authorization.slice(PROXY_MARKER.length);
    const instance = siStore.getSignedInstance(businessId);
    // Without an instance, the service is told the business and answers with one.
    const exchanged: Record<string, string> = instance
      ? { authorization: instance }
      : { 'x-vop-app-metasiteid': businessId };
    send({ ...timed, headers: { ...others, ...exchanged } }, (requestId) => {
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

  // What one user's requests brought must not serve the next user's.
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
