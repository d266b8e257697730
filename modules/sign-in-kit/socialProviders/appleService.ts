import { device, NativeModules } from '@vop/platform';
import type { AppleCredentials } from '../usersServer/types.ts';

export const appleService = {
  isSupported: () => device.os === 'ios' && Number.parseInt(device.osVersion, 10) >= 13,

  /** Resolves with undefined if the user cancels or anything fails. */
  async login(): Promise<AppleCredentials | undefined> {
    try {
      const { email, user, firstName, lastName, identityToken, authorizationCode } =
        await NativeModules.RNApple.authenticate();
      return { email, user, firstName, lastName, identityToken, authorizationCode };
    } catch {
      return undefined;
    }
  },

  /** Apple doesn't support signing out. */
  async logout() {},
};
