/*
 * Wraps the app's `request` method so that a test can act as one client with a session. The other
 * methods go through `request`, which sends the stored cookie and replaces it when a response sets
 * a new one. Tests can read and assign `cookie` to switch between sessions.
 */
import type { LocalServer } from './app.ts';

/** A client that sends requests like the app: in the same form encoding, and with the cookies it has received. */
export function createClient({ app }: Pick<LocalServer, 'app'>, cookie = '') {
  const client = {
    cookie,
    async request(path: string, init: RequestInit = {}) {
      // Headers from the caller come last and win. An empty cookie adds no header.
      const headers = { ...(client.cookie && { Cookie: client.cookie }), ...init.headers };
      const response = await app.request(path, { ...init, headers });
      const setCookie = response.headers.get('Set-Cookie');
      // Keeps "name=value" and drops the attributes after the first semicolon.
      if (setCookie) client.cookie = setCookie.split(';')[0]!;
      return response;
    },
    async form(path: string, fields: Record<string, string>) {
      const response = await client.request(path, { method: 'POST', body: new URLSearchParams(fields).toString() });
      return response.json();
    },
    async get(path: string) {
      return (await client.request(path)).json();
    },
    json: (method: string, path: string, body: unknown, headers: Record<string, string> = {}) =>
      client.request(path, { method, body: JSON.stringify(body), headers }),
  };
  return client;
}
