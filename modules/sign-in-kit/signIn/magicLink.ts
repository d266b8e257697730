import { pick } from 'es-toolkit';
import type { UsersServerApi } from '../usersServer/api.ts';
import type { UsersServerPayload, UsersServerResponse } from '../usersServer/types.ts';

const PAYLOAD_FIELDS = ['guid', 'memberId', 'metaSiteId', 'twoFAToken', 'phoneHint'] as const;

export interface MagicLinkResult extends Pick<UsersServerResponse, 'success' | 'errorCode' | 'errorDescription'> {
  payload?: Pick<UsersServerPayload, (typeof PAYLOAD_FIELDS)[number]>;
}

/** Exchanges the id of a login link for a session. Never rejects. */
export async function consumeMagicLink(
  api: UsersServerApi,
  passportId: string,
  signal?: AbortSignal,
): Promise<MagicLinkResult> {
  // biome-ignore lint/correctness/useHookAtTopLevel: this is a request, not a hook.
  const { success, errorCode, errorDescription, payload } = await api.useMagicLink(passportId, signal);
  return { success, errorCode, errorDescription, ...(payload && { payload: pick(payload, [...PAYLOAD_FIELDS]) }) };
}
