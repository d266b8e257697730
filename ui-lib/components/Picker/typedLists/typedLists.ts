import { loadStrings } from '@vop/localization';
import { useEffect, useState } from 'react';

/** What a picker can list by itself. */
export const PickerType = {
  COUNTRY: 'country',
  CURRENCY: 'currency',
  LANGUAGE: 'language',
  TIME_ZONE: 'timezone',
} as const;
export type PickerType = (typeof PickerType)[keyof typeof PickerType];

const SOURCES = {
  country: () => import('./countryList.ts'),
  currency: () => import('./currencyList.ts'),
  language: () => import('./languageList.ts'),
  timezone: () => import('./timezoneList.ts'),
};

type Lists = { [Type in PickerType]: Awaited<ReturnType<(typeof SOURCES)[Type]>> };

const loaded: Partial<Lists> = {};
/** The lists that have been fetched. */
export const typedLists: Readonly<Partial<Lists>> = loaded;

/** The lists are large, so that each is fetched for the first picker that shows it. */
export async function loadTypedList<Type extends PickerType>(type: Type): Promise<Lists[Type]> {
  const list = (await SOURCES[type]()) as Lists[Type];
  await loadStrings();
  loaded[type] = list;
  return list;
}

/** The list, once it is there. `load` tries again after a failure. */
export function useTypedList<Type extends PickerType>(type: Type | undefined) {
  const [, redraw] = useState<Lists[PickerType]>();
  const load = () => {
    if (type && !loaded[type]) loadTypedList(type).then(redraw, console.error);
  };
  useEffect(load, [type]);
  return { list: type && loaded[type], load };
}
