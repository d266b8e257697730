import { isInUse } from '@vop/platform';
import { useEffect, useState } from 'react';
import { refreshState } from '../engineBridge.ts';
import { getLastChoice, LAST_CHOICE, windowBusiness } from './lastChoice.ts';
import { Maybe } from './Maybe.ts';

/** How often to repeat a request that has failed, in milliseconds. */
const interval = 10_000;

/** "" if the user has lost the business. */
const find = (id: unknown) =>
  Maybe.Something(typeof id === 'string' && engine.state.businesses.hasBusiness(id) ? id : '');

/**
 * The id of the business that the logo is for, or "". A reloaded window keeps its business. All others, also on other
 * devices, continue with the one that was chosen last.
 */
export function useChosenBusiness() {
  const [chosenBusiness, setChosenBusiness] = useState(() => find(windowBusiness.get() ?? getLastChoice()));
  const businessId = chosenBusiness.orElse('');
  const [unsavedChoice, setUnsavedChoice] = useState<string>();
  const isConnected = engine.hooks.useEngineObservable<boolean>('isNetworkConnected');

  useEffect(() => {
    const followLastChoice = async () => {
      await refreshState();
      // The user may already be designing a logo, or have chosen a business in this window.
      if (isInUse()) return;
      const latest = find(getLastChoice());
      setChosenBusiness((current) => (current.orElse('') === latest.orElse('') ? current : latest));
    };
    // The app opens with the state of its last start. The user may have chosen another business on another device since.
    if (windowBusiness.get() === null) followLastChoice().catch(console.warn);
  }, []);

  useEffect(() => windowBusiness.set(businessId), [businessId]);

  useEffect(() => {
    if (unsavedChoice === undefined || isConnected === false) return;
    const save = async () => {
      try {
        await engine.invoke('core.updateUserProps', { [LAST_CHOICE]: unsavedChoice });
        // The user may have chosen another one in the meantime.
        setUnsavedChoice((latest) => (latest === unsavedChoice ? undefined : latest));
      } catch (error) {
        console.warn('The choice of a business is not saved yet', error);
      }
    };
    void save();
    const timer = setInterval(save, interval);
    return () => clearInterval(timer);
  }, [unsavedChoice, isConnected]);

  const choose = (chosenId: string) => {
    setChosenBusiness(find(chosenId));
    if (chosenId !== businessId) setUnsavedChoice(chosenId);
  };
  /** Chooses the same business again, if the user still has it. */
  const chooseAgain = () => setChosenBusiness((current) => find(current.orElse('')));

  return { chosenBusiness, choose, chooseAgain };
}
