import { windowStorage } from '@vop/platform';
import { useEffect, useState } from 'react';

/** The name of the user's property, and of the window's item, that contain the id. */
const NAME = 'sigilForgeBusiness';

/** The user may have lost the business. */
const unlessLost = (id: unknown) => (typeof id === 'string' && engine.state.businesses.hasBusiness(id) ? id : '');

/**
 * The id of the business that the logo is for, or "". A reloaded window keeps its business. All others, also on other
 * devices, continue with the one that was chosen last.
 */
export function useChosenBusiness() {
  const [businessId, setBusinessId] = useState(() =>
    unlessLost(windowStorage.getItem(NAME) ?? engine.state.user.preferences.userProps?.[NAME]),
  );
  useEffect(() => {
    windowStorage.setItem(NAME, businessId);
    // At the end of the session. Not called before a reload.
    return () => windowStorage.removeAll(NAME);
  }, [businessId]);

  const choose = async (chosenId: string) => {
    setBusinessId(unlessLost(chosenId));
    if (chosenId === businessId) return;
    try {
      await engine.invoke('core.updateUserProps', { [NAME]: chosenId });
    } catch (error) {
      console.warn('The next start will open another business', error);
    }
  };
  return { businessId, choose, leaveIfLost: () => setBusinessId(unlessLost) };
}
