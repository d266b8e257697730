import { device } from '@vop/platform';
import type { NativeEventEmitter } from 'react-native';
import { onTearDown } from '../../base/tearDown.ts';
import type { IncomingActivity, LinkRequest } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';
import type { State } from '../../state/model/State.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { ActivityCreator } from '../activities/ActivityCreator.ts';
import type { ActivityLauncher } from '../activities/ActivityLauncher.ts';
import type { Navigator } from '../Navigator.ts';

/** Stands for the business id in links whose sender doesn't know it. */
const PLACEHOLDER = 'metaSiteId';

/** Properties of the platform module's screen on which the user picks the business for a link. */
export interface SiteSelectProps {
  onSelectSite(businessId: string): void;
  onDismiss(): void;
  asModal: boolean;
  link?: string;
}

interface Services {
  bi: Pick<EngineBI, 'log'>;
  activityLauncher: Pick<
    ActivityLauncher,
    'pushAndUpdate' | 'updateAndHandleActivity' | 'updateAndStartWithScreen' | 'startWithoutActivity'
  >;
  activityCreator: Pick<ActivityCreator, 'createFromLink'>;
  emitter: Pick<NativeEventEmitter, 'addListener'>;
  engineState: Pick<State, 'businesses' | 'user'>;
  moduleManager: Pick<ModuleManager, 'platformSiteSelectScreenId'>;
  navigator: Pick<Navigator, 'showModal' | 'setInitialRoot'>;
}

/** Handles links from outside the app. */
export class ExternalLinkHandler {
  constructor(private readonly services: Services) {}

  register() {
    if (device.os !== 'android') return;
    const subscription = this.services.emitter.addListener('navigateTo', (link: string) => {
      this.handleNavigateTo(link).catch(console.error);
    });
    onTearDown(() => subscription.remove());
  }

  /** If `componentId` is given, the link's screen opens on top of that screen. */
  handle = async (link: string | LinkRequest, componentId?: string): Promise<void> => {
    const { activityCreator, activityLauncher } = this.services;
    const activity = activityCreator.createFromLink(link);
    if (!activity.shouldHandleNotification || !(await this.adjustActivityWithMetaSiteId(activity, true))) return;
    if (componentId) {
      await activityLauncher.pushAndUpdate(activity, componentId);
    } else {
      this.sendBI(activity, 'background');
      await activityLauncher.updateAndHandleActivity(activity);
    }
  };

  /** Handles the link that started the app. */
  handleInitialLink = async (activity: IncomingActivity): Promise<void> => {
    const { activityLauncher } = this.services;
    this.sendBI(activity, 'dead_state');
    if (await this.adjustActivityWithMetaSiteId(activity, false))
      await activityLauncher.updateAndStartWithScreen(activity);
    else await activityLauncher.startWithoutActivity();
  };

  handleNavigateTo = (link: string): Promise<void> => this.handle({ link });

  sendBI = ({ metaSiteId, link, linkPattern, rawLink }: IncomingActivity, appState: 'background' | 'dead_state') => {
    engineEvents.linkOpened(this.services.bi, { msid: metaSiteId, link, linkPattern, appState, rawLink });
  };

  /** Replaces the placeholder with a business. Resolves with false if there is none. */
  adjustActivityWithMetaSiteId = async (activity: IncomingActivity, asModal: boolean): Promise<boolean> => {
    const { businesses, user } = this.services.engineState;
    // A link that waits for the sign-in keeps its placeholder, because the businesses aren't known yet.
    if (activity.metaSiteId !== PLACEHOLDER || !user.isLoggedIn) return true;
    const { count, list } = businesses;
    const businessId = count === 1 ? list[0]?.id : await this.selectBusiness(activity, asModal);
    if (typeof businessId !== 'string') return false;
    activity.replacePayloadMetaSiteId(PLACEHOLDER, businessId);
    return true;
  };

  /** Doesn't close the selection screen, because the link's target replaces it. */
  private async selectBusiness(activity: IncomingActivity, asModal: boolean): Promise<string | undefined> {
    const { moduleManager, navigator } = this.services;
    const screenId = moduleManager.platformSiteSelectScreenId();
    if (!screenId) {
      console.error(
        `Handling link that includes 'metaSiteId' ('${activity.link}'), but the platform module doesn't provide site select screen id (via platformSiteSelectScreenId API`,
      );
      return undefined;
    }
    return new Promise((resolve, reject) => {
      const props: SiteSelectProps = {
        onSelectSite: resolve,
        onDismiss: () => resolve(undefined),
        asModal,
        link: activity.rawLink || activity.link,
      };
      const shown = asModal
        ? navigator.showModal([{ id: screenId, props: { ...props } }])
        : navigator.setInitialRoot('platformSiteSelect', screenId, props);
      shown.catch(reject);
    });
  }
}
