import { facebookKit } from '@vop/platform';
import type { FacebookCredentials } from '../usersServer/types.ts';

export interface FacebookProfile {
  id: string;
  name: string;
  email?: string;
  avatar: string;
}

const GRAPH_HOST = 'https://graph.facebook.com';

const requestManager = facebookKit.createRequestManager();

export const facebookService = {
  /** Resolves with undefined if the user cancels. */
  async login(): Promise<FacebookCredentials | undefined> {
    const { isCancelled } = await facebookKit.logIn(['public_profile', 'email']);
    if (isCancelled) {
      console.warn('Login cancelled');
      return undefined;
    }
    const token = await facebookKit.currentAccessToken();
    const { id: userId, email } = await facebookService.fetchProfile();
    return { token, userId, email };
  },

  logout: () => facebookKit.logOut(),

  /** Defaults to the signed-in user. */
  fetchProfile: (accessToken?: string) =>
    new Promise<FacebookProfile>((resolve, reject) => {
      requestManager.addRequest({
        path: '/me',
        fields: 'email,name,id',
        accessToken,
        callback: (error, result) =>
          result ? resolve({ ...result, avatar: `${GRAPH_HOST}/${result.id}/picture` }) : reject(error),
      });
      requestManager.start();
    }),
};
