/*
 * Runs the video component in a real browser with a local clip. The tests tell what is on show by
 * the width of the video element, which is 0 until playback has progressed.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import clip from '../../../local-server/files/clip.webm?url';
import '../../preview.ts';
import { Video } from './Video.tsx';

const url = new URL(clip, location.href).href;
const style = { width: 320, height: 180 };
const video = () => document.querySelector('video')!;
const width = () => video().offsetWidth;

/**
 * Passes each press back as the new paused value, as the component expects of its parent.
 */
function Page() {
  const [paused, setPaused] = useState(true);
  return <Video muted videoUrl={url} firstFrameImageId="frame" paused={paused} onPlayPress={setPaused} style={style} />;
}

test('shows the first frame until it plays, and follows `paused`', async () => {
  const { getByRole } = await render(<Page />);
  const play = getByRole('button', { name: 'Play video' });
  // The button is as wide as the picture, while the video inside it still takes no space.
  await expect.element(play).toHaveProperty('offsetWidth', 320);
  expect(width()).toBe(0);

  await play.click();
  await vi.waitFor(() => expect(width()).toBe(320));
  expect(video().loop).toBe(true);

  await getByRole('button', { name: 'Pause video' }).click();
  await vi.waitFor(() => expect(video().paused).toBe(true));
  // Pausing does not bring the first frame back.
  expect(width()).toBe(320);
});

test('is only shown once it has data', async () => {
  // Makes the element claim that it has metadata but no frame yet, although the clip really plays.
  vi.spyOn(HTMLMediaElement.prototype, 'readyState', 'get').mockReturnValue(HTMLMediaElement.HAVE_METADATA);
  const onProgress = vi.fn();
  await render(<Video muted videoUrl={url} onProgress={onProgress} progressUpdateInterval={10} style={style} />);
  // Proves that playback went past several 10 ms intervals, so the missing progress calls are not
  // just a matter of time.
  await vi.waitFor(() => expect(video().currentTime).toBeGreaterThan(0.2));
  expect(onProgress).not.toHaveBeenCalled();
  expect(width()).toBe(0);

  vi.restoreAllMocks();
  await vi.waitFor(() => expect(width()).toBe(320));
});

test('plays a video from the media server by its id', async () => {
  await render(<Video paused videoUrl="//bakery.example/clip" baseUrl="https://media.example" style={style} />);
  // Without a scheme the text counts as an id, so its slashes are encoded and it stays a single
  // path segment.
  expect(video().src).toBe('https://media.example/videos/%2F%2Fbakery.example%2Fclip');
});
