import { encodeFields, type Fields } from '@vop/platform';

const FORM = 'application/x-www-form-urlencoded';

export type UsersServerHttp = ReturnType<typeof createUsersServerHttp>;

/** Requests as the users server wants them. The status does not count, only the JSON text of the answer. */
export function createUsersServerHttp() {
  const http = {
    /** The bot protection's access token: sent with every POST while there is one. */
    PX_TOKEN: undefined as string | undefined,

    /** An answer that is no JSON, like the page of a web login, gives an empty record. */
    async get<Reply extends object>(url: string, query: Fields = {}): Promise<Partial<Reply>> {
      const headers = { Accept: 'application/json', 'Content-Type': FORM };
      const response = await fetch(url + encodeFields(query), { method: 'GET', headers });
      try {
        return (await response.json()) as Reply;
      } catch (error) {
        console.log('error at parsing response : ', error);
        console.log('going on with an empty response');
        return {};
      }
    },

    /** Rejects when there is no answer or it is no JSON. */
    async post<Reply extends object>(
      url: string,
      fields: Fields,
      extraHeaders: Record<string, string> = {},
      isJSON = false,
    ): Promise<Reply> {
      const headers = {
        Accept: 'application/json',
        'Content-Type': isJSON ? 'application/json' : FORM,
        ...(http.PX_TOKEN && { 'x-px-access-token': http.PX_TOKEN }),
        ...extraHeaders,
      };
      const body = isJSON ? JSON.stringify(fields) : encodeFields(fields);
      const response = await fetch(url, { method: 'POST', headers, body });
      return (await response.json()) as Reply;
    },
  };
  return http;
}
