/*
 * Tests the gallery in a browser, since the results depend on measured boxes, real scrolling and a
 * video element that plays. `Page` gives the list a fixed size, from which the expected widths
 * follow, and the test ID by which `boxes` finds the cells.
 */
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import clip from '../../../local-server/files/clip.webm?url';
import '../../preview.ts';
import { examplePhotos } from './examplePhotos.ts';
import { Gallery, type GalleryProps } from './Gallery.tsx';
import type { GalleryItem } from './galleryItem.ts';

const Page = (props: GalleryProps) => (
  <View style={{ height: 500, width: 390 }}>
    <Gallery testID="gallery" {...props} />
  </View>
);
/**
 * Matches the IDs that the gallery derives from its own, such as `gallery.media_item.0`, in
 * document order.
 */
const boxes = () =>
  Array.from(document.querySelectorAll('[data-testid*=media_item]'), (cell) => cell.getBoundingClientRect());
const video = (source: 'VOP' | 'YOUTUBE', urls: Record<string, string>): GalleryItem => ({
  id: source,
  type: 'VIDEO',
  source,
  thumbnail: { url: examplePhotos(1)[0]!.mediaUrl!, width: 600, height: 400 },
  resolutions: [{ width: 640, urls }],
});

test('renders only nearby items, in rows of equal height, and reports the pressed one', async () => {
  const mediaItems = examplePhotos(200);
  const onMediaItemPress = vi.fn();
  const screen = await render(<Page mediaItems={mediaItems} onMediaItemPress={onMediaItemPress} />);
  // Labels count from 1, so "Item 2" is the item at index 1. Without `exact`, the name would also
  // match "Item 20".
  await screen.getByRole('button', { name: 'Item 2', exact: true }).click();
  expect(onMediaItemPress).toHaveBeenCalledExactlyOnceWith(mediaItems[1], 1);

  const [wide, tall, ...rest] = boxes();
  expect(wide!.height).toBeCloseTo(tall!.height, 0);
  // The first photo is 600 × 400 and the second 400 × 600. At equal heights, the first is 1.5 /
  // 0.667 = 2.25 times as wide.
  expect(wide!.width / tall!.width).toBeCloseTo(1.5 / (2 / 3), 1);
  expect(rest.length).toBeLessThan(60);

  await screen.rerender(<Page mediaItems={mediaItems} layout="STRIP" />);
  // The strip has one column: 390 points, less the list's padding of 20 and 15 and the cell's
  // margin of 5, leaves 350.
  await vi.waitFor(() => expect(boxes()[1]!.width).toBe(350));
});

test('a playing video pauses while it is out of view', async () => {
  const screen = await render(
    <Page
      layout="STRIP"
      mediaItems={[video('VOP', { mp4: clip }), ...examplePhotos(10)]}
      isItemPlayableInGalleryList={({ type }) => type === 'VIDEO'}
    />,
  );
  const player = document.querySelector('video')!;
  // Loops because the clip is short, and could end too early on a busy machine.
  player.loop = true;
  await screen.getByRole('button', { name: 'Play' }).click();
  await vi.waitFor(() => expect(player.paused).toBe(false));

  const list = screen.getByTestId('gallery').element();
  // The list keeps about one screen rendered beyond the visible one, here 500 points, so the
  // player stays mounted at 400 and remembers that it was playing.
  list.scrollTop = 400;
  await vi.waitFor(() => expect(player.paused).toBe(true));
  list.scrollTop = 0;
  // Nobody presses "Play" again: a pause caused by scrolling must not count as the user's own.
  await vi.waitFor(() => expect(player.paused).toBe(false));
});

test('opens the pages of YouTube videos, and reports presses on videos that don’t play in the list', async () => {
  const onOpenUrl = vi.fn();
  const onMediaItemPress = vi.fn();
  const mediaItems = [video('YOUTUBE', { YOUTUBE: 'https://www.youtube.com/watch?v=1' })];
  const screen = await render(
    <Page mediaItems={mediaItems} isItemPlayableInGalleryList={() => true} {...{ onOpenUrl, onMediaItemPress }} />,
  );
  await screen.getByRole('link', { name: 'Open video' }).click();
  expect(onOpenUrl).toHaveBeenCalledExactlyOnceWith('https://www.youtube.com/watch?v=1');
  expect(onMediaItemPress).not.toHaveBeenCalled();

  // The video is now a mere preview in a cell that can't be pressed, so its play button has to
  // report the item.
  await screen.rerender(<Page mediaItems={mediaItems} isItemPressable={() => false} {...{ onMediaItemPress }} />);
  await screen.getByRole('button', { name: 'Play' }).click();
  expect(onMediaItemPress).toHaveBeenCalledExactlyOnceWith(mediaItems[0], 0);
});
