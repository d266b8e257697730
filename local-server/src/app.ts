import { createAdaptorServer, type ServerType } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

export interface LocalServer {
  /** Answers a request without a network: `app.request(path, init)`. */
  app: Hono;
  /** Listens on 127.0.0.1 and gives the origin. */
  start(): Promise<string>;
  /** Refuses connections; the port stays for the next start. */
  stop(): Promise<void>;
}

export async function createLocalServer(options: { appDir?: string; port?: number } = {}): Promise<LocalServer> {
  const app = new Hono();
  if (options.appDir) app.use(serveStatic({ root: options.appDir, precompressed: true }));
  app.notFound((c) => c.json({ message: 'Not found' }, 404));

  let port = options.port ?? 0;
  let server: ServerType | undefined;
  return {
    app,
    start: () =>
      new Promise((resolve, reject) => {
        server = createAdaptorServer({ fetch: app.fetch });
        server.once('error', reject);
        server.listen(port, '127.0.0.1', () => {
          const address = server?.address();
          if (address && typeof address === 'object') port = address.port;
          resolve(`http://127.0.0.1:${port}`);
        });
      }),
    stop: () =>
      new Promise((resolve) => {
        if (!server) return resolve();
        server.close(() => resolve());
        if ('closeAllConnections' in server) server.closeAllConnections();
        server = undefined;
      }),
  };
}

/** What a person needs to know to try the app. */
export function greeting(_server: LocalServer): string {
  return 'Sigil Forge is ready.';
}
