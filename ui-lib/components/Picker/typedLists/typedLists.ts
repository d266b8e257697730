/*
 * Maps each list type to its module and holds the list back until the names have loaded.
 */
import { loadStrings } from '@vop/localization';
import { useEffect, useState } from 'react';
import * as country from './countryList.ts';
import * as currency from './currencyList.ts';
import * as language from './languageList.ts';
import * as timezone from './timezoneList.ts';

/** The built-in lists. */
export const PickerType = {
  COUNTRY: 'country',
  CURRENCY: 'currency',
  LANGUAGE: 'language',
  TIME_ZONE: 'timezone',
} as const;
export type PickerType = (typeof PickerType)[keyof typeof PickerType];

export const typedLists = { country, currency, language, timezone };

/**
 * Shared by all pickers, so one that mounts after a successful load has its list on the first
 * render.
 */
let areNamesLoaded = false;

/** Returns the list once its names have loaded. Call `load` to retry after a failure. */
export function useTypedList(type: PickerType | undefined) {
  const [, rerender] = useState(areNamesLoaded);
  const load = () => {
    if (!type) return;
    // A failed load is logged and leaves the flag false, so a later `load` can still succeed.
    loadStrings().then(() => {
      areNamesLoaded = true;
      rerender(true);
    }, console.error);
  };
  // `load` returns nothing, so it can serve as the effect itself, without a cleanup.
  useEffect(load, [type]);
  return { list: type && areNamesLoaded ? typedLists[type] : undefined, load };
}
