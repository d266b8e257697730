import { randomId } from '@vop/platform';
import { cloneDeep, merge } from 'es-toolkit';
import type { AppConfig } from '../../core/index.ts';
import { BI_EVENTS, type LoadmonLogger } from '../../telemetry/index.ts';
import type { BusinessRecord, HubKitState } from '../document/HubKitState.ts';
import { presentPlace } from '../document/presentation.ts';
import * as server from './serverCalls.ts';
import type { VisitorModeUtils } from './VisitorModeUtils.ts';

const MAX_BUSINESSES = 50;

interface Options {
  appConfig: AppConfig;
  installationId: string;
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;
  visitorModeUtils: Pick<VisitorModeUtils, 'shouldUseVisitorEndpoint'>;
}

/** Logs the start and the end of a fetch with one request id. */
async function withEvents<T>(fields: object, fetch: () => Promise<T>, failureFields = fields): Promise<T> {
  const requestId = randomId();
  engine.bi.log({ ...BI_EVENTS.FETCHING_HUB_KIT_STATE, ...fields, requestId });
  try {
    const reply = await fetch();
    engine.bi.log({ ...BI_EVENTS.FETCHING_HUB_KIT_STATE_SUCCESS, ...fields, requestId });
    return reply;
  } catch (error) {
    engine.bi.log({
      ...BI_EVENTS.FETCHING_HUB_KIT_STATE_FAILED,
      ...failureFields,
      errorType: String(error),
      requestId,
    });
    throw error;
  }
}

/** The one client of the app-state servers. */
export class HubKitStateService {
  /** What every document says of this device, whatever the server sent. */
  private readonly appInfo: Pick<HubKitState, 'appInfo'>;
  /** Fetched once, whoever is signed in. */
  private cachedAppInfoResult?: HubKitState;

  constructor(private readonly options: Options) {
    const { deviceInfo, isInternal, isDev, isSimulator } = options.appConfig;
    this.appInfo = {
      appInfo: {
        appInstallationId: options.installationId,
        appVersion: deviceInfo.appVersion,
        bundleVersion: deviceInfo.binaryVersion,
        osVersion: deviceInfo.osVersion,
        os: deviceInfo.os,
        isInternal,
        isDev,
        isSimulator,
      },
    };
  }

  static async newHubKitStateService(options: Options) {
    return new HubKitStateService(options);
  }

  /** A copy, like every document that the service gives. */
  getLocalAppInfo = (): HubKitState => cloneDeep(this.appInfo);

  getAppInfo = async (): Promise<HubKitState> => {
    this.cachedAppInfoResult ??= merge(await this.fetchAppInfo(), this.appInfo);
    return cloneDeep(this.cachedAppInfoResult);
  };

  getUserPlaces = async (sitesLimit = MAX_BUSINESSES): Promise<HubKitState> => {
    const fetch = async () => {
      const reply = await this.timed('fetch-hub-kit-state-businesses-v2', () => server.getUserPlaces(sitesLimit));
      const state = merge(reply, this.appInfo);
      state.businesses?.businesses?.forEach(presentPlace);
      return state;
    };
    return withEvents({ endpoint: 'user-businesses v2', sitesLimit }, fetch, {
      endpoint: 'user-businesses',
      sitesLimit,
    });
  };

  /** The record as the server has it: the caller presents it. */
  fetchBusiness = (businessId: string): Promise<BusinessRecord> =>
    withEvents({ endpoint: `user-businesses/${businessId}` }, () => server.getBusiness(businessId));

  serviceProvision = async (businessId?: string, services?: string[], authorization?: string) => {
    if (!businessId) throw new Error('Business id is missing');
    if (!services) throw new Error('services array is missing');
    return withEvents({ endpoint: 'service-provision', businessId, services }, () =>
      server.serviceProvision(businessId, services, authorization),
    );
  };

  getSignedInstances = (businessId: string) =>
    this.timed('fetch-getSignedInstances', () => server.getSignedInstances(businessId));

  getSignedInstance = (businessId: string) =>
    this.timed('fetch-getSignedInstance', () => server.getSignedInstance(businessId));

  updateBusiness = server.updateBusiness;
  updateUserPreferences = server.updateUserPreferences;
  deleteBusiness = server.deleteBusiness;
  selectBusiness = server.selectBusiness;
  injectUserCookie = server.injectUserCookie;
  updateBusinessStatus = server.updateBusinessStatus;
  getRecentBusinessAccess = () => server.getRecentBusinessAccess();

  private async fetchAppInfo(): Promise<HubKitState> {
    const { installationId, visitorModeUtils } = this.options;
    const appInfo = await withEvents({ endpoint: 'app' }, () => server.getAppInfo(installationId));
    if (!visitorModeUtils.shouldUseVisitorEndpoint(appInfo.featureConfig)) return appInfo;
    return withEvents({ endpoint: 'visitor' }, () => server.getVisitor(installationId));
  }

  /** A fetch that fails stays an open interaction. */
  private async timed<T>(name: string, fetch: () => Promise<T>): Promise<T> {
    this.options.loadmon.interactionStarted(name);
    const reply = await fetch();
    this.options.loadmon.interactionEnded(name);
    return reply;
  }
}
