import type { PushNotification } from '@vop/platform';
import type { ModuleRegistry } from '../../core/index.ts';
import { logNotificationStep } from '../push/logNotificationStep.ts';
import type { ScreenVisibilityListener } from '../ScreenVisibilityListener.ts';
import type { LinkMatch, LinkRequest } from '../types.ts';
import { LinkActivity, PushNotificationActivity, UnmatchedLinkActivity } from './Activity.ts';
import type { ActivityMatcher } from './ActivityMatcher.ts';
import type { ModeCreator } from './Mode.ts';

interface Services {
  activityMatcher: Pick<ActivityMatcher, 'getMatchingDefinition'>;
  modeCreator: Pick<ModeCreator, 'create'>;
  screenVisibilityListener: Pick<ScreenVisibilityListener, 'getVisibleScreen'>;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke'>;
}

export class ActivityCreator {
  constructor(private readonly services: Services) {}

  /** Nothing when the notification carries no payload or no module knows it. */
  createFromNotification(notification: PushNotification): PushNotificationActivity | undefined {
    const { payload } = notification;
    if (!payload) return undefined;
    logNotificationStep(notification, 'ActivityCreator: payload is defined');
    const linkMatch = this.services.activityMatcher.getMatchingDefinition(payload);
    if (!linkMatch.matchingDefinition) return undefined;
    logNotificationStep(notification, 'ActivityCreator: found matchingDefinition');
    const { moduleRegistry } = this.services;
    const activity = new PushNotificationActivity({ ...this.sourceOf(linkMatch), notification, moduleRegistry });
    logNotificationStep(notification, 'ActivityCreator: created PushNotificationActivity');
    return activity;
  }

  createFromLink(link: string | LinkRequest): LinkActivity | UnmatchedLinkActivity {
    const request = typeof link === 'object' ? link : { link };
    const linkMatch = this.services.activityMatcher.getMatchingDefinition(request);
    return linkMatch.matchingDefinition
      ? new LinkActivity({ ...this.sourceOf(linkMatch), rawLink: request.link })
      : new UnmatchedLinkActivity(request.link);
  }

  private sourceOf(linkMatch: LinkMatch) {
    return {
      linkMatch,
      mode: this.services.modeCreator.create(linkMatch),
      currentVisibleScreen: this.services.screenVisibilityListener.getVisibleScreen(),
    };
  }
}
