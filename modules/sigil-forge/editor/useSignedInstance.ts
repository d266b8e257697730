import { connectivity } from '@vop/platform';
import { useEffect, useRef, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/**
 * The token of the chosen business; nothing while none is chosen ("") or none has arrived. Without an answer it is asked
 * for again when the connection is back, and when another page has loaded.
 */
export function useSignedInstance(chosenBusiness: Maybe<string>, pageLoads = 0): Maybe<string> {
  const [signedInstance, setSignedInstance] = useMaybeState<string>();
  const askAgain = useRef<() => void>(undefined);

  useEffect(() => {
    askAgain.current = undefined;
    const businessId = chosenBusiness.orElse('');
    if (!businessId) {
      setSignedInstance(Maybe.Nothing);
      return;
    }
    let isChosen = true;
    const ask = () => {
      askAgain.current = undefined;
      getSignedInstance(businessId).then(
        (instance) => {
          regained.remove();
          if (isChosen) setSignedInstance(Maybe.fromValue(instance));
        },
        (error) => {
          console.warn('The editor opens without its business', error);
          if (isChosen) askAgain.current = ask;
        },
      );
    };
    const regained = connectivity.addListener(({ isConnected }) => isConnected && ask());
    ask();
    return () => {
      isChosen = false;
      regained.remove();
    };
  }, [chosenBusiness, setSignedInstance]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the server answers again, as each page shows.
  useEffect(() => askAgain.current?.(), [pageLoads]);

  return signedInstance;
}
