/*
 * Re-renders a component when the keyboard has appeared or gone; subscribe stays outside the hook
 * because React resubscribes whenever it gets a new function.
 */
import { Keyboard } from '@vop/platform';
import { useSyncExternalStore } from 'react';

function subscribe(onChange: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

export const useIsKeyboardShown = () => useSyncExternalStore(subscribe, Keyboard.isVisible);
