/*
 * Serves the app's images, static maps, place suggestions, font files and one video clip. Images
 * and maps are drawn as SVG on request, from a hash of the id or place, so the same request gives
 * the same picture and nothing has to be stored. An unlisted font, the id `missing` and the place
 * `nowhere` are answered with a 404.
 */
import { createHash } from 'node:crypto';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { sendFile } from './files.ts';
import offeredFonts from './offeredFonts.json' with { type: 'json' };
import { findPlaces } from './places.ts';

// Resolved through packages, because the bundled server is in another folder than its source.
const { resolve } = createRequire(import.meta.url);
/**
 * The `..` removes `package.json` from the resolved path, so that the rest starts at the package's
 * folder.
 */
const clip = join(resolve('@vop/local-server/package.json'), '../files/clip.webm');

/** Font files for the font picker: free fonts that look similar to the requested ones. */
const downloads: Record<string, string> = offeredFonts;

const sendSvg = (c: Context, svg: string) => c.body(svg, 200, { 'Content-Type': 'image/svg+xml' });

/** Pseudo-random numbers from 0 to 1 that only depend on the text. */
const numbersOf = (text: string) => [...createHash('sha256').update(text).digest()].map((byte) => byte / 255);

/** Circles on a colored background. */
function pattern(id: string): string {
  // The hash has 32 bytes: one for the hue, and 31 more, of which the five circles use 15.
  const [hue = 0, ...numbers] = numbersOf(id);
  const color = (turn: number, light: number) => `hsl(${Math.round(hue * 360 + turn)} 45% ${light}%)`;
  const circles = [0, 1, 2, 3, 4].map((index) => {
    const [x = 0, y = 0, size = 0] = numbers.slice(index * 3);
    const fill = color(index * 25, 45 + index * 8);
    return `<circle cx="${x * 720}" cy="${y * 480}" r="${60 + size * 140}" fill="${fill}" opacity=".75"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="480"><rect width="720" height="480" fill="${color(0, 35)}"/>${circles.join('')}</svg>`;
}

/** Streets around a pin. */
function map(place: string, width: number, height: number, zoom: number): string {
  // The shifts move the grid by up to one block. With zoom 14, a block is 70 units, and the 41
  // lines start between -1400 and -1330.
  const [shiftX = 0, shiftY = 0, turn = 0] = numbersOf(place);
  const block = 5 * zoom;
  const lines = (shift: number) => Array.from({ length: 41 }, (_, index) => (index - 20 + shift) * block);
  const streets = [
    ...lines(shiftX).map((x) => `M${x} -2000V2000`),
    ...lines(shiftY).map((y) => `M-2000 ${y}H2000`),
  ].join('');
  // The view box has its origin in the center, where the pin's tip is. Only the streets are
  // rotated, by up to 45 degrees.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${-width / 2} ${-height / 2} ${width} ${height}"><rect x="-50%" y="-50%" width="100%" height="100%" fill="#e9efe6"/><path d="${streets}" transform="rotate(${turn * 45})" stroke="#fff" stroke-width="8"/><path d="M0 0C-4 -12 -14 -16 -14 -28A14 14 0 0 1 14 -28C14 -16 4 -12 0 0Z" fill="#d93a2f"/><circle cy="-28" r="5" fill="#fff"/></svg>`;
}

/**
 * Missing, empty, zero or non-numeric text gives the fallback, and 5000 becomes 2000.
 */
const size = (text: string | undefined, fallback: number) => Math.min(Number(text) || fallback, 2000);

/** Pictures, a video, maps and fonts. */
export const mediaRoutes = () =>
  new Hono()
    .get('/media/images/:id', (c) => {
      const id = c.req.param('id');
      return id === 'missing' ? c.notFound() : sendSvg(c, pattern(id));
    })
    .get('/media/videos/:id', serveStatic({ path: clip }))
    .get('/maps/static', (c) => {
      const { place = '', width, height, zoom } = c.req.query();
      if (!place || place === 'nowhere') return c.notFound();
      return sendSvg(c, map(place, size(width, 390), size(height, 200), size(zoom, 14)));
    })
    .get('/maps/places', (c) => c.json({ predictions: findPlaces(c.req.query('input') ?? '') }))
    .get('/unpkg-semver/vop-hub-kit-assets/assets/fonts/:file', (c) => {
      const file = c.req.param('file');
      // `hasOwn` ignores inherited names such as `constructor`. The requested name is only a key,
      // and never becomes part of a path.
      return Object.hasOwn(downloads, file) ? sendFile(c, resolve(downloads[file]!)) : c.notFound();
    });
