import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { createServer, type Plugin } from 'vite';
import { root } from './vite.ts';

/** The files of the logo editor's page. All other paths under `/sigil/forge/` are services. */
const editorPage = /^\/sigil\/forge\/(?!business|lettering|fonts|files)/;

/** Serves our services on the dev server's own address. */
export function services(): Plugin {
  return {
    name: 'services',
    async configureServer(server) {
      const { createLocalServer, greeting } = (await server.ssrLoadModule(
        '@vop/local-server',
      )) as typeof import('@vop/local-server');
      const services = await createLocalServer();
      const handleRequest = getRequestListener(services.app.fetch);
      const editor = await createServer({
        configFile: join(root, 'local-server/editor/vite.config.ts'),
        server: { middlewareMode: true, ws: { server: server.httpServer ?? undefined } },
      });
      server.httpServer?.once('close', () => editor.close());
      server.middlewares.use((request, response, next) =>
        editorPage.test(request.url ?? '') ? editor.middlewares(request, response, next) : next(),
      );
      server.httpServer?.once('listening', () => console.log(greeting(services)));
      return () => {
        server.middlewares.use((request, response, next) => {
          if (request.url?.startsWith('/index.html')) next();
          else void handleRequest(request, response);
        });
      };
    },
  };
}
