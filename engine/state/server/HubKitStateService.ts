/*
 * Gets app-state documents and business records through the server calls and reports on the way.
 * Documents, single businesses and provisioning pass through `withEvents`, which logs to `bi`;
 * `timed` reports the user's places and the signed-instance calls to `loadmon`, so only the places
 * get both. Full documents leave through `withDeviceFacts`, which puts this device's facts,
 * collected in the constructor, over the server's `appInfo`. The signed-out document is the one
 * result kept between calls.
 */
import { randomId } from '@vop/platform';
import { omit } from 'es-toolkit';
import type { AppConfig } from '../../base/appConfig.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { LoadmonLogger } from '../../telemetry/loadmon/LoadmonLogger.ts';
import type { AppInfo, BusinessRecord, HubKitState } from '../document/HubKitState.ts';
import { presentPlace } from '../document/presentation.ts';
import type { ServerCalls } from './serverCalls.ts';
import type { VisitorModeUtils } from './VisitorModeUtils.ts';

const MAX_BUSINESSES = 50;

interface Options {
  bi: Pick<EngineBI, 'log'>;
  server: Pick<
    ServerCalls,
    | 'getAppInfo'
    | 'getVisitor'
    | 'getUserPlaces'
    | 'getBusiness'
    | 'serviceProvision'
    | 'getSignedInstances'
    | 'getSignedInstance'
  >;
  appConfig: AppConfig;
  installationId: string;
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;
  visitorModeUtils: Pick<VisitorModeUtils, 'shouldUseVisitorEndpoint'>;
}

/** Fetches the app-state document and its parts, with analytics, timing and information about this device. */
export class HubKitStateService {
  private readonly deviceFacts: AppInfo;
  /** Fetched only once, because it is the same for all users. */
  private cachedAppInfoResult?: HubKitState;

  constructor(private readonly options: Options) {
    const { deviceInfo, isInternal, isDev, isSimulator } = options.appConfig;
    this.deviceFacts = {
      appInstallationId: options.installationId,
      appVersion: deviceInfo.appVersion,
      bundleVersion: deviceInfo.binaryVersion,
      osVersion: deviceInfo.osVersion,
      os: deviceInfo.os,
      isInternal,
      isDev,
      isSimulator,
    };
  }

  /** The state while the user is signed out. */
  getAppInfo = async (): Promise<HubKitState> => {
    // `userInfo` is removed before caching, so the kept document has none. A failed fetch throws
    // before the assignment, so nothing is cached and the next call tries again.
    this.cachedAppInfoResult ??= omit(this.withDeviceFacts(await this.fetchAppInfo()), ['userInfo']);
    return this.cachedAppInfoResult;
  };

  getUserPlaces = async (sitesLimit = MAX_BUSINESSES): Promise<HubKitState> => {
    const fetch = async () => {
      const reply = await this.timed('fetch-hub-kit-state-businesses-v2', () =>
        this.options.server.getUserPlaces(sitesLimit),
      );
      const state = this.withDeviceFacts(reply);
      // `forEach` drops the return value, so this relies on `presentPlace` changing each record in
      // place. It runs after `timed` has finished, so the measured time covers the server call
      // only, but an error here is still logged as a failed request.
      state.businesses?.businesses?.forEach(presentPlace);
      return state;
    };
    // Failures are logged under `user-businesses`, without the version, while the start and the
    // end use `user-businesses v2`.
    return this.withEvents({ endpoint: 'user-businesses v2', sitesLimit }, fetch, {
      endpoint: 'user-businesses',
      sitesLimit,
    });
  };

  /** Returns the server's record. Pass it through `presentPlace`. */
  fetchBusiness = (businessId: string): Promise<BusinessRecord> =>
    this.withEvents({ endpoint: `user-businesses/${businessId}` }, () => this.options.server.getBusiness(businessId));

  serviceProvision = async (businessId?: string, services?: string[], authorization?: string) => {
    // Checked before `withEvents`, so a missing argument rejects without any event. An empty
    // `services` array passes.
    if (!businessId) throw new Error('Business id is missing');
    if (!services) throw new Error('services array is missing');
    return this.withEvents({ endpoint: 'service-provision', businessId, services }, () =>
      this.options.server.serviceProvision(businessId, services, authorization),
    );
  };

  getSignedInstances = (businessId: string) =>
    this.timed('fetch-getSignedInstances', () => this.options.server.getSignedInstances(businessId));

  getSignedInstance = (businessId: string) =>
    this.timed('fetch-getSignedInstance', () => this.options.server.getSignedInstance(businessId));

  private withDeviceFacts(reply: HubKitState): HubKitState {
    // The order matters: the reply overrides the empty `featureConfig`, which is there for replies
    // without one, and the device's facts override fields of the same name in the reply's
    // `appInfo`.
    return { featureConfig: {}, ...reply, appInfo: { ...reply.appInfo, ...this.deviceFacts } };
  }

  /** Logs the start and the end of a request with the same id. */
  private async withEvents<T>(fields: object, fetch: () => Promise<T>, failureFields = fields): Promise<T> {
    const { bi } = this.options;
    const requestId = randomId();
    engineEvents.stateRequested(bi, { ...fields, requestId });
    try {
      const reply = await fetch();
      engineEvents.stateReceived(bi, { ...fields, requestId });
      return reply;
    } catch (error) {
      engineEvents.stateRequestFailed(bi, { ...failureFields, errorType: String(error), requestId });
      throw error;
    }
  }

  private async fetchAppInfo(): Promise<HubKitState> {
    const { installationId, visitorModeUtils } = this.options;
    const appInfo = await this.withEvents({ endpoint: 'app' }, () => this.options.server.getAppInfo(installationId));
    // Without `featureConfig` in the reply the argument is undefined, so the check falls back to
    // the experiments in the engine's state. If it says yes, the first reply has served only for
    // this decision, and the visitor document is returned in its place, under a request id of its
    // own.
    if (!visitorModeUtils.shouldUseVisitorEndpoint(appInfo.featureConfig)) return appInfo;
    return this.withEvents({ endpoint: 'visitor' }, () => this.options.server.getVisitor(installationId));
  }

  /** Doesn't report the end of the interaction if the request fails. */
  private async timed<T>(name: string, fetch: () => Promise<T>): Promise<T> {
    this.options.loadmon.interactionStarted(name);
    const reply = await fetch();
    this.options.loadmon.interactionEnded(name);
    return reply;
  }
}
