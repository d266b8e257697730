import { loadTypedList, PickerType, typedLists } from './typedLists/typedLists.ts';

/** A list is there once a picker has shown it or `loadList` has ended; until then it is empty. */
export const pickerStatics = {
  types: PickerType,
  loadList: loadTypedList,
  get countries() {
    return typedLists.country?.getList() ?? {};
  },
  get countriesWithSubdivisions() {
    return typedLists.country?.getListWithSubdivisions() ?? {};
  },
  get currencies() {
    return typedLists.currency?.getList() ?? {};
  },
  get languages() {
    return typedLists.language?.getList() ?? {};
  },
  get timezones() {
    return typedLists.timezone?.getList() ?? {};
  },
  getAlpha2CountryValue(code: unknown) {
    const list = typedLists.country;
    return list?.isAlpha3(code) ? list.getIdsMapByAlpha3()[code] : code;
  },
  getAlpha3CountryValue(code: unknown) {
    const list = typedLists.country;
    return list?.isAlpha2(code) ? list.getIdsMapByAlpha2()[code] : code;
  },
};
