import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { createServer, type Plugin } from 'vite';
import { createSharedRun } from '../platform/base/serialQueue.ts';
import { root } from './vite.ts';

/** The files that the logo editor's page loads. All other paths under `/sigil/forge/` are services. */
const editorFile = /^\/sigil\/forge\/(?!esh|logos|lettering|fonts|files)/;

/** Serves our services on the dev server's own address. */
export function services(): Plugin {
  return {
    name: 'services',
    async configureServer(server) {
      const editor = await createServer({
        configFile: join(root, 'local-server/editor/vite.config.ts'),
        server: { middlewareMode: true, ws: { server: server.httpServer ?? undefined } },
      });
      server.httpServer?.once('close', () => editor.close());
      const readEditorPage = async () => {
        const source = await readFile(join(editor.config.root, 'index.html'), 'utf8');
        // Vite only makes relative paths absolute if the page's URL isn't the root.
        return editor.transformIndexHtml('/index.html', source, '/esh');
      };

      const load = () => server.ssrLoadModule('@vop/local-server') as Promise<typeof import('@vop/local-server')>;
      let code = await load();
      let services = await code.createLocalServer({ readEditorPage });
      /** Applies changes to the code. Keeps the accounts, the sessions and the sample password. */
      const update = createSharedRun(async () => {
        const latest = await load();
        if (latest === code) return;
        const { password, state } = services;
        services = await latest.createLocalServer({ password, readEditorPage });
        Object.assign(services.state, state);
        code = latest;
      });
      const handleRequest = getRequestListener((request, env) => services.app.fetch(request, env));
      server.middlewares.use((request, response, next) =>
        editorFile.test(request.url ?? '') ? editor.middlewares(request, response, next) : next(),
      );
      server.httpServer?.once('listening', () => console.log(code.greeting(services)));
      return () => {
        server.middlewares.use((request, response, next) => {
          if (request.url?.startsWith('/index.html')) next();
          else update().then(() => handleRequest(request, response), next);
        });
      };
    },
  };
}
