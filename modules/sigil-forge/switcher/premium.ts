/*
 * Asks the server which of the user's businesses are premium, sending all ids from the engine's
 * state and authorizing with a single business's token.
 */
import { getHosts } from '@vop/engine';
import { getSignedInstance } from '../engineBridge.ts';

const DEFAULT_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };

/**
 * Headers of the caller win over the defaults.
 */
async function post(url: string, body: unknown, headers: Record<string, string>): Promise<unknown> {
  const response = await fetch(url, {
    method: 'POST',
    headers: { ...DEFAULT_HEADERS, ...headers },
    body: JSON.stringify(body),
  });
  return response.json();
}

/** Returns the user's premium businesses. The token of the first business is enough to ask for all. */
export async function getPremiumBusinessIds(): Promise<string[]> {
  const { ids } = engine.state.businesses;
  const Authorization = await getSignedInstance(ids[0]);
  if (!Authorization) return [];
  const url = `${getHosts().apps}/api/v1/mobile-platform-facade/business/about/premium`;
  const response = await post(url, { business_ids: ids }, { Authorization });
  // The answer maps ids to flags: { a: true, b: false } becomes ["a"], and null becomes an empty
  // list.
  return Object.entries(response ?? {}).flatMap(([id, isPremium]) => (isPremium ? [id] : []));
}
