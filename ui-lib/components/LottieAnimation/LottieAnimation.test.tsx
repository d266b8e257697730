/*
 * Checks how the animation plays, loops, follows `progress` and stops, mostly by counting the
 * calls of `onEndAnimation`. `show` renders it with a short duration of 60, and the tests then
 * advance a fake clock by far more than one run needs. Timeouts stay real, because only the date
 * and the animation frames are faked.
 */
import { Assets } from '@vop/controls';
import { createRef } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { LottieAnimation, type LottieAnimationHandle, type LottieAnimationProps } from './LottieAnimation.tsx';

/** The ring's arc grows with the progress. */
const source = Assets.animations.loaderProgress;
/**
 * Reads the second path of the page. The text is empty as long as nothing is drawn.
 */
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
  // `change` renders again with the props given to `show`, overridden by the new ones, and keeps
  // the same `onEndAnimation`.
  return { onEndAnimation, change: (more: Partial<LottieAnimationProps>) => rerender(animation(more)), unmount };
}

it('plays to the end once and reports it', async () => {
  const { onEndAnimation } = await show({});
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});

it('repeats endlessly with `loop`, unless the duration is 0', async () => {
  const looping = await show({ loop: true });
  vi.advanceTimersByTime(1000);
  expect(looping.onEndAnimation).not.toHaveBeenCalled();
  // A duration of 0 ends the run without any help from the clock, and the end is reported instead
  // of starting a loop.
  const instant = await show({ loop: true, duration: 0 });
  expect(instant.onEndAnimation).toHaveBeenCalledTimes(1);
});

it('stops at `progress`, and plays on to the latest value', async () => {
  const { onEndAnimation, change } = await show({ progress: 0 });
  // Wait until the player has loaded.
  await expect.poll(arc).not.toBe('');
  const start = arc();
  onEndAnimation.mockClear();
  await change({ progress: 0.5 });
  // The clock doesn't move between the two changes, so this one arrives during a run. When that
  // run ends, it leads on to 1 instead of being reported, hence one call and not two.
  await change({ progress: 1 });
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
  expect(arc()).not.toBe(start);
});

it('stops without reporting an end when it is reset or unmounted', async () => {
  const ref = createRef<LottieAnimationHandle>();
  const { onEndAnimation, unmount } = await show({ ref });
  ref.current?.resetTo();
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).not.toHaveBeenCalled();
  ref.current?.play(0);
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
  // Starts another run only to interrupt it, so the count must stay at 1 after the unmount.
  ref.current?.play(0);
  await unmount();
  vi.advanceTimersByTime(1000);
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});
