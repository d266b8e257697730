/*
 * Requests logo files from a local server within the same process and checks the headers and bytes
 * that come back. The whole design travels in the address as base64url-encoded JSON, so the tests
 * vary the shared design, the file type or the Accept header and need no stored data. They cover
 * valid images and archives, file names in several scripts, and designs that must get a 404.
 */
import { unzipSync } from 'fflate';
import { encodeBase64Url } from 'hono/utils/encode';
import { expect, it } from 'vitest';
import { createLocalServer } from '../services/app.ts';
import type { LogoDesign } from './design.ts';

const design: LogoDesign = {
  name: 'Kästner & <Söhne>',
  language: 'de',
  icon: 'coffee',
  font: 'warm',
  colors: { ink: '#14213d', accent: '#e4572e', paper: '#ffffff' },
  layout: 'row',
};

const { app } = await createLocalServer();
/**
 * Accepts any value, so that tests can also send invalid designs. `JSON.stringify` drops
 * properties that are undefined, so `language: undefined` arrives as a design without that key.
 */
const addressOf = (value: unknown, type: string) =>
  `/sigil/forge/files/${encodeBase64Url(new TextEncoder().encode(JSON.stringify(value)).buffer)}/logo.${type}`;

/**
 * A PNG begins with an 8-byte signature, followed by the length and type of the first chunk with 4
 * bytes each. The width comes next, at byte 16.
 */
const widthOf = (png: Uint8Array) => Buffer.from(png).readUInt32BE(16);

it('sends the logo as a PNG image', async () => {
  const response = await app.request(addressOf(design, 'png'));
  const picture = Buffer.from(await response.arrayBuffer());
  // Skips the first byte of the signature, 0x89, which isn't ASCII.
  expect(picture.toString('latin1', 1, 4)).toBe('PNG');
  expect(widthOf(picture)).toBe(2000);
});

it.each([
  ['Kastner & <Söhne>', 'Kastner-Sohne', 'Kastner-Söhne'],
  ['Kadıköy Fırını', 'Kadikoy-Firini', 'Kadıköy-Fırını'],
  ['Пекарня №1', '1', 'Пекарня-1'],
  ['राम की दुकान', '', 'राम-की-दुकान'],
  ['מאפיית הנמל', '', 'מאפיית-הנמל'],
  ['ร้านกาแฟ', '', 'ร้านกาแฟ'],
])('names the file of "%s" after the logo', async (name, plain, full) => {
  const response = await app.request(addressOf({ ...design, name }, 'png'));
  // An empty entry disappears before joining, so a name without Latin letters or digits gives
  // "logo.png" and not "-logo.png".
  const names = [plain, full].map((words) => [words, 'logo.png'].filter(Boolean).join('-'));
  expect(response.headers.get('Content-Disposition')).toBe(
    `attachment; filename="${names[0]}"; filename*=UTF-8''${encodeURIComponent(names[1]!)}`,
  );
});

it('packs all versions of the logo, with the text as paths', async () => {
  const response = await app.request(addressOf(design, 'zip'));
  const files = unzipSync(new Uint8Array(await response.arrayBuffer()));
  expect(Object.keys(files)).toEqual(['logo.svg', 'logo-transparent.svg', 'logo.png', 'logo-transparent.png']);
  const pictures = [files['logo.png']!, files['logo-transparent.png']!];
  expect(pictures.map(widthOf)).toEqual([2000, 2000]);
  const drawings = [files['logo.svg']!, files['logo-transparent.svg']!].map((file) => Buffer.from(file).toString());
  expect(drawings.map((drawing) => drawing.includes('<text'))).toEqual([false, false]);
  // An icon in the paper color would be a stroke, so a white fill can only come from the
  // background.
  expect(drawings.map((drawing) => drawing.includes('fill="#ffffff"'))).toEqual([true, false]);
});

it.each([
  ['Chrome', 'image/avif,image/webp,image/apng,image/svg+xml,image/*,*/*;q=0.8'],
  ['Firefox', 'image/avif,image/webp,*/*'],
  ['Safari', 'image/webp,image/avif,image/jxl,video/*;q=0.8,image/png,image/svg+xml,image/*;q=0.8,*/*;q=0.5'],
])('sends an image instead of the archive if %s loads it as an image', async (_browser, Accept) => {
  // The address still asks for the zip file. Only the header differs from the test of the archive
  // above.
  const response = await app.request(addressOf(design, 'zip'), { headers: { Accept } });
  expect(response.headers.get('Content-Type')).toBe('image/png');
});

// Every object inherits `toString`, so that icon name would pass a check that doesn't look for own
// keys.
it.each([
  ['a value that is not an object', 'logo'],
  ['a blank name', { ...design, name: ' ' }],
  ['a long name', { ...design, name: 'x'.repeat(41) }],
  ['a name with a control character', { ...design, name: 'a\u0000b' }],
  ['a character that no font has', { ...design, name: 'ქართული' }],
  ['no language', { ...design, language: undefined }],
  ['an unknown icon', { ...design, icon: 'toString' }],
  ['an unknown font', { ...design, font: 'Arial' }],
  ['a script instead of a color', { ...design, colors: { ...design.colors, ink: '"/><script/>' } }],
  ['no layout', { ...design, layout: undefined }],
])('responds with 404 to %s', async (_, value) => {
  expect((await app.request(addressOf(value, 'png'))).status).toBe(404);
});
