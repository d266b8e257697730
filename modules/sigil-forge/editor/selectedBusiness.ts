import { windowStorage } from '@vop/platform';

const KEY = 'sigil-forge.business';

/** The business whose logo this window shows. Remembered until the window closes or the user logs out. */
export const selectedBusiness = {
  get: () => windowStorage.getItem(KEY),
  set: (businessId: string) => windowStorage.setItem(KEY, businessId),
  forget: () => windowStorage.removeAll(KEY),
};
