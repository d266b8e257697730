import { randomUUID } from 'node:crypto';
import { decode, sign, verify } from 'hono/jwt';
import type { ServerState } from './state.ts';

/** The content of each kind of token. */
interface Claims {
  /** Gives access to the services of one business. */
  instance: { businessId: string; userId: string; serviceType: string };
  captcha: object;
  'two-factor': { userId: string };
  /** `ownerId` is the id of an account or a site member. */
  reset: { ownerId: string };
  confirm: { userId: string };
  'login-link': { userId: string; businessId?: string };
  /** For requesting another login link. */
  account: { userId: string };
  social: { provider: string; accountId: string; email?: string; name: string };
}

type Kind = keyof Claims;

export const issue = <K extends Kind>(
  { tokenKey }: ServerState,
  kind: K,
  claims: Claims[K],
  seconds: number,
): Promise<string> =>
  sign({ ...claims, kind, id: randomUUID(), exp: Math.floor(Date.now() / 1000) + seconds }, tokenKey, 'HS256');

/** Returns the content of a token, or undefined if it is invalid. `once` prevents using the token again. */
export async function readToken<K extends Kind>(
  state: ServerState,
  kind: K,
  token = '',
  { once = false } = {},
): Promise<Claims[K] | undefined> {
  const claims = await verify(token, state.tokenKey, 'HS256').catch(() => undefined);
  if (claims?.kind !== kind || state.usedTokens.includes(String(claims.id))) return undefined;
  if (once) state.usedTokens.push(String(claims.id));
  return claims as unknown as Claims[K];
}

/** Milliseconds since the epoch. */
export const expiryOf = (token: string) => Number(decode(token).payload.exp) * 1000;
