import { encodeFields, type Fields } from '@vop/platform';

const FORM = 'application/x-www-form-urlencoded';

export type UsersServerHttp = ReturnType<typeof createUsersServerHttp>;

/** Requests in the users server's format. The server reports failures in the JSON of its responses, not by status. */
export function createUsersServerHttp() {
  const post = (url: string, type: string, body: string, extraHeaders?: Record<string, string>, signal?: AbortSignal) =>
    fetch(url, {
      method: 'POST',
      headers: {
        Accept: 'application/json',
        'Content-Type': type,
        ...(http.PX_TOKEN && { 'x-px-access-token': http.PX_TOKEN }),
        ...extraHeaders,
      },
      body,
      signal,
    });

  const http = {
    /** The bot protection's access token. If defined, it is sent with every POST request. */
    PX_TOKEN: undefined as string | undefined,

    /** Returns an empty record if the response isn't JSON, for example a Wi-Fi login page. */
    async get<Reply extends object>(url: string, query: Fields = {}, signal?: AbortSignal): Promise<Partial<Reply>> {
      const headers = { Accept: 'application/json', 'Content-Type': FORM };
      const response = await fetch(url + encodeFields(query), { method: 'GET', headers, signal });
      try {
        return (await response.json()) as Reply;
      } catch (error) {
        console.log('error at parsing response : ', error);
        console.log('continuing with an empty response');
        return {};
      }
    },

    /** Rejects if there is no response, or if it isn't JSON. */
    async post<Reply extends object>(
      url: string,
      fields: Fields,
      extraHeaders: Record<string, string> = {},
      signal?: AbortSignal,
    ): Promise<Reply> {
      const response = await post(url, FORM, encodeFields(fields), extraHeaders, signal);
      return (await response.json()) as Reply;
    },

    /** For servers that report failures by status. Rejects like `post`. */
    async postJSON<Reply extends object>(url: string, fields: Fields): Promise<{ ok: boolean; response: Reply }> {
      const response = await post(url, 'application/json', JSON.stringify(fields));
      return { ok: response.ok, response: (await response.json()) as Reply };
    },
  };
  return http;
}
