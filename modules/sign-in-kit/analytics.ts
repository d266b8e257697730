/*
 * Logs a request to the users server as two events, one before it is sent and one with its answer,
 * joined by `requestId`. If `ask` rejects, the second event is not logged and the error reaches
 * the caller.
 */
import { omit } from 'es-toolkit';
import { LoginType } from './constants.ts';

export interface EventFields {
  businessId?: string;
  msid?: string;
  metaSiteId?: string;
  [name: string]: unknown;
}

const SOCIAL_NETWORKS: readonly LoginType[] = [LoginType.GOOGLE, LoginType.FACEBOOK, LoginType.APPLE];

export const socialNetworkOf = (loginType: LoginType) => (SOCIAL_NETWORKS.includes(loginType) ? loginType : '');

const common = { inviteId: null, origin: 'login' };

/** Tells analytics of requests to the users server. `personalFields` of an answer are left out. */
export function createRequestReports(
  log: (evid: number, fields: EventFields) => void,
  personalFields: readonly string[],
) {
  function reportStart(request: EventFields): string {
    // Base 36 gives a text such as "0.k3f9", and the slice drops "0." and keeps at most 16
    // characters.
    const requestId = Math.random().toString(36).slice(2, 18);
    log(502, { ...common, requestId, ...request });
    return requestId;
  }
  return {
    /** Refused for want of a connection: it counts as a request, too. */
    reportUnsentRequest: (request: EventFields) => void reportStart(request),

    async reportRequest<Answer extends object>(request: EventFields, ask: () => Promise<Answer>): Promise<Answer> {
      const requestId = reportStart(request);
      const answer = await ask();
      const { payload } = answer as { payload?: object };
      // Only the logged copy loses the personal fields of `payload`. The caller gets the full
      // answer.
      const value = payload ? { ...answer, payload: omit(payload, personalFields as never[]) } : answer;
      log(507, { ...common, ...request, value, requestId });
      return answer;
    },
  };
}
