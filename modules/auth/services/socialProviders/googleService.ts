/*
 * Wraps the platform's Google sign-in and reduces its answer to the fields the kit needs.
 */
import { googleKit } from '@vop/platform';
import type { GoogleCredentials } from '@vop/sign-in-kit';

export const googleService = {
  setGoogleClientId: (webClientId: string) => googleKit.configure({ webClientId }),

  /** Undefined when the user has cancelled, and after any failure. */
  async login(): Promise<GoogleCredentials | undefined> {
    try {
      // If this check throws, the sign-in window isn't opened and the caller gets undefined.
      await googleKit.hasPlayServices();
      const { user, idToken, serverAuthCode } = await googleKit.signIn();
      const { id, email, name } = user;
      return { id, email, name, idToken, serverAuthCode };
    } catch {
      return undefined;
    }
  },

  logout: () => googleKit.signOut(),
};
