import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { compress } from 'hono/compress';
import { getMimeType } from 'hono/utils/mime';
import { type BuiltApp, sendPage } from './page.ts';
import type { ServerState } from './state.ts';

const zip = promisify<Buffer, Buffer>(gzip);

/** Compressed files by path, shared by all servers of the process. */
const compressed = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

function readCompressed(path: string) {
  const content =
    compressed.get(path) ??
    readFile(path)
      .then(zip)
      .then((bytes) => new Uint8Array(bytes));
  compressed.set(path, content);
  return content.catch(() => {
    compressed.delete(path);
  });
}

/** Sends a static file. Always compressed, because all browsers support that. */
export async function sendFile(c: Context, path: string) {
  const content = await readCompressed(path);
  if (!content) return c.notFound();
  return c.body(content, 200, {
    'Content-Type': getMimeType(path) ?? 'application/octet-stream',
    'Content-Encoding': 'gzip',
    'Cache-Control': 'public, max-age=86400',
  });
}

/** Serves the built app. File names under /assets/ change with their content. */
export const appFiles = (state: ServerState, app: BuiltApp) =>
  new Hono()
    .get('/', compress(), (c) => sendPage(c, state, app))
    .get('/assets/:name{[\\w.-]+}', (c) => sendFile(c, join(app.appDir, 'assets', c.req.param('name'))))
    .use(serveStatic({ root: app.appDir }));
