import { useState } from 'react';

/**
 * The value that a control shows: what its user has made of it, until the caller gives a new one. What is given while
 * `follows` is false never shows.
 */
export function useShownValue<T>(given: T, follows = true) {
  const [shown, setShown] = useState(given);
  const [last, setLast] = useState(given);
  if (!Object.is(given, last)) {
    setLast(given);
    if (follows) setShown(given);
  }
  return [shown, setShown] as const;
}
