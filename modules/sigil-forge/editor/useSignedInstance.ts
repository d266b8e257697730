import { useEffect, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/**
 * Fetches the token of the chosen business. It is `Nothing` until it has arrived, after a failure, and if no business is
 * chosen ("").
 */
export function useSignedInstance(chosenBusiness: Maybe<string>) {
  const [signedInstance, setSignedInstance] = useMaybeState<string>();
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    let isChosen = true;
    const businessId = chosenBusiness.orElse('');
    const request = async () => {
      // The engine logs errors.
      const instance = businessId ? await getSignedInstance(businessId).catch(() => undefined) : undefined;
      if (!isChosen) return;
      setSignedInstance(Maybe.fromValue(instance));
      setHasFailed(businessId !== '' && !instance);
    };
    void request();
    return () => {
      isChosen = false;
    };
  }, [chosenBusiness, setSignedInstance]);

  return { signedInstance, hasFailed };
}
