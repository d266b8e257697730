/*
 * Runs the video view with a real clip: playback follows the covered context, unmounting empties
 * the element, and only lasting waits count as buffering.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import clip from '../../local-server/files/clip.webm?url';
import { CoveredContext } from '../screens/CoveredContext.ts';
import { VideoView } from './VideoView.tsx';

test('pauses while another screen covers it, and stops loading after it is removed', async () => {
  const page = (isCovered: boolean) => (
    <CoveredContext value={isCovered}>
      <VideoView muted repeat source={{ uri: clip }} />
    </CoveredContext>
  );
  const screen = await render(page(false));
  // Kept in a variable, since the element can't be found in the document after unmounting.
  const video = document.querySelector('video')!;
  await vi.waitFor(() => expect(video.currentTime).toBeGreaterThan(0));
  await screen.rerender(page(true));
  await vi.waitFor(() => expect(video.paused).toBe(true));
  await screen.rerender(page(false));
  await vi.waitFor(() => expect(video.paused).toBe(false));

  await screen.unmount();
  expect(video.networkState).toBe(HTMLMediaElement.NETWORK_EMPTY);
});

test('reports buffering, but ignores short waits', async () => {
  // The buffering delay is a `setTimeout`, so fake time makes both waits exact.
  vi.useFakeTimers();
  const onBuffer = vi.fn();
  await render(<VideoView paused source={{ uri: clip }} onBuffer={onBuffer} />);
  const video = document.querySelector('video')!;
  const dispatch = async (event: string, time: number) => {
    video.dispatchEvent(new Event(event));
    await vi.advanceTimersByTimeAsync(time);
  };
  // 100 ms is below the delay of 300 ms. The 1000 ms after `playing` prove that the timer was
  // cancelled, not just late.
  await dispatch('waiting', 100);
  await dispatch('playing', 1000);
  expect(onBuffer).not.toHaveBeenCalledWith({ isBuffering: true });
  // This wait outlasts the 300 ms, so it is reported.
  await dispatch('waiting', 1000);
  expect(onBuffer).toHaveBeenLastCalledWith({ isBuffering: true });
  vi.useRealTimers();
});
