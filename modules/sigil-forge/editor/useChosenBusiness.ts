import { windowStorage } from '@vop/platform';
import { useEffect, useState } from 'react';
import { refreshState } from '../engineBridge.ts';
import { Maybe } from './Maybe.ts';

/** The user's property with the id of the business that was chosen last. */
const NAME = 'sigilForgeBusiness';
/** The key of the business that this window shows. The engine deletes it at the end of the session. */
const WINDOW_KEY = `user.${NAME}`;

const lastChoice = () => engine.state.user.preferences.userProps?.[NAME];

/** "" if the user has lost the business. */
const find = (id: unknown) =>
  Maybe.Something(typeof id === 'string' && engine.state.businesses.hasBusiness(id) ? id : '');

/**
 * The id of the business that the logo is for, or "". A reloaded window keeps its business. All others, also on other
 * devices, continue with the one that was chosen last.
 */
export function useChosenBusiness() {
  const [chosenBusiness, setChosenBusiness] = useState(() => find(windowStorage.getItem(WINDOW_KEY) ?? lastChoice()));
  const businessId = chosenBusiness.orElse('');

  useEffect(() => {
    const followLastChoice = async () => {
      const known = lastChoice();
      await refreshState();
      const latest = lastChoice();
      if (latest !== known) setChosenBusiness((current) => (current.orElse('') === latest ? current : find(latest)));
    };
    // The app opens with the state of its last start. The user may have chosen another business on another device since.
    if (windowStorage.getItem(WINDOW_KEY) === null) followLastChoice().catch(console.warn);
  }, []);

  useEffect(() => windowStorage.setItem(WINDOW_KEY, businessId), [businessId]);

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
