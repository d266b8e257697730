/*
 * Renders a small component around `usePresence` and follows it through appearing, disappearing
 * and reversing. The mocks and the recorded opacity live outside the component, so a test resets
 * those it reads before it renders.
 */
import { Animated, Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { type PresenceOptions, usePresence } from './presence.ts';

const onEnd = vi.fn();
/** Records each render, because on a busy machine the animation may be over before the test can look. */
const onRender = vi.fn();
let firstOpacity: string | undefined;

/** A ref callback always runs before the animation's first step. */
const recordFirstOpacity = (view: unknown) => {
  // Keeps the first value, so later calls can't overwrite the opacity from before the animation.
  firstOpacity ??= (view as HTMLElement | null)?.style.opacity;
};

function Notice({ isVisible, ...options }: { isVisible: boolean } & Partial<PresenceOptions>) {
  const { isPresent, shown } = usePresence(isVisible, { duration: 60, onEnd, ...options });
  onRender({ isVisible, isPresent });
  return (
    isPresent && (
      <Animated.View testID="notice" ref={recordFirstOpacity} style={{ opacity: shown }}>
        <Text>Saved</Text>
      </Animated.View>
    )
  );
}

// Without `animateOnMount` the value starts at its target 1, so nothing runs or reports. With it,
// the value starts at 0 and reports true on arrival.
test.each([
  { animateOnMount: false, first: '1', reports: [] },
  { animateOnMount: true, first: '0', reports: [[true]] },
])('appears and disappears, and reports both: %o', async ({ animateOnMount, first, reports }) => {
  onEnd.mockClear();
  onRender.mockClear();
  firstOpacity = undefined;
  const { getByTestId, rerender } = await render(<Notice isVisible animateOnMount={animateOnMount} />);
  expect(firstOpacity).toBe(first);
  await expect.element(getByTestId('notice')).toHaveStyle({ opacity: '1' });
  await expect.poll(() => onEnd.mock.calls).toEqual(reports);
  await rerender(<Notice isVisible={false} />);
  // The view must outlast the render that hides it, or there would be nothing left to fade.
  expect(onRender).toHaveBeenCalledWith({ isVisible: false, isPresent: true });
  await expect.element(getByTestId('notice')).not.toBeInTheDocument();
  expect(onEnd.mock.calls).toEqual([...reports, [false]]);
});

test('reverses if it is wanted again while it disappears', async () => {
  onEnd.mockClear();
  const { getByTestId, rerender } = await render(<Notice isVisible />);
  const notice = getByTestId('notice').element();
  // The long duration guarantees that the view is still disappearing when the next render reverses
  // it.
  await rerender(<Notice isVisible={false} duration={60_000} />);
  await rerender(<Notice isVisible />);
  // The interrupted animation doesn't finish, so no false is reported.
  await expect.poll(() => onEnd.mock.calls).toEqual([[true]]);
  expect(getByTestId('notice').element()).toBe(notice);
});
