import { useEffect, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/** The token of the chosen business; nothing while none is chosen ("") or none has arrived. */
export function useSignedInstance(chosenBusiness: Maybe<string>): Maybe<string> {
  const [signedInstance, setSignedInstance] = useMaybeState<string>();

  useEffect(() => {
    const businessId = chosenBusiness.orElse('');
    if (!businessId) {
      setSignedInstance(Maybe.Nothing);
      return;
    }
    let isChosen = true;
    getSignedInstance(businessId).then(
      (instance) => isChosen && setSignedInstance(Maybe.fromValue(instance)),
      (error) => console.warn('The editor opens without its business', error),
    );
    return () => {
      isChosen = false;
    };
  }, [chosenBusiness, setSignedInstance]);

  return signedInstance;
}
