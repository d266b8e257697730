/*
 * Makes a React hook that reads an engine observable, or an entry inside it, and subscribes the
 * component to its changes.
 */
import { useStore } from '@vop/platform';
import type { ModuleRegistry } from './ModuleRegistry.ts';

const constant = { subscribe: () => () => {}, getVersion: () => 0 };

/** Subscribes to an engine observable, or to the entry at the path `ids`. */
export type UseEngineObservable = <T>(observableId: string, ...ids: string[]) => T | undefined;

export const createUseEngineObservable =
  (getObservable: ModuleRegistry['observable']): UseEngineObservable =>
  <T>(observableId: string, ...ids: string[]) => {
    const observable = ids.reduce((part, id) => part?.stubbedId(id), getObservable(observableId));
    // An unknown observable gets the constant store, so `useStore` is called on every render, as
    // React requires.
    const { subscribe, getVersion } = observable ?? constant;
    useStore(subscribe, getVersion);
    return observable?.value as T | undefined;
  };
