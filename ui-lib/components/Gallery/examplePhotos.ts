/*
 * Generates any number of photos from four pictures. These must stay separate files, since an
 * inlined data URL couldn't take the query that tells the copies apart.
 */
import banner from './examplePhotos/banner.webp?url&no-inline';
import square from './examplePhotos/square.webp?url&no-inline';
import tall from './examplePhotos/tall.webp?url&no-inline';
import wide from './examplePhotos/wide.webp?url&no-inline';
import type { GalleryItem } from './galleryItem.ts';

/**
 * The gallery's test relies on the first two ratios, 1.5 and 2/3.
 */
const PHOTOS = [
  { width: 600, height: 400, address: wide },
  { width: 400, height: 600, address: tall },
  { width: 500, height: 500, address: square },
  { width: 800, height: 300, address: banner },
];

/** Photos with various aspect ratios and different URLs, for examples and tests. */
export const examplePhotos = (count: number): GalleryItem[] =>
  Array.from({ length: count }, (_, id) => {
    // Starts over after the fourth: id 5 gives 5 % 4 = 1, the tall picture, with `?5` appended.
    const { width, height, address } = PHOTOS[id % PHOTOS.length]!;
    return { id, type: 'PHOTO', width, height, mediaUrl: `${address}?${id}` };
  });
