/*
 * Exercises the whole player in a real browser with a local clip. The tests work through visible
 * roles and labels, and look at the video element for what really plays. Where a state is hard to
 * reach, such as buffering, a late duration or blocked sound, they dispatch media events or
 * replace parts of the media element. Focus is checked closely, since controls are swapped while
 * the user may be on one of them.
 */
import { Text } from '@vop/controls';
import { afterEach, expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import clip from '../../../local-server/files/clip.webm?url';
import '../../preview.ts';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer.tsx';

// Spies sit on the shared media prototype and fake timers are global, so either would leak into
// the next test.
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const Player = (props: Partial<VideoPlayerProps>) => (
  <VideoPlayer source={{ uri: clip }} style={{ width: 360, height: 200 }} {...props} />
);

const video = () => document.querySelector('video')!;
/**
 * Finds the controls through the mute button, so it works only while that button says "Turn sound
 * on". The opacity is read from the nearest ancestor that sets it inline, and the computed value
 * also reflects a running fade.
 */
const opacityOfControls = () => {
  const controls = document.querySelector('[aria-label="Turn sound on"]')!.closest('[style*=opacity]');
  return Number(getComputedStyle(controls!).opacity);
};
/**
 * Waits for enough data to play through, so that later steps do not race with loading.
 */
const whenLoaded = () => vi.waitFor(() => expect(video().readyState).toBe(HTMLMediaElement.HAVE_ENOUGH_DATA));

test('plays when the user presses play, and offers to watch again at the end', async () => {
  const onPlay = vi.fn();
  const onPause = vi.fn();
  const screen = await render(<Player muted onPlay={onPlay} onPause={onPause} />);
  await whenLoaded();
  expect(video().paused).toBe(true);

  // Uses the keyboard, which shows that the button works without a pointer.
  (screen.getByRole('button', { name: 'Play' }).element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(video().paused).toBe(false));
  const again = screen.getByRole('button', { name: 'Watch Again' });
  await expect.element(again).toBeVisible();
  // "Watch Again" replaces the play button and does not appear next to it.
  expect(screen.getByRole('button', { name: 'Play' }).elements()).toEqual([]);

  await again.click();
  await vi.waitFor(() => expect(video().ended).toBe(false));
  // Once for the first start and once for watching again. Reaching the end is not reported as a
  // pause, although the browser pauses the element there.
  expect(onPlay).toHaveBeenCalledTimes(2);
  expect(onPause).not.toHaveBeenCalled();
});

test('follows `paused`, and looks muted if the browser blocks sound', async () => {
  // Keeps the real method, which the replacement still needs for muted playback.
  const play = HTMLMediaElement.prototype.play;
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(function (this: HTMLMediaElement) {
    return this.muted ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  // Not muted by the caller, so the first attempt to play is refused and the player has to fall
  // back to muted playback.
  const screen = await render(<Player paused={false} repeat />);
  await expect.element(screen.getByRole('button', { name: 'Turn sound on' })).toBeInTheDocument();
  await vi.waitFor(() => expect(video().paused).toBe(false));

  await screen.rerender(<Player repeat paused />);
  await vi.waitFor(() => expect(video().paused).toBe(true));
  await screen.getByRole('button', { name: 'Turn sound on' }).click();
  // The fallback is not permanent: the user can turn the sound on.
  expect(video().muted).toBe(false);
});

test('seeks by arrow keys, and keeps its position in full-screen mode and back', async () => {
  const screen = await render(<Player paused={false} muted repeat />);
  await whenLoaded();
  // Pauses, because the controls of a playing video hide after a while.
  await screen.rerender(<Player paused muted repeat />);
  await vi.waitFor(() => expect(video().paused).toBe(true));
  (screen.getByRole('slider', { name: 'Position in the video' }).element() as HTMLElement).focus();
  // Home goes to the start and each arrow press moves forward, so the position ends up between
  // zero and the duration, where a lost position would be noticed.
  await userEvent.keyboard('{Home}{ArrowRight}{ArrowRight}');
  const { duration, currentTime } = video();
  expect(currentTime).toBeGreaterThan(0);
  expect(currentTime).toBeLessThan(duration);

  // Full-screen mode mounts another video element. Keeping the inline one lets the test wait until
  // the new one has taken its place.
  const inline = video();
  await screen.getByRole('button', { name: 'Full screen' }).click();
  await vi.waitFor(() => expect(video()).not.toBe(inline));
  // The new element starts at zero and has to be moved to the old position, which takes a moment.
  await vi.waitFor(() => expect(video().currentTime).toBeCloseTo(currentTime));
  expect(video().offsetHeight).toBe(window.innerHeight);
  await expect.element(screen.getByRole('dialog', { name: 'Video' })).toBeVisible();

  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(document.querySelector('[role=dialog]')).toBeNull());
  // The focus returns to the button that opened the full-screen mode, now in the inline player.
  await expect.element(screen.getByRole('button', { name: 'Full screen' })).toHaveFocus();
  await vi.waitFor(() => expect(video().currentTime).toBeCloseTo(currentTime));
});

test('hides the controls while it plays, unless one of them has the keyboard focus', async () => {
  // Fakes only the clocks that the hiding relies on, so promises and the browser commands keep
  // running.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame', 'Date'] });
  await render(<Player paused={false} muted repeat />);
  // Puts the keyboard focus on one of the controls, which must keep them visible.
  await userEvent.tab();
  await vi.advanceTimersByTimeAsync(1000);
  expect(opacityOfControls()).toBe(1);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(opacityOfControls()).toBe(1);
  // With the focus gone, the next ten seconds are enough for the controls to fade out completely.
  (document.activeElement as HTMLElement).blur();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(opacityOfControls()).toBe(0);
});

test.each([
  ['Watch Again', 'ended'],
  ['Refresh', 'error'],
])('"%s" passes its keyboard focus on to "Pause"', async (name, event) => {
  const screen = await render(<Player paused={false} muted />);
  await whenLoaded();
  // Dispatched by hand, so the test neither waits for the end of the clip nor needs a broken one.
  video().dispatchEvent(new Event(event));
  await expect.element(screen.getByRole('button', { name })).toBeInTheDocument();
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  // The pressed button disappears along with its overlay, so without a handover the focus would
  // fall back to the page.
  await expect.element(screen.getByRole('button', { name: 'Pause' })).toHaveFocus();
});

test('keeps the focus on "Pause" while it buffers', async () => {
  const screen = await render(<Player paused={false} muted repeat />);
  const pause = screen.getByRole('button', { name: 'Pause' });
  (pause.element() as HTMLElement).focus();
  // Stops the real playback, which would otherwise keep ending the buffering state.
  video().pause();
  await vi.waitFor(() => {
    // Repeated, because the browser may still report that the video is playing.
    video().dispatchEvent(new Event('waiting'));
    expect(screen.getByRole('progressbar').elements()).toHaveLength(1);
  });
  // The button is now invisible behind the loader, yet it must remain mounted to hold the focus.
  await expect.element(pause).toHaveFocus();
});

test('passes other properties on to the video', async () => {
  const onEnd = vi.fn();
  await render(<Player muted resizeMode="contain" posterResizeMode="contain" onEnd={onEnd} />);
  // The resize mode arrives at the element as its object-fit style.
  expect(getComputedStyle(video()).objectFit).toBe('contain');
  video().dispatchEvent(new Event('ended'));
  // The player handles this event itself too, so the caller's handler must be called in addition,
  // and just once.
  expect(onEnd).toHaveBeenCalledOnce();
});

test('shows the caller’s view below the slider, and can be muted without changing the mute button', async () => {
  // Shared by both renders, so the only property that changes later is the one under test.
  const own = {
    customView: () => <Text>Chapter 1</Text>,
    hideMinimizedCustomView: true,
    isMuteWithoutChangingUI: true,
  };
  const screen = await render(<Player {...own} />);
  const chapter = screen.getByText('Chapter 1');
  expect(video().muted).toBe(true);
  // The element is silent, but the button still offers to turn the sound off, as if it were
  // audible.
  await expect.element(screen.getByRole('button', { name: 'Turn sound off' })).toBeInTheDocument();

  await screen.getByRole('button', { name: 'Play' }).click();
  await screen.getByRole('button', { name: 'Full screen' }).click();
  // Hiding applies to the inline player alone, so the view appears in full-screen mode and is gone
  // again after Escape.
  await expect.element(chapter).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(chapter).not.toBeInTheDocument();
  await screen.rerender(<Player {...own} hideMinimizedCustomView={false} />);
  await expect.element(chapter).toBeVisible();
});

test('shows the full-screen controls even if the inline ones were still fading in', async () => {
  const screen = await render(<Player paused={false} muted repeat />);
  // Calls click on the element itself, which acts at once, so "Full screen" can be pressed while
  // the inline controls are still fading in.
  const press = (name: string) => (screen.getByRole('button', { name }).element() as HTMLElement).click();
  press('Pause');
  await expect.element(screen.getByRole('button', { name: 'Play' })).toBeInTheDocument();
  press('Full screen');
  // Searches inside the dialog, because the inline player can have a button with the same name.
  await expect.element(screen.getByRole('dialog').getByRole('button', { name: 'Play' })).toBeInTheDocument();
  await expect.poll(opacityOfControls).toBe(1);
});

test('a small button also reacts to touches next to it', async () => {
  const screen = await render(<Player muted />);
  // Seven pixels above the button's top edge, so only its enlarged touch area can catch the click.
  // The force option skips the check that the button lies under that point.
  await screen.getByRole('button', { name: 'Turn sound on' }).click({ position: { x: 12, y: -7 }, force: true });
  await expect.element(screen.getByRole('button', { name: 'Turn sound off' })).toBeInTheDocument();
});

test('shows an error if the video fails to load, and offers to retry', async () => {
  const screen = await render(<Player muted source={{ uri: 'data:video/webm,' }} />);
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Looks Like Something Went Wrong');
  // Installed after the first failure, so it records only the load caused by "Refresh".
  const load = vi.spyOn(HTMLMediaElement.prototype, 'load');
  await screen.getByRole('button', { name: 'Refresh' }).click();
  expect(load).toHaveBeenCalled();
  // The source is still empty, so the retry fails as well and the error has to come back.
  await expect.element(screen.getByRole('alert')).toBeVisible();
});

test('shows the duration of a recording that reports it late', async () => {
  // Some recordings carry no length, and browsers then report an infinite duration at first.
  const duration = vi.spyOn(HTMLMediaElement.prototype, 'duration', 'get').mockReturnValue(Number.POSITIVE_INFINITY);
  const screen = await render(<Player muted />);
  await whenLoaded();
  duration.mockReturnValue(4);
  // The event makes the player read the duration again; 4 seconds are shown as 0:04.
  video().dispatchEvent(new Event('durationchange'));
  await expect.element(screen.getByText('0:04')).toBeVisible();
});

test('plays YouTube videos in YouTube’s own player', async () => {
  const requested: string[] = [];
  const session = cdp();
  // Holds each https request until the listener answers it, so the test does not depend on the
  // network.
  await session.send('Fetch.enable', { patterns: [{ urlPattern: 'https://*' }] });
  session.on('Fetch.requestPaused', ({ requestId, request }) => {
    // Ignores the HEAD request that checks whether the page exists.
    if (request.method === 'GET') requested.push(request.url);
    // The protocol expects the body in base64. HEAD requests are answered too, since an unanswered
    // one would stay pending.
    void session.send('Fetch.fulfillRequest', { requestId, responseCode: 200, body: btoa('<title>Player</title>') });
  });
  // Commands are processed in order, so the listener is ready once this one has been answered.
  await session.send('Page.enable');
  // Rendered after the listener is ready, so that no request slips past it.
  const screen = await render(<Player source={{ uri: 'https://www.youtube.com/embed/aB3' }} />);
  await expect.element(screen.getByTitle('Video player')).toBeVisible();
  // Exactly one page is requested, and its address has a query added to the caller's URL.
  await vi.waitFor(() =>
    expect(requested).toEqual([expect.stringMatching(/^https:\/\/www\.youtube\.com\/embed\/aB3\?/)]),
  );
  expect(document.querySelector('video')).toBeNull();
  // Ends the interception, which would otherwise hold up later requests in the same session.
  await session.send('Fetch.disable');
});
