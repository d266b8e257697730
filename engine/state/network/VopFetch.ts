import type { AppKind } from '../../base/appKind.ts';
import { withoutGuids } from '../../base/guid.ts';
import { getHosts } from '../../base/hosts.ts';
import { maskAddress } from '../../base/mask.ts';
import { onTearDown } from '../../base/tearDown.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import { getMobileAppId } from '../../telemetry/analytics/mobileAppId.ts';
import type { State } from '../model/State.ts';
import type { SessionIDService } from '../storage/SessionIDService.ts';
import { initAssayOverrides } from './assayOverrides.ts';
import type { FetchOptions } from './fetchOptions.ts';
import type { NetworkConnectionListener } from './NetworkConnectionListener.ts';
import { OfflineQueue } from './OfflineQueue.ts';
import { SignedInstanceStore } from './SignedInstanceStore.ts';
import { belongsToDomains, hostNameOf, pathOf } from './serviceDomains.ts';
import { swizzleNativeNetworking } from './swizzleNativeNetworking.ts';

const REQUEST_TIMEOUT = 30_000;

/** With `pending`, the request is queued, and the real response will go to its offline handler. */
export type VopResponse = Response & { pending?: boolean; offlineRequestId?: string };

/** What the offline handler gets. */
export interface OfflineResult {
  url: string;
  params: FetchOptions;
  offlineRequestId: string;
  result: VopResponse;
}

/** The options of one attempt, completed. */
type AttemptParams = FetchOptions & Required<Pick<FetchOptions, 'retryCount' | 'delay'>>;

type RequestFunction = (url: string, options?: FetchOptions) => Promise<VopResponse>;

interface Options {
  bi: Pick<EngineBI, 'log'>;
  networkConnectionListener: Pick<NetworkConnectionListener, 'addBroadcastListener'>;
  invoke: EngineModuleRegistry['invoke'];
  hasMethod: EngineModuleRegistry['hasMethod'];
  sessionIDService: Pick<SessionIDService, 'sessionID'>;
  app: AppKind;
}

/** The one request function of the process: headers, retries, and a queue for when there is no connection. */
export class VopFetch {
  static readonly DefaultDelay = 500;
  static readonly DefaultRetryCount = 0;

  /** Requests to these produce no event. */
  static readonly BlackListedHosts = ['localhost'];

  static get BlackListedURLs() {
    return [getHosts().connectivityCheck];
  }

  private readonly offlineQueue = new OfflineQueue(({ offlineRequestId, url, originalParams }) =>
    this.attempt(url, { ...originalParams, offlineRequestId }, 0).then(
      () => true,
      () => false,
    ),
  );
  private defaultHeaders: Record<string, string> = {};
  private transport?: RequestFunction;

  constructor(private readonly options: Options) {
    options.networkConnectionListener.addBroadcastListener((isConnected) => {
      if (isConnected) this.sendQueuedRequests();
    });
  }

  /** Builds the request function and makes the whole process use it. */
  static async newVopFetchAndSwizzle({
    engineState,
    vopFetchCreatedCallback,
    ...options
  }: Pick<Options, 'bi' | 'networkConnectionListener' | 'invoke' | 'hasMethod' | 'sessionIDService' | 'app'> & {
    engineState: Pick<State, 'experiments'>;
    vopFetchCreatedCallback?: (vopFetch: VopFetch) => void;
  }): Promise<VopFetch> {
    const siStore = await SignedInstanceStore.newStore();
    const vopFetch = new VopFetch(options);
    vopFetchCreatedCallback?.(vopFetch);
    vopFetch.swizzleGlobalFetch();
    swizzleNativeNetworking({
      timeoutMilliseconds: REQUEST_TIMEOUT,
      experiments: engineState.experiments,
      siStore,
    });
    await initAssayOverrides(vopFetch);
    return vopFetch;
  }

  /** For every request; the caller's own headers win. */
  setDefaultHeaders(headers: Record<string, string>) {
    this.defaultHeaders = { ...headers };
  }

  setDefaultFetch(transport: RequestFunction) {
    this.transport = transport;
  }

  swizzleGlobalFetch() {
    const replaced = globalThis.fetch;
    this.setDefaultFetch(replaced as RequestFunction);
    // A request object, as outside libraries use it, brings its own headers, which ours would replace.
    globalThis.fetch = (input, options) =>
      input instanceof Request ? replaced(input, options) : this.fetch(String(input), options);
    onTearDown(() => {
      globalThis.fetch = replaced;
    });
  }

  fetch: RequestFunction = async (url, options = {}) => {
    const askedAt = Date.now();
    try {
      return await this.attempt(url, options, 0);
    } catch (error) {
      if (!options.enableOfflineSupport) throw error;
      const offlineRequestId = await this.offlineQueue.add(url, { ...options, headers: plainHeaders(options.headers) });
      // The connection can have come back meanwhile: then all that waited was sent, but for this request.
      if (this.offlineQueue.hasSentSince(askedAt)) this.sendQueuedRequests();
      return Object.assign(new Response(null, { status: 503 }), { pending: true, offlineRequestId });
    }
  };

  sendQueuedRequests = () => inBackground(this.offlineQueue.sendAll());

  onAppLaunched = async () => this.sendQueuedRequests();

  cancelOfflineRequest = ({ offlineRequestId }: { offlineRequestId?: string }) => {
    if (offlineRequestId) inBackground(this.offlineQueue.remove(offlineRequestId));
  };

  private async attempt(url: string, options: FetchOptions, retryIndex: number): Promise<VopResponse> {
    const params = this.requestParams(url, options);
    let response: VopResponse;
    try {
      response = await (this.transport ?? (globalThis.fetch as RequestFunction))(url, params);
    } catch (error) {
      if (params.enableOfflineSupport) throw error;
      if (params.retryCount > retryIndex) {
        await new Promise<void>((resolve) => setTimeout(resolve, params.delay));
        return this.attempt(url, options, retryIndex + 1);
      }
      this.logAttempts(url, params, { retryIndex, error });
      throw withMetadata(error, { url, requestParams: params, retryIndex });
    }
    this.handleResponse(url, params, response, retryIndex);
    return response;
  }

  private requestParams(url: string, options: FetchOptions): AttemptParams {
    const headers = new Headers(this.defaultHeaders);
    for (const [name, value] of Object.entries(plainHeaders(options.headers))) headers.set(name, value);
    if (belongsToDomains(url, [getHosts().mainDomain])) headers.set('commonConfig', this.commonConfig());
    return {
      retryCount: VopFetch.DefaultRetryCount,
      delay: VopFetch.DefaultDelay,
      ...options,
      headers,
      credentials: 'same-origin',
    };
  }

  private commonConfig() {
    const { app, sessionIDService } = this.options;
    const config = { BSI: sessionIDService.sessionID(), mobile_app_id: getMobileAppId(app) };
    return encodeURIComponent(JSON.stringify(config));
  }

  private handleResponse(url: string, params: AttemptParams, response: VopResponse, retryIndex: number) {
    const { enableOfflineSupport, offlineRequestId, offlineHandler } = params;
    const handledOffline = Boolean(enableOfflineSupport && offlineRequestId);
    if (offlineRequestId && handledOffline) {
      if (offlineHandler && this.options.hasMethod(offlineHandler)) {
        const result: OfflineResult = { url, params, offlineRequestId, result: response };
        inBackground((async () => this.options.invoke(offlineHandler, result))());
      }
    } else {
      response.pending = false;
    }
    this.logAttempts(url, params, { retryIndex, handledOffline });
    if (response.ok) inBackground(this.offlineQueue.sendAfterAnswer());
  }

  private logAttempts(
    url: string,
    { retryCount, delay }: AttemptParams,
    { error, handledOffline = false, retryIndex }: { error?: unknown; handledOffline?: boolean; retryIndex: number },
  ) {
    const address = maskAddress(url);
    try {
      if (VopFetch.BlackListedHosts.includes(hostNameOf(url) ?? '') || VopFetch.BlackListedURLs.includes(url)) return;
      // The event itself would be the next request.
      if (url.startsWith(`${getHosts().analytics}/`)) return;
      engineEvents.requestAttempted(this.options.bi, {
        countRetry: retryCount,
        retryIndex,
        delay,
        path: withoutGuids(pathOf(address)),
        url: address,
        errorMessage: error === undefined ? null : error instanceof Error ? error.message : String(error),
        isSuccess: error === undefined,
        handledOffline,
      });
    } catch {
      console.warn(`Sending Retry Fetch BI event failed for url: ${address}`);
    }
  }
}

function inBackground(work: Promise<unknown>) {
  work.catch((error) => console.error('A queued request:', error));
}

/** As a plain record, headers can be compared and stored. */
function plainHeaders(headers: RequestInit['headers']): Record<string, string> {
  if (headers instanceof Headers) return Object.fromEntries(headers);
  return Array.isArray(headers) ? Object.fromEntries(headers) : { ...(headers as Record<string, string>) };
}

/** Hidden from whoever prints or copies the error, since requests carry passwords and tokens. */
function withMetadata(error: unknown, metadata: object) {
  if (error instanceof Error) Object.defineProperty(error, 'metadata', { value: metadata, configurable: true });
  return error;
}
