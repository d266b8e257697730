import { decodeBase64 } from '@vop/platform';
import { delay } from 'es-toolkit';
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { State } from '../../state/model/State.ts';
import type { ServerCalls } from '../../state/server/serverCalls.ts';
import type { ActivityCreator } from '../activities/ActivityCreator.ts';
import type { Navigator } from '../Navigator.ts';
import { CORE_LINKS } from './coreLinks.ts';

export interface ImpersonateServices {
  activityCreator: Pick<ActivityCreator, 'createFromLink'>;
  server: Pick<ServerCalls, 'injectUserCookie'>;
  /** Sends a core link. */
  handleInternalLink(request: DeepLinkRequest): unknown;
  navigator: Pick<Navigator, 'showLoadingScreen'>;
  engineState: Pick<State, 'user'>;
}

const LOGOUT_PAUSE = 2000;

export class ImpersonateLinkHandler {
  constructor(private readonly services: ImpersonateServices) {}

  async handle({ payload = '', businessId }: DeepLinkRequest) {
    const { activityCreator, engineState, handleInternalLink } = this.services;
    const activity = businessId ? activityCreator.createFromLink(`platform/club/${businessId}`) : undefined;
    try {
      await this.changeUser(payload);
    } catch (error) {
      // Otherwise the loading screen would stay. The previous user may already be signed out.
      const link = engineState.user.isLoggedIn ? CORE_LINKS.POST_LOGIN : CORE_LINKS.PRE_LOGIN;
      await handleInternalLink({ link, activity });
      throw new Error(`Impersonation failed: ${error instanceof Error ? error.message : error}`);
    }
    await handleInternalLink({ link: CORE_LINKS.POST_LOGIN, activity });
  }

  private async changeUser(payload: string) {
    const { engineState, handleInternalLink, server, navigator } = this.services;
    await navigator.showLoadingScreen();
    if (engineState.user.isLoggedIn) {
      await delay(LOGOUT_PAUSE);
      await handleInternalLink({ link: CORE_LINKS.LOGOUT, disableUI: true });
      await delay(LOGOUT_PAUSE);
    }
    await server.injectUserCookie(decodeBase64(payload));
  }
}
