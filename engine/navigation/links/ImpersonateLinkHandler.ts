import { decodeBase64 } from '@vop/platform';
import { delay } from 'es-toolkit';
import { CORE_LINKS } from '../../core/index.ts';
import type { HubKitStateService, State } from '../../state/index.ts';
import type { ActivityCreator } from '../activities/ActivityCreator.ts';
import type { Navigator } from '../Navigator.ts';
import type { DeepLinkRequest } from '../types.ts';

export interface ImpersonateServices {
  activityCreator: Pick<ActivityCreator, 'createFromLink'>;
  hubKitStateServices: Pick<HubKitStateService, 'injectUserCookie'>;
  /** Sends a core link. */
  handleInternalLink(request: DeepLinkRequest): unknown;
  navigator: Pick<Navigator, 'showLoadingScreen'>;
  engineState: Pick<State, 'user'>;
}

const LOGOUT_PAUSE = 2000;

export class ImpersonateLinkHandler {
  constructor(private readonly services: ImpersonateServices) {}

  async handle({ payload = '', businessId }: DeepLinkRequest) {
    try {
      await this.changeUser(payload);
    } catch (error) {
      throw new Error(`Impersonation failed: ${error instanceof Error ? error.message : error}`);
    } finally {
      // Also after a failure: it puts a root in the place of the loading screen.
      const { activityCreator, handleInternalLink } = this.services;
      const activity = businessId ? activityCreator.createFromLink(`platform/club/${businessId}`) : undefined;
      await handleInternalLink({ link: CORE_LINKS.POST_LOGIN, activity });
    }
  }

  private async changeUser(payload: string) {
    const { engineState, handleInternalLink, hubKitStateServices, navigator } = this.services;
    await navigator.showLoadingScreen();
    if (engineState.user.isLoggedIn) {
      await delay(LOGOUT_PAUSE);
      await handleInternalLink({ link: CORE_LINKS.LOGOUT, disableUI: true });
      await delay(LOGOUT_PAUSE);
    }
    await hubKitStateServices.injectUserCookie(decodeBase64(payload));
  }
}
