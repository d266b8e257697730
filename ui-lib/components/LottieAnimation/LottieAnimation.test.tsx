import { Assets } from '@vop/controls';
import { createRef } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { LottieAnimation, type LottieAnimationHandle, type LottieAnimationProps } from './LottieAnimation.tsx';

/** The ring's arc grows with the progress. */
const source = Assets.animations.loaderProgress;
const arc = () => document.querySelectorAll('path')[1]?.getAttribute('d') ?? '';

/** Drives the animations, so that tests control how long they play. */
const clock = { toFake: ['Date', 'requestAnimationFrame', 'cancelAnimationFrame'] } satisfies Parameters<
  typeof vi.useFakeTimers
>[0];
beforeEach(() => void vi.useFakeTimers(clock));
afterEach(() => void vi.useRealTimers());

async function show(props: Partial<LottieAnimationProps>) {
  const onEndAnimation = vi.fn();
  const animation = (more: Partial<LottieAnimationProps> = {}) => (
    <LottieAnimation source={source} duration={60} onEndAnimation={onEndAnimation} {...props} {...more} />
  );
  const { rerender, unmount } = await render(animation());
  return { onEndAnimation, change: (more: Partial<LottieAnimationProps>) => rerender(animation(more)), unmount };
}

it('plays once to the end and says so', async () => {
  const { onEndAnimation } = await show({});
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});

it('begins again without end in a loop, but not when it takes no time', async () => {
  const looping = await show({ loop: true });
  vi.advanceTimersByTime(1000);
  expect(looping.onEndAnimation).not.toHaveBeenCalled();
  const timeless = await show({ loop: true, duration: 0 });
  expect(timeless.onEndAnimation).toHaveBeenCalledTimes(1);
});

it('holds a point until it is told to go on, and catches up with one that grew meanwhile', async () => {
  const { onEndAnimation, change } = await show({ progress: 0 });
  // Wait until the player has loaded.
  await expect.poll(arc).not.toBe('');
  const start = arc();
  onEndAnimation.mockClear();
  await change({ progress: 0.5 });
  await change({ progress: 1 });
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
  expect(arc()).not.toBe(start);
});

it('stops unheard when it is reset or goes away', async () => {
  const ref = createRef<LottieAnimationHandle>();
  const { onEndAnimation, unmount } = await show({ ref });
  ref.current?.resetTo();
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).not.toHaveBeenCalled();
  ref.current?.play(0);
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
  ref.current?.play(0);
  await unmount();
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});
