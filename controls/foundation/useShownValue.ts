import { useState } from 'react';

/**
 * The value that a control shows: the user's latest change, until the caller passes a new value. Ignores values that
 * are passed while `follows` is false. Begins with `initial`.
 */
export function useShownValue<T>(given: T, { follows = true, initial = given } = {}) {
  const [shown, setShown] = useState(initial);
  const [last, setLast] = useState(given);
  if (!Object.is(given, last)) {
    setLast(given);
    if (follows) setShown(given);
  }
  return [shown, setShown] as const;
}
