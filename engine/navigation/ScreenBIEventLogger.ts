/*
 * Turns each appeared component into analytics events. `onAppeared` takes the business id from the
 * screen's props and starts two independent paths: one logs the screen itself, preceded by the
 * one-time events of the first screen, and the other logs a visit to a business application.
 * Neither is awaited, and their failures are only printed, so logging can't hold up navigation.
 * `register` has to be called for any of this to happen by itself.
 */
import { type AppearedEvent, device, NativeComponents, screens } from '@vop/platform';
import { isGuid } from '../base/guid.ts';
import { onTearDown } from '../base/tearDown.ts';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { State } from '../state/model/State.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';
import { MobileRecorder } from '../telemetry/analytics/MobileRecorder.ts';
import { screenPrefixToServiceType } from './screenServices.ts';

/** Props that tell which business a screen belongs to. */
interface BusinessProps {
  msid?: string;
  businessId?: string;
  businessIdGetter?(): string | undefined | Promise<string | undefined>;
}

interface Services {
  engineState: Pick<State, 'businesses'>;
  moduleManager: Pick<ModuleManager, 'getPackageNamesOfInitializedModules'>;
  bi: Pick<EngineBI, 'log' | 'captureBreadcrumb'>;
}

/** Logs every screen that appears, and the business application that it belongs to if the user is a manager. */
export class ScreenBIEventLogger {
  /**
   * Set before anything is awaited, so a second screen that appears meanwhile doesn't repeat the
   * first screen's events.
   */
  private sentFirstEvent = false;

  constructor(private readonly services: Services) {}

  register() {
    const subscription = screens.onAppeared(this.onAppeared);
    onTearDown(() => subscription.remove());
  }

  async sendScreenVisibleEvent(screenName: string, businessId?: string | Promise<string | undefined>) {
    if (!this.sentFirstEvent) {
      this.sentFirstEvent = true;
      // Not awaited: the modules are logged at once, then the screen, and the loading time follows
      // when the native start time is known.
      this.logFirstScreenLoaded(screenName).catch(console.error);
    }
    console.debug('sendScreenVisibleEvent', screenName, businessId);
    // Only awaits promises, so that the first screen's events keep their order.
    const id =
      businessId instanceof Promise
        ? await businessId.catch((error: unknown) => console.error('Error thrown running businessIdGetter', error))
        : businessId;
    // A value that isn't a GUID is left out, but the screen is still logged.
    engineEvents.screenShown(this.services.bi, screenName, isGuid(id) ? id : undefined);
  }

  async logFirstScreenLoaded(screenName: string) {
    const { bi, moduleManager } = this.services;
    engineEvents.modulesCreated(bi, moduleManager.getPackageNamesOfInitializedModules());
    // Taken before the native call, so that waiting for it doesn't count as loading time. With
    // 5000 here and a start at 3800, 1200 is logged.
    const now = Date.now();
    const { getActivityStartTime, getAppStartTime } = NativeComponents.Utilities;
    const start = await (device.os === 'android' ? getActivityStartTime() : getAppStartTime());
    engineEvents.startMeasured(bi, 'firstScreenLoaded', now - start, screenName);
  }

  async sendUserIntentEvent({ screenName, msid }: { screenName: string; msid?: string }) {
    const business = msid ? this.services.engineState.businesses.map[msid] : undefined;
    // Also ends here without a message if the id is missing or the business isn't in the state.
    if (!business?.isManager) return;
    const missing = (what: string, where: string) =>
      console.log(`ScreenVisibilityListener: missing ${what} for ${where}`);
    const [module = '', part] = screenName.split('.');
    // Tries the first part of the name, then the first two. For 'restaurants.menus.List' these are
    // 'restaurants' and 'restaurants.menus'.
    const serviceType = screenPrefixToServiceType[module] ?? screenPrefixToServiceType[`${module}.${part}`];
    if (!serviceType) return missing('serviceType', `screen: ${screenName}`);
    // Loaded on demand: apps without business applications, such as this one, don't need the table.
    const { serviceTypeToAppDefId } = await import('./businessApps.ts');
    const appDefId = serviceTypeToAppDefId[serviceType];
    if (!appDefId) return missing('appDefId', `serviceType: ${serviceType}`);
    const instanceId = business.services.map[serviceType]?.instanceId;
    if (!instanceId) return missing('instanceId', `serviceType: ${serviceType}`);
    engineEvents.applicationOpened(this.services.bi, appDefId, instanceId, msid);
  }

  private onAppeared = ({ type, componentName: name, passProps }: AppearedEvent) => {
    if (type !== 'Component') return;
    const { msid, businessId, businessIdGetter } = passProps as BusinessProps;
    // Uses `||`, so an empty `msid` falls back to `businessId`, and the getter runs only if both
    // are empty.
    const ownId = msid || businessId;
    this.sendScreenVisibleEvent(name, ownId || businessIdGetter?.()).catch(console.error);
    MobileRecorder.startScreen(name);
    // Gets only an id from the props, because a getter's result may arrive later.
    this.sendUserIntentEvent({ screenName: name, msid: ownId }).catch(console.error);
  };
}
