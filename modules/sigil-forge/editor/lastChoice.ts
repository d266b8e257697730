import { windowStorage } from '@vop/platform';

/** The user's property with the id of the business that was chosen last. */
export const LAST_CHOICE = 'sigilForgeBusiness';
/** The engine deletes it at the end of the session. */
const WINDOW_KEY = `user.${LAST_CHOICE}`;

export const getLastChoice = () => engine.state.user.preferences.userProps?.[LAST_CHOICE];

/** The id of the business that this window shows, or "". Null if the window is new. */
export const windowBusiness = {
  get: () => windowStorage.getItem(WINDOW_KEY),
  set: (businessId: string) => windowStorage.setItem(WINDOW_KEY, businessId),
};
