import { windowStorage } from '@vop/platform';
import { useEffect, useState } from 'react';
import { Maybe } from './Maybe.ts';

/** The key of the business's id, both in the user's properties and in `windowStorage`. */
const NAME = 'sigilForgeBusiness';

/** "" if the user has lost the business. */
const find = (id: unknown) =>
  Maybe.Something(typeof id === 'string' && engine.state.businesses.hasBusiness(id) ? id : '');

/**
 * The id of the business that the logo is for, or "". A reloaded window keeps its business. All others, also on other
 * devices, continue with the one that was chosen last.
 */
export function useChosenBusiness() {
  const [chosenBusiness, setChosenBusiness] = useState(() =>
    find(windowStorage.getItem(NAME) ?? engine.state.user.preferences.userProps?.[NAME]),
  );
  const businessId = chosenBusiness.orElse('');
  useEffect(() => {
    windowStorage.setItem(NAME, businessId);
    // Runs when the user signs out, but not before a reload.
    return () => windowStorage.removeAll(NAME);
  }, [businessId]);

  const choose = async (chosenId: string) => {
    setChosenBusiness(find(chosenId));
    if (chosenId === businessId) return;
    try {
      await engine.invoke('core.updateUserProps', { [NAME]: chosenId });
    } catch (error) {
      console.warn('The next start will open another business', error);
    }
  };
  /** Chooses the same business again, if the user still has it. */
  const chooseAgain = () => setChosenBusiness((current) => find(current.orElse('')));

  return { chosenBusiness, choose, chooseAgain };
}
