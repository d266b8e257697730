/*
 * Turns a matched link or notification into the answers that navigation needs: which screens to
 * open, in which tab, and whether signed-out users may see them. The payload carries the business,
 * the definition supplies the link's own screens, and the optional mode adds the tab, the screens
 * below and the flags. Screens and validity are computed on each read, so a sign-in between two
 * reads can change them. A link without a match gets an object of the same shape with fixed
 * answers.
 */
import type { PushNotification } from '@vop/platform';
import type { ActivityPayload, DeepLinkDefinition, IncomingActivity, VisibleScreen } from '../../modules/links.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { State } from '../../state/model/State.ts';
import { LINK_ERROR_SCREEN } from '../screenIds.ts';
import type { LinkMatch } from './ActivityMatcher.ts';
import type { Mode } from './Mode.ts';

function replaceMetaSiteId(payload: ActivityPayload, from: string, to: string) {
  // Changes the payload in place, so later reads of the business and the screens see the new id. A
  // payload with a different id, or none, stays as it is.
  if (payload.metaSiteId === from) payload.metaSiteId = to;
}

interface ActivitySource {
  engineState: Pick<State, 'user' | 'businesses'>;
  linkMatch: LinkMatch;
  mode?: Mode;
  currentVisibleScreen?: VisibleScreen;
}

/** Describes what to show for a link or notification. Its getters always read the current engine state. */
export class Activity implements IncomingActivity {
  readonly payload: ActivityPayload;
  private readonly engineState: ActivitySource['engineState'];
  private readonly definition: DeepLinkDefinition;
  private readonly mode?: Mode;
  private readonly currentVisibleScreen?: VisibleScreen;

  constructor({ engineState, linkMatch, mode, currentVisibleScreen }: ActivitySource) {
    this.engineState = engineState;
    this.payload = linkMatch.payload;
    // The empty fallback lets the getters read the definition without a check.
    this.definition = linkMatch.matchingDefinition ?? {};
    this.mode = mode;
    this.currentVisibleScreen = currentVisibleScreen;
  }

  get isValidMetaSiteId() {
    const { metaSiteId } = this.payload;
    const { user, businesses } = this.engineState;
    // The business list only counts for signed-in users with an activity that names a business.
    // With ids ['b2'], 'b1' is invalid after the sign-in but valid before it.
    return !metaSiteId || !user.isLoggedIn || businesses.ids.includes(metaSiteId);
  }

  get screens() {
    // The mode's screens come first, so the link's own screens lie on top. An invalid business
    // replaces both with the error screen.
    const screens = this.isValidMetaSiteId
      ? [...(this.mode?.screens ?? []), ...(this.mode?.blockLinkScreens ? [] : this.definitionScreens)]
      : [{ id: LINK_ERROR_SCREEN }];
    // Copies each screen, because the objects belong to the modules. The added props come last and
    // override props of the same name.
    return screens.map((screen) => ({
      ...screen,
      props: { ...screen.props, businessId: this.metaSiteId, notification: { ...this.payload } },
    }));
  }

  private get definitionScreens() {
    const { screenId } = this.definition;
    // If there is a screenId, the screens function isn't called.
    return screenId ? [{ id: screenId }] : (this.definition.screens?.(this.payload) ?? []);
  }

  get metaSiteId() {
    return this.payload.metaSiteId;
  }

  get tab() {
    return this.mode?.tab;
  }

  get shouldPopToRoot() {
    return this.mode?.shouldPopToRoot ?? false;
  }

  get allowLoggedOut() {
    return this.mode?.allowLoggedOut ?? false;
  }

  get shouldHandleNotification() {
    const { payload, currentVisibleScreen } = this;
    // Without a callback the answer is yes. The callback gets the screen that was visible when the
    // activity was created.
    return this.definition.shouldHandleNotification?.({ payload }, currentVisibleScreen) ?? true;
  }

  get linkPattern() {
    return this.definition.linkPattern;
  }

  get link() {
    return this.payload.link || this.payload.deeplink;
  }

  replacePayloadMetaSiteId(from: string, to: string) {
    replaceMetaSiteId(this.payload, from, to);
  }
}

interface PushNotificationSource extends ActivitySource {
  notification: PushNotification;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke'>;
}

export class PushNotificationActivity extends Activity {
  readonly notification: PushNotification;
  private readonly moduleRegistry: PushNotificationSource['moduleRegistry'];

  constructor({ notification, moduleRegistry, ...source }: PushNotificationSource) {
    super(source);
    this.notification = notification;
    this.moduleRegistry = moduleRegistry;
  }

  get title() {
    return this.payload.contentTitle || this.notification.title;
  }

  get body() {
    return this.payload.contentText || this.notification.body;
  }

  markAsRead() {
    const method = 'notifications.markNotificationsAsRead';
    if (!this.moduleRegistry.hasMethod(method)) return;
    const { related_ids, notificationId } = this.payload;
    // Related ids replace the notification's own id. An empty list falls back to it, so [] with
    // 'n1' marks ['n1'].
    this.moduleRegistry.invoke(method, related_ids?.length ? related_ids : [notificationId]);
  }
}

export class LinkActivity extends Activity {
  /** The link exactly as it arrived. */
  readonly rawLink: string;

  constructor({ rawLink, ...source }: ActivitySource & { rawLink: string }) {
    super(source);
    this.rawLink = rawLink;
  }
}

/** A link that no module handles. It shows nothing. */
export class UnmatchedLinkActivity implements IncomingActivity {
  readonly allowLoggedOut = false;
  /**
   * There is no business to look up, so the launcher doesn't ask the server first.
   */
  readonly isValidMetaSiteId = true;
  readonly link = '';
  readonly linkPattern = undefined;
  readonly metaSiteId = undefined;
  readonly payload: ActivityPayload = {};
  readonly screens = [];
  readonly shouldHandleNotification = true;
  readonly shouldPopToRoot = false;
  readonly tab = undefined;

  constructor(readonly rawLink: string) {}

  replacePayloadMetaSiteId(from: string, to: string) {
    replaceMetaSiteId(this.payload, from, to);
  }
}

/** Stores an activity that arrived while the user was signed out, until the sign-in. */
export class PendingActivity {
  /**
   * There is room for one activity, so a later one replaces it.
   */
  pendingLoggedOutActivity?: IncomingActivity;
}
