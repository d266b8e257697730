import { useLayoutEffect, useRef } from 'react';

/** A ref to the latest value, for callbacks that run after later renders. Effects use `useEffectEvent` instead. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
