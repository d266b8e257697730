import { googleKit } from '@vop/platform';
import { inBackground } from '../inBackground.ts';
import type { GoogleCredentials } from '../usersServer/types.ts';

let lastClientId = '';

export const googleService = {
  /** Configures the sign-in if the id has changed. */
  setGoogleClientId(webClientId?: string) {
    if (!webClientId || webClientId === lastClientId) return;
    lastClientId = webClientId;
    inBackground(() => googleKit.configure({ webClientId }));
  },

  /** Resolves with undefined if the user cancels or anything fails. */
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
