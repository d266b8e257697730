import { useLayoutEffect, useRef } from 'react';

/** A ref to the latest value, for timers and listeners that run after later renders. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
