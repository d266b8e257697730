import { steadyTime } from '@vop/platform';
import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Constants } from './Constants.ts';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * Turns a distance from where reading starts into a scroll view's horizontal offset, and back. From right to left
 * the offsets run below zero.
 */
export const readingOffset = (x: number) => (Constants.isRTL ? 0 - x : x);

/** Milliseconds without an event, after which the next one reports a scroll view at rest. */
const QUIET = 80;

/** Tells the events of a movement from the one that follows when it has ended. */
export function useRest() {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = steadyTime();
    const rests = now - last.current >= QUIET;
    last.current = now;
    return rests;
  };
}

/** Tells of a scroll event on which page a movement has ended; nothing while it goes on. */
export function useSettledPage(width: number) {
  const isAtRest = useRest();
  return (event: ScrollEvent): number | undefined => {
    const place = readingOffset(event.nativeEvent.contentOffset.x) / width;
    const settled = Math.round(place);
    return isAtRest() && Math.abs(place - settled) <= 0.02 ? settled : undefined;
  };
}
