import { steadyTime } from '@vop/platform';
import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Constants } from './Constants.ts';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Converts a distance from the start edge to a scroll offset, and back. Right-to-left offsets are negative. */
export const readingOffset = (x: number) => (Constants.isRTL ? 0 - x : x);

/** The minimum time between two scroll events that counts as a pause, in milliseconds. */
const IDLE_TIME = 80;

/**
 * Returns a function to call on every scroll event. It returns true if the event came after a pause. That is either the
 * first event of a scroll, or the one that reports its end.
 */
export function useScrollPause() {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = steadyTime();
    const isAfterPause = now - last.current >= IDLE_TIME;
    last.current = now;
    return isAfterPause;
  };
}

/** Returns a function that gets the current page from a scroll event, or undefined while the user is scrolling. */
export function useSettledPage(width: number) {
  const isAfterPause = useScrollPause();
  return (event: ScrollEvent): number | undefined => {
    const place = readingOffset(event.nativeEvent.contentOffset.x) / width;
    const settled = Math.round(place);
    return isAfterPause() && Math.abs(place - settled) <= 0.02 ? settled : undefined;
  };
}
