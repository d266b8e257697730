import {
  type AppearedEvent,
  type Command,
  type CommandParams,
  device,
  type Layout,
  NativeComponents,
  screens,
} from '@vop/platform';
import { type ModuleManager, onTearDown } from '../core/index.ts';
import type { State } from '../state/index.ts';
import { BI_EVENTS, MobileRecorder } from '../telemetry/index.ts';
import { screenPrefixToServiceType, serviceTypeToAppDefId } from './businessApps.ts';
import type { VisibleScreen } from './types.ts';

const isValidGuid = (id: unknown): id is string =>
  typeof id === 'string' && /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(id);

/** What screens tell of their business, by its id or by a function that gives it. */
interface BusinessProps {
  msid?: string;
  businessId?: string;
  businessIdGetter?(): string | undefined | Promise<string | undefined>;
}

interface Services {
  engineState: Pick<State, 'businesses'>;
  moduleManager: Pick<ModuleManager, 'getPackageNamesOfInitializedModules'>;
}

/** Follows the screens as they appear, and the modals that are open. */
export class ScreenVisibilityListener {
  private sentFirstEvent = false;
  private currentVisibleScreen?: VisibleScreen;
  private presentedModalsCount = 0;
  /** The modal that is not to be left without a warning. */
  private dismissComponentId?: string;

  constructor(private readonly services: Services) {}

  register() {
    for (const subscription of [screens.onAppeared(this.onAppeared), screens.onCommand(this.onCommand)]) {
      onTearDown(() => subscription.remove());
    }
  }

  getVisibleScreen() {
    return this.currentVisibleScreen;
  }

  shouldPresentModalDismissingWarning() {
    return this.presentedModalsCount > 0 && this.dismissComponentId !== undefined;
  }

  /** Of a stack, its first screen decides. */
  searchShouldShowDismissMessageInLayout({ data, children }: Layout): boolean {
    if (data.passProps?.dismissMessage) return true;
    return children[0] !== undefined && this.searchShouldShowDismissMessageInLayout(children[0]);
  }

  async sendScreenVisibleEvent(screenName: string, businessId?: string | Promise<string | undefined>) {
    if (!this.sentFirstEvent) {
      this.sentFirstEvent = true;
      this.logFirstScreenLoaded(screenName).catch(console.error);
    }
    console.debug('sendScreenVisibleEvent', screenName, businessId);
    // Without a wait for a plain id, the events of the first screen keep their order.
    const id =
      businessId instanceof Promise
        ? await businessId.catch((error: unknown) => console.error('Error thrown running businessIdGetter', error))
        : businessId;
    const event = {
      ...BI_EVENTS.SCREEN_VISIBLE,
      screenName,
      module: screenName.split('.')[0],
      msid: isValidGuid(id) ? id : undefined,
    };
    engine.bi.log(event);
    engine.bi.captureBreadcrumb(`Screen ${screenName} shown`, event, 'screen_shown_event');
  }

  async logFirstScreenLoaded(screenName: string) {
    const modules = this.services.moduleManager.getPackageNamesOfInitializedModules();
    engine.bi.log({
      ...BI_EVENTS.MODULES_LAZY_LOADING,
      initializedModulesCount: modules.length,
      initializedModules: modules.join(','),
    });
    const now = Date.now();
    const { getActivityStartTime, getAppStartTime } = NativeComponents.Utilities;
    const start = await (device.os === 'android' ? getActivityStartTime() : getAppStartTime());
    engine.bi.log({
      ...BI_EVENTS.ANDROID_APP_START_TIME,
      type: 'firstScreenLoaded',
      loadingTime: Math.trunc(now - start),
      screenName,
    });
  }

  /** Tells in which of the maker's business applications a manager is at work. */
  sendUserIntentEvent({ screenName, msid }: { screenName: string; msid?: string }) {
    const business = msid ? this.services.engineState.businesses.map[msid] : undefined;
    if (!business?.isManager) return;
    const missing = (what: string, where: string) =>
      console.log(`ScreenVisibilityListener: missing ${what} for ${where}`);
    const [module = '', part] = screenName.split('.');
    const serviceType = screenPrefixToServiceType[module] ?? screenPrefixToServiceType[`${module}.${part}`];
    if (!serviceType) return missing('serviceType', `screen: ${screenName}`);
    const appDefId = serviceTypeToAppDefId[serviceType];
    if (!appDefId) return missing('appDefId', `serviceType: ${serviceType}`);
    const instanceId = business.services.map[serviceType]?.instanceId;
    if (!instanceId) return missing('instanceId', `serviceType: ${serviceType}`);
    engine.bi.log({ ...BI_EVENTS.MANAGER_USER_INTENT, app_id: appDefId, instance_id: instanceId, msid });
  }

  private onAppeared = ({ type, componentId: id, componentName: name, passProps }: AppearedEvent) => {
    if (type !== 'Component') return;
    // The card lies over the screen that the user sees.
    if (name !== 'core.InAppNotification') {
      this.currentVisibleScreen = { id, name, passProps: passProps as VisibleScreen['passProps'] };
    }
    const { msid, businessId, businessIdGetter } = passProps as BusinessProps;
    const ownId = msid || businessId;
    this.sendScreenVisibleEvent(name, ownId || businessIdGetter?.()).catch(console.error);
    MobileRecorder.startScreen(name);
    this.sendUserIntentEvent({ screenName: name, msid: ownId });
  };

  private onCommand = (name: Command, { layout, componentId }: CommandParams) => {
    if (name === 'showModal') {
      this.presentedModalsCount++;
      if (layout && this.searchShouldShowDismissMessageInLayout(layout)) this.dismissComponentId = layout.id;
    } else if (name === 'dismissModal') {
      this.presentedModalsCount--;
      if (componentId === this.dismissComponentId) this.dismissComponentId = undefined;
    } else if (name === 'dismissAllModals') {
      this.presentedModalsCount = 0;
      this.dismissComponentId = undefined;
    }
  };
}
