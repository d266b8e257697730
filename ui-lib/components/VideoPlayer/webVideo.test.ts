/*
 * Checks which URLs need a web player and which page that player then opens.
 */
import { expect, test } from 'vitest';
import { getSource, isWebPlayerURL } from './webVideo.ts';

/**
 * `before` holds the parameters that the caller's URL already had; they stay ahead of the added
 * ones.
 */
const player = (id: string, before = '') =>
  `https://www.youtube.com/embed/${id}?${before}loop=1&playlist=${id}&controls=1&origin=https%3A%2F%2Fwww.youtube.com&playsinline=1`;

test.each([
  ['https://www.youtube.com/embed/aB3', player('aB3')],
  ['http://YOUTUBE.com/embed/aB3/more', player('aB3')],
  ['https://youtube.com/embed/aB3?start=30', player('aB3', 'start=30&')],
  ['https://player.vimeo.com/video/12?h=1', 'https://player.vimeo.com/video/12?h=1'],
])('%s needs a web player', (url, uri) => {
  expect(isWebPlayerURL(url)).toBe(true);
  expect(getSource(url)).toEqual({ uri });
});

// Watch pages, embed paths without an id and plain video files must not match.
test.each([
  'https://www.youtube.com/watch?v=aB3',
  'https://www.youtube.com/embed/',
  'https://vimeo.com/12',
  'https://bakery.example/clip.mp4',
])('%s doesn’t need a web player', (url) => expect(isWebPlayerURL(url)).toBe(false));
