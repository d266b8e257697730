import { useSyncExternalStore } from 'react';
import { getEngine } from './engine.ts';

const unfollowed = { subscribe: () => () => {}, getVersion: () => 0 };

/** Keeps a screen current with an engine observable, or with the entry of it that the ids name. */
export function useEngineObservable<T>(observableId: string, ...ids: string[]): T | undefined {
  const whole = getEngine()?.observable(observableId);
  const observable = ids.reduce((part, id) => part?.stubbedId(id), whole);
  const { subscribe, getVersion } = observable ?? unfollowed;
  useSyncExternalStore(subscribe, getVersion);
  return observable?.value as T | undefined;
}
