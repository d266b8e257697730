/*
 * Builds the activity for a link or notification by combining the matched definition, the mode and
 * the screen visible at that moment. Both entry points ask the matcher first and share one helper
 * for the common constructor arguments. They differ when nothing matches: a notification gives
 * undefined, while a link gives an object that still remembers the raw link.
 */
import type { PushNotification } from '@vop/platform';
import type { LinkRequest } from '../../modules/links.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { State } from '../../state/model/State.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { ScreenVisibilityListener } from '../ScreenVisibilityListener.ts';
import { LinkActivity, PushNotificationActivity, UnmatchedLinkActivity } from './Activity.ts';
import type { ActivityMatcher, LinkMatch } from './ActivityMatcher.ts';
import type { ModeCreator } from './Mode.ts';

interface Services {
  engineState: Pick<State, 'user' | 'businesses'>;
  bi: Pick<EngineBI, 'log'>;
  activityMatcher: Pick<ActivityMatcher, 'getMatchingDefinition'>;
  modeCreator: Pick<ModeCreator, 'create'>;
  screenVisibilityListener: Pick<ScreenVisibilityListener, 'getVisibleScreen'>;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke'>;
}

export class ActivityCreator {
  constructor(private readonly services: Services) {}

  /** Returns undefined if the notification has no payload or no module handles it. */
  createFromNotification(notification: PushNotification): PushNotificationActivity | undefined {
    const { payload } = notification;
    if (!payload) return undefined;
    const { activityMatcher, bi, moduleRegistry } = this.services;
    // Each step is logged as soon as it is reached, so the last one logged tells how far a
    // notification got.
    engineEvents.notificationStep(bi, notification, 'ActivityCreator: payload is defined');
    const linkMatch = activityMatcher.getMatchingDefinition(payload);
    if (!linkMatch.matchingDefinition) return undefined;
    engineEvents.notificationStep(bi, notification, 'ActivityCreator: found matchingDefinition');
    const activity = new PushNotificationActivity({ ...this.sourceOf(linkMatch), notification, moduleRegistry });
    engineEvents.notificationStep(bi, notification, 'ActivityCreator: created PushNotificationActivity');
    return activity;
  }

  createFromLink(link: string | LinkRequest): LinkActivity | UnmatchedLinkActivity {
    // Fields beside the link in a request end up in the payload of a matched activity. An
    // unmatched one keeps only the link.
    const request = typeof link === 'object' ? link : { link };
    const linkMatch = this.services.activityMatcher.getMatchingDefinition(request);
    return linkMatch.matchingDefinition
      ? new LinkActivity({ ...this.sourceOf(linkMatch), rawLink: request.link })
      : new UnmatchedLinkActivity(request.link);
  }

  private sourceOf(linkMatch: LinkMatch) {
    // The mode's tab and the visible screen are fixed here, once per activity. The engine state is
    // passed as a live object, so the activity notices a later sign-in.
    return {
      engineState: this.services.engineState,
      linkMatch,
      mode: this.services.modeCreator.create(linkMatch),
      currentVisibleScreen: this.services.screenVisibilityListener.getVisibleScreen(),
    };
  }
}
