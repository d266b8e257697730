import { connectivity } from '@vop/platform';
import { useEffect, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/**
 * The token of the chosen business; nothing while none is chosen ("") or none has arrived. Until then `first` counts.
 * Without an answer it is asked for again when the connection is back.
 */
export function useSignedInstance(chosenBusiness: Maybe<string>, first?: string): Maybe<string> {
  const [signedInstance, setSignedInstance] = useMaybeState<string>();

  useEffect(() => {
    const businessId = chosenBusiness.orElse('');
    if (!businessId) {
      setSignedInstance(Maybe.Nothing);
      return;
    }
    let isChosen = true;
    const ask = () =>
      getSignedInstance(businessId).then(
        (instance) => {
          regained.remove();
          if (isChosen) setSignedInstance(Maybe.fromValue(instance));
        },
        (error) => console.warn('The editor opens without its business', error),
      );
    const regained = connectivity.addListener(({ isConnected }) => isConnected && ask());
    void ask();
    return () => {
      isChosen = false;
      regained.remove();
    };
  }, [chosenBusiness, setSignedInstance]);

  return Maybe.fromValue(signedInstance.orElse(first));
}
