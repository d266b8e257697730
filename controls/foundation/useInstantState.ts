import { type SetStateAction, useState } from 'react';
import { useLatest } from './useLatest.ts';

/**
 * State whose newest value can be read before the next render, for example if "Done" is pressed while a wheel turns.
 */
export function useInstantState<T>(initial: T | (() => T)) {
  const [value, setValue] = useState(initial);
  const newest = useLatest(value);
  function change(next: SetStateAction<T>) {
    newest.current = next instanceof Function ? next(newest.current) : next;
    setValue(newest.current);
  }
  return [value, change, newest] as const;
}
