import { connectivity } from '@vop/platform';
import { useEffect, useRef, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

export function useMaybeState<T>(initial?: T) {
  return useState(() => Maybe.fromValue(initial));
}

/**
 * Returns the chosen business's token. `Nothing` if no business is chosen ("") or the token hasn't arrived yet. After a
 * failure, requests it again when the connection returns or another page has loaded.
 */
export function useSignedInstance(chosenBusiness: Maybe<string>, pageLoads = 0): Maybe<string> {
  const [signedInstance, setSignedInstance] = useMaybeState<string>();
  const retry = useRef<() => void>(undefined);

  useEffect(() => {
    retry.current = undefined;
    const businessId = chosenBusiness.orElse('');
    if (!businessId) {
      setSignedInstance(Maybe.Nothing);
      return;
    }
    let isChosen = true;
    const request = () => {
      retry.current = undefined;
      getSignedInstance(businessId).then(
        (instance) => {
          subscription.remove();
          if (isChosen) setSignedInstance(Maybe.fromValue(instance));
        },
        (error) => {
          console.warn('The editor opens without its business', error);
          if (isChosen) retry.current = request;
        },
      );
    };
    const subscription = connectivity.addListener(({ isConnected }) => isConnected && request());
    request();
    return () => {
      isChosen = false;
      subscription.remove();
    };
  }, [chosenBusiness, setSignedInstance]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each loaded page means that the server responds again.
  useEffect(() => retry.current?.(), [pageLoads]);

  return signedInstance;
}
