import { getRequestListener } from '@hono/node-server';
import type { Plugin } from 'vite';

/** Answers for the maker's services beside the development build, on the same address. */
export function services(): Plugin {
  return {
    name: 'services',
    async configureServer(server) {
      const { createLocalServer, greeting } = (await server.ssrLoadModule(
        '@vop/local-server',
      )) as typeof import('@vop/local-server');
      const services = await createLocalServer();
      const answer = getRequestListener(services.app.fetch);
      server.httpServer?.once('listening', () => console.log(greeting(services)));
      return () => {
        server.middlewares.use((request, response, next) => {
          if (request.url?.startsWith('/index.html')) next();
          else void answer(request, response);
        });
      };
    },
  };
}
