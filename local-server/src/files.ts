/*
 * Serves a built app from a root directory. Scripts, styles, SVG and JSON under /assets/ go out
 * gzipped from memory when the client accepts that. Other requests, and assets that can't be read,
 * fall through to serveStatic.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { getMimeType } from 'hono/utils/mime';

const keepForGood = 'public, max-age=31536000, immutable';
const compress = promisify<Buffer, Buffer>(gzip);

/** By path, for all servers of the process: a name under /assets/ changes with the content. */
const compressed = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

/**
 * Stores the promise rather than the bytes, so simultaneous requests for a path share one read and
 * one compression.
 */
function readCompressed(path: string) {
  const content =
    compressed.get(path) ??
    readFile(path)
      .then(compress)
      .then((bytes) => new Uint8Array(bytes));
  compressed.set(path, content);
  // A failure resolves to undefined, which sends the caller on to serveStatic. Dropping the entry
  // lets the next request try again.
  return content.catch(() => {
    compressed.delete(path);
  });
}

/** The built app. */
export const appFiles = (root: string) =>
  new Hono()
    .get('/assets/:name{[\\w.-]+\\.(?:js|css|svg|json)}', async (c, next) => {
      if (!c.req.header('Accept-Encoding')?.includes('gzip')) return next();
      const name = c.req.param('name');
      const content = await readCompressed(join(root, 'assets', name));
      if (!content) return next();
      return c.body(content, 200, {
        'Content-Type': getMimeType(name) ?? '',
        'Content-Encoding': 'gzip',
        'Cache-Control': keepForGood,
        Vary: 'Accept-Encoding',
      });
    })
    .use(
      serveStatic({
        root,
        // Other paths, such as the HTML page, keep their name when their content changes, so
        // browsers must revalidate them.
        onFound: (_, c) => c.header('Cache-Control', c.req.path.startsWith('/assets/') ? keepForGood : 'no-cache'),
      }),
    );
