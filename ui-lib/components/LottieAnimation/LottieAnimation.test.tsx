import { Assets } from '@vop/controls';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { LottieAnimation, type LottieAnimationHandle, type LottieAnimationProps } from './LottieAnimation.tsx';

/** The arc of a determinate ring grows with the progress. */
const source = Assets.animations.loaderProgress;
const arc = () => document.querySelectorAll('path')[1]?.getAttribute('d') ?? '';

async function show(props: Partial<LottieAnimationProps>) {
  const onEndAnimation = vi.fn();
  const animation = (more: Partial<LottieAnimationProps> = {}) => (
    <LottieAnimation source={source} duration={60} onEndAnimation={onEndAnimation} {...props} {...more} />
  );
  const { rerender, unmount } = await render(animation());
  const pause = (milliseconds = 150) => new Promise((resolve) => setTimeout(resolve, milliseconds));
  return { onEndAnimation, change: (more: Partial<LottieAnimationProps>) => rerender(animation(more)), unmount, pause };
}

it('plays once to the end and says so', async () => {
  const { onEndAnimation, pause } = await show({});
  await vi.waitFor(() => expect(onEndAnimation).toHaveBeenCalledTimes(1));
  await pause();
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});

it('begins again without end in a loop, but not when it takes no time', async () => {
  const looping = await show({ loop: true, duration: 20 });
  await looping.pause();
  expect(looping.onEndAnimation).not.toHaveBeenCalled();
  const timeless = await show({ loop: true, duration: 0 });
  expect(timeless.onEndAnimation).toHaveBeenCalledTimes(1);
});

it('holds a point until it is told to go on, and catches up with one that grew meanwhile', async () => {
  const { onEndAnimation, change, pause } = await show({ progress: 0 });
  await pause();
  const start = arc();
  onEndAnimation.mockClear();
  await change({ progress: 0.5 });
  await change({ progress: 1 });
  await vi.waitFor(() => expect(onEndAnimation).toHaveBeenCalled());
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
  // The player itself may still be on its way.
  await expect.poll(arc).not.toBe(start);
});

it('stops unheard when it is reset or goes away', async () => {
  const ref = createRef<LottieAnimationHandle>();
  const { onEndAnimation, pause, unmount } = await show({ ref, duration: 100 });
  ref.current?.resetTo();
  await pause();
  expect(onEndAnimation).not.toHaveBeenCalled();
  ref.current?.play(0);
  await vi.waitFor(() => expect(onEndAnimation).toHaveBeenCalledTimes(1));
  ref.current?.play(0);
  await unmount();
  await pause();
  expect(onEndAnimation).toHaveBeenCalledTimes(1);
});
