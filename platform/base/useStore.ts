import { useSyncExternalStore } from 'react';

/** Follows a value outside React. It is read the same way where the app is drawn without a page. */
export const useStore = <Value>(subscribe: (onChange: () => void) => () => void, getValue: () => Value): Value =>
  useSyncExternalStore(subscribe, getValue, getValue);
