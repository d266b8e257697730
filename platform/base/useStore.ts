import { useSyncExternalStore } from 'react';

/** Subscribes to a value outside React. Also works when rendering on the server. */
export const useStore = <Value>(subscribe: (onChange: () => void) => () => void, getValue: () => Value): Value =>
  useSyncExternalStore(subscribe, getValue, getValue);
