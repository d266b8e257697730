import { useShownValue } from './useShownValue.ts';

/**
 * The chosen value of a control: the caller's, or the user's last choice if the caller doesn't pass one, or `initial`
 * if there was neither. A caller rejects a choice by not changing its value.
 */
export function useChosenValue<T>(given: T | undefined, initial = given) {
  const [chosen, setChosen] = useShownValue(given, { initial });
  return [given === undefined ? chosen : given, setChosen] as const;
}
