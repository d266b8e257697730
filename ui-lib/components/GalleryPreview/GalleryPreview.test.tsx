/*
 * Renders the collage in a browser and compares the measured size of its tiles, in item order,
 * with the expected arrangement.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { examplePhotos } from '../Gallery/examplePhotos.ts';
import { GalleryPreview } from './GalleryPreview.tsx';

/**
 * Half of 400 minus half the 4 point gap is 198, and halving 198 the same way gives 97.
 */
const square = [198, 198];
const flat = [198, 97];
const small = [97, 97];

test.each([
  [1, [[400, 198]]],
  [2, [square, square]],
  [3, [square, flat, flat]],
  [4, [square, small, small, flat]],
  [9, [square, small, small, small, small]],
])('arranges %i pictures as a collage', async (count, sizes) => {
  const screen = await render(
    <GalleryPreview containerWidth={400} mediaItems={examplePhotos(count)} totalItemsCount={count} />,
  );
  const tiles = screen.getByLabelText(/^Item/).elements() as HTMLElement[];
  expect(tiles.map(({ offsetWidth, offsetHeight }) => [offsetWidth, offsetHeight])).toEqual(sizes);
  // Nine pictures leave four beyond the five tiles.
  expect(screen.getByText('+4').elements()).toHaveLength(count === 9 ? 1 : 0);
});
