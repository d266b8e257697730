/*
 * Checks which picture, video file and aspect ratio the gallery derives from an item. The
 * simulated phone supplies the window size and pixel ratio that the tested functions read, so it
 * is set before they are called.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { type GalleryItem, getImageAspectRatio, getMediaImageSource, getVideoURL } from './galleryItem.ts';

afterEach(() => phone?.reset());

/**
 * Names each file after its width, so the URL in an assertion tells which size was picked.
 */
const own = (...widths: number[]): GalleryItem => ({
  id: 1,
  type: 'VIDEO',
  source: 'VOP',
  resolutions: widths.map((width) => ({ width, urls: { mp4: `${width}.mp4` } })),
});

test.each<[string, GalleryItem, string | undefined]>([
  ['the size closest to the screen’s', own(640, 1280, 1920), '1280.mp4'],
  ['the first of two equally close sizes', own(1000, 1160), '1000.mp4'],
  ['nothing if there is no file', { id: 1, type: 'VIDEO', source: 'VOP' }, undefined],
  ["another service's page", { ...own(), source: 'VIMEO', resolutions: [{ urls: { VIMEO: 'page' } }] }, 'page'],
])('plays %s', (_name, item, expected) => {
  // 360 points at 3 pixels each make a 1080 pixel wide screen: 1280 is 200 away and 640 is 440
  // away, while 1000 and 1160 are both 80 away.
  phone?.set({ window: { width: 360, height: 800 }, pixelRatio: 3 });
  expect(getVideoURL(item)).toBe(expected);
});

test('asks the caller for pictures of the required size', () => {
  phone?.set({ window: { width: 360, height: 800 } });
  const generator = vi.fn(() => ({ uri: 'made' }));
  const item = { id: 1, type: 'PHOTO', mediaUrl: 'own' };
  expect(getMediaImageSource(item)).toEqual({ uri: 'own' });
  expect(getMediaImageSource(item, generator)).toEqual({ uri: 'made' });
  // Without a width, half of the 360 point window is requested, and the height is twice the width.
  getMediaImageSource(item, generator, 90);
  expect(generator.mock.calls).toEqual([
    [item, { width: 180, height: 360 }],
    [item, { width: 90, height: 180 }],
  ]);
});

test('a video has its thumbnail’s aspect ratio, and an item without a size has none', () => {
  expect(getImageAspectRatio({ id: 1, type: 'VIDEO', thumbnail: { url: '', width: 3, height: 2 } })).toBe(1.5);
  expect(getImageAspectRatio({ id: 1, type: 'PHOTO', width: 0, height: 2 })).toBeUndefined();
});
