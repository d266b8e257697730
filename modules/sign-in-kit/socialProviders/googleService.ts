import { googleKit } from '@vop/platform';
import { inBackground } from '../inBackground.ts';
import type { GoogleCredentials } from '../usersServer/types.ts';

let lastClientId = '';

export const googleService = {
  /** Sets up the sign-in, when the id is a new one. */
  setGoogleClientId(webClientId?: string) {
    if (!webClientId || webClientId === lastClientId) return;
    lastClientId = webClientId;
    inBackground(() => googleKit.configure({ webClientId }));
  },

  /** Undefined when the user has cancelled, and after any failure. */
  async login(): Promise<GoogleCredentials | undefined> {
    try {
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
