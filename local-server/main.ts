/*
 * Starts the local server for the built app and prints its address. It tries port 4300 first and
 * moves up while ports are taken; any other error, or a taken port 4399, ends it.
 */
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { createLocalServer, greeting } from './index.ts';

const app = dirname(createRequire(import.meta.url).resolve('@vop/app/package.json'));
const server = await createLocalServer({
  appDir: join(app, 'dist'),
  prerenderScript: join(app, 'dist-prerender', 'prerender.js'),
  dataDir: join(app, '../.data'),
});

for (let port = 4300; ; port++) {
  try {
    const origin = await server.start(port);
    console.log(`${greeting(server)}\n\n  ${origin}\n`);
    break;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE' || port === 4399) throw error;
  }
}
