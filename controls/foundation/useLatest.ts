import { useLayoutEffect, useRef } from 'react';

/** The newest value, for timers and listeners that outlive the drawing they were made in. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
