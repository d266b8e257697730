import { useEffect, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/** How long a token may take before the user can do something else, in milliseconds. If it still arrives, it is used. */
const patience = 10_000;

/**
 * Fetches the token of the chosen business. It is `Nothing` until it has arrived, after a failure, and if no business is
 * chosen ("").
 */
export function useSignedInstance(chosenBusiness: Maybe<string>) {
  const [fetched, setFetched] = useMaybeState<{ businessId: string; instance?: string }>();

  useEffect(() => {
    let isChosen = true;
    const businessId = chosenBusiness.orElse('');
    const report = (instance?: string) => {
      if (isChosen) setFetched(Maybe.Something({ businessId, instance }));
    };
    const timer = setTimeout(report, patience);
    const request = async () => {
      // The engine logs errors.
      const instance = businessId ? await getSignedInstance(businessId).catch(() => undefined) : undefined;
      clearTimeout(timer);
      report(instance);
    };
    void request();
    return () => {
      isChosen = false;
    };
  }, [chosenBusiness, setFetched]);

  const businessId = chosenBusiness.orElse('');
  // Another business may have been chosen since.
  const current = fetched.flatMap((result) => (result.businessId === businessId ? fetched : Maybe.Nothing));
  return {
    signedInstance: current.map(({ instance }) => instance),
    hasFailed: businessId !== '' && current.map(({ instance }) => !instance).orElse(false),
  };
}
