/*
 * Starts the real development server on a free port and walks the path to the logo editor: sign
 * in, open the page, then request its script and its logo URL with the session's cookie where
 * needed.
 */
import { join } from 'node:path';
import { createServer } from 'vite';
import { expect, test, vi } from 'vitest';
import { root } from './vite.ts';

test('the logo editor opens on the development server', async () => {
  // Must come before the server listens, because the sample password is read from the greeting
  // that it logs then.
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const server = await createServer({ configFile: join(root, 'app/vite.config.ts'), server: { port: 0 } });
  await server.listen();
  const origin = server.resolvedUrls!.local[0]!.replace(/\/$/, '');
  const [, password = ''] = /password (\S+)/.exec(log.mock.calls.join())!;
  const body = new URLSearchParams({ email: 'owner@example.com', password });
  const signedIn = await fetch(`${origin}/hubkit/auth/sign-in`, { method: 'POST', body });
  const headers = { Cookie: signedIn.headers.get('set-cookie')! };

  const page = await (await fetch(`${origin}/sigil/forge/esh`, { headers })).text();
  const [, script = ''] = /src="(\/sigil\/forge\/main[^"]+)"/.exec(page)!;
  expect((await fetch(origin + script)).headers.get('content-type')).toBe('text/javascript');
  // The URL sits in JSON within an HTML attribute, so its quotes are escaped as `&quot;`.
  const [, logoUrl = ''] = /logoUrl&quot;:&quot;([^&]+)/.exec(page)!;
  expect(await (await fetch(origin + logoUrl, { headers })).json()).toEqual({ now: expect.any(Number) });
  await server.close();
});
