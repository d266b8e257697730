/*
 * Sends requests through a wrapper around the earlier global fetch. A call goes from fetch to
 * attempt, which builds the final parameters, calls the transport, and then hands the response to
 * handleResponse or retries after a network failure. A failed request with offline support goes to
 * the queue instead, and its caller gets a placeholder response with status 503. The queue later
 * calls attempt again with the request's id, and that response goes to an engine method, not to
 * the caller. Tear-down puts the earlier global function back.
 */
import type { AppKind } from '../../base/appKind.ts';
import { withoutGuids } from '../../base/guid.ts';
import { getHosts } from '../../base/hosts.ts';
import { maskUrl } from '../../base/mask.ts';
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

/** `pending` means that the request is queued. Its offline handler will get the real response. */
export type VopResponse = Response & { pending?: boolean; offlineRequestId?: string };

/** Passed to the offline handler. */
export interface OfflineResult {
  url: string;
  params: FetchOptions;
  offlineRequestId: string;
  result: VopResponse;
}

/** Options with defaults applied. */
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

/** Replaces the global `fetch`. Adds default headers, retries, and a queue for offline requests. */
export class VopFetch {
  static readonly DefaultDelay = 500;
  static readonly DefaultRetryCount = 0;

  /** Requests to these hosts aren't logged. */
  static readonly BlackListedHosts = ['localhost'];

  static get BlackListedURLs() {
    return [getHosts().connectivityCheck];
  }

  /**
   * Reports to the queue whether a response arrived, not whether its status was good: a 500 counts
   * as sent, and only a rejected attempt as unsent. The id marks the response for the offline
   * handler.
   */
  private readonly offlineQueue = new OfflineQueue(({ offlineRequestId, url, originalParams }) =>
    this.attempt(url, { ...originalParams, offlineRequestId }, 0).then(
      () => true,
      () => false,
    ),
  );
  private defaultHeaders: Record<string, string> = {};
  private transport?: RequestFunction;

  constructor(private readonly options: Options) {}

  /** Creates the request function and installs it globally. */
  static async newVopFetchAndSwizzle({
    engineState,
    vopFetchCreatedCallback,
    ...options
  }: Pick<Options, 'bi' | 'networkConnectionListener' | 'invoke' | 'hasMethod' | 'sessionIDService' | 'app'> & {
    engineState: Pick<State, 'experiments'>;
    vopFetchCreatedCallback?: (vopFetch: VopFetch) => void;
  }): Promise<VopFetch> {
    // Must finish before the networking is replaced, so that the first requests already find the
    // stored instances.
    const siStore = await SignedInstanceStore.newStore();
    const vopFetch = new VopFetch(options);
    vopFetchCreatedCallback?.(vopFetch);
    vopFetch.register();
    swizzleNativeNetworking({
      timeoutMilliseconds: REQUEST_TIMEOUT,
      experiments: engineState.experiments,
      siStore,
    });
    await initAssayOverrides(vopFetch);
    return vopFetch;
  }

  /** Adds headers to every request. The caller's own headers override them. */
  setDefaultHeaders(headers: Record<string, string>) {
    this.defaultHeaders = { ...headers };
  }

  setDefaultFetch(transport: RequestFunction) {
    this.transport = transport;
  }

  swizzleGlobalFetch() {
    // The earlier function becomes the transport. Calling the global fetch from attempt() after
    // the replacement would lead back here without end.
    const replaced = globalThis.fetch;
    this.setDefaultFetch(replaced as RequestFunction);
    // Third-party libraries pass `Request` objects with their own headers. Don't replace those.
    globalThis.fetch = (input, options) =>
      input instanceof Request ? replaced(input, options) : this.fetch(String(input), options);
    onTearDown(() => {
      globalThis.fetch = replaced;
    });
  }

  fetch: RequestFunction = async (url, options = {}) => {
    // Taken before the attempt, so that a sending of the queue during the attempt counts as well.
    const startedAt = Date.now();
    try {
      return await this.attempt(url, options, 0);
    } catch (error) {
      if (!options.enableOfflineSupport || options.signal?.aborted) throw error;
      // A signal can't be stored, and a Headers object would become an empty object in JSON.
      const storable = { ...options, signal: undefined, headers: plainHeaders(options.headers) };
      const offlineRequestId = await this.offlineQueue.add(url, storable);
      // If the connection came back while this request was being queued, the queue was sent without it.
      if (this.offlineQueue.hasSentSince(startedAt)) this.sendQueuedRequests();
      // The status makes ok false, so a caller that checks only this doesn't take the request for
      // done.
      return Object.assign(new Response(null, { status: 503 }), { pending: true, offlineRequestId });
    }
  };

  sendQueuedRequests = () => inBackground(this.offlineQueue.sendAll());

  onAppLaunched = async () => this.sendQueuedRequests();

  cancelOfflineRequest = ({ offlineRequestId }: { offlineRequestId?: string }) => {
    if (offlineRequestId) inBackground(this.offlineQueue.remove(offlineRequestId));
  };

  private register() {
    this.options.networkConnectionListener.addBroadcastListener((isConnected) => {
      if (isConnected) this.sendQueuedRequests();
    });
    this.swizzleGlobalFetch();
  }

  private async attempt(url: string, options: FetchOptions, retryIndex: number): Promise<VopResponse> {
    const params = this.requestParams(url, options);
    let response: VopResponse;
    try {
      response = await (this.transport ?? (globalThis.fetch as RequestFunction))(url, params);
    } catch (error) {
      // Left to fetch() or the queue, without retries or a log entry. With enableOfflineSupport,
      // even a retryCount of 3 gives one attempt at a time.
      if (params.enableOfflineSupport) throw error;
      // With a retryCount of 1, attempt 0 waits and starts attempt 1; there 1 > 1 is false, so the
      // failure is logged once and thrown.
      if (params.retryCount > retryIndex && !params.signal?.aborted) {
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
    // Later values win: defaults, then the caller's headers, then commonConfig for the main
    // domain. Names match in any case.
    const headers = new Headers(this.defaultHeaders);
    for (const [name, value] of Object.entries(plainHeaders(options.headers))) headers.set(name, value);
    if (belongsToDomains(url, [getHosts().mainDomain])) headers.set('commonConfig', this.commonConfig());
    // A caller can change the retry settings, but not the credentials, which come after the
    // options.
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
    // True for a request from the queue, which adds the id. Its response goes to the handler,
    // because the caller has already been given the pending reply.
    const handledOffline = Boolean(enableOfflineSupport && offlineRequestId);
    if (offlineRequestId && handledOffline) {
      if (offlineHandler && this.options.hasMethod(offlineHandler)) {
        const result: OfflineResult = { url, params, offlineRequestId, result: response };
        // The async wrapper turns an error thrown by invoke into a logged rejection, so the log
        // entry and the queue's turn below still follow.
        inBackground((async () => this.options.invoke(offlineHandler, result))());
      }
    } else {
      response.pending = false;
    }
    this.logAttempts(url, params, { retryIndex, handledOffline });
    // Only a 2xx status prompts the queue; a 500 is returned to the caller without this.
    if (response.ok) inBackground(this.offlineQueue.sendAfterSuccess());
  }

  private logAttempts(
    url: string,
    { retryCount, delay }: AttemptParams,
    { error, handledOffline = false, retryIndex }: { error?: unknown; handledOffline?: boolean; retryIndex: number },
  ) {
    const maskedUrl = maskUrl(url);
    // An error thrown from here on ends in a warning and doesn't change the request's outcome.
    try {
      if (VopFetch.BlackListedHosts.includes(hostNameOf(url) ?? '') || VopFetch.BlackListedURLs.includes(url)) return;
      // Logging requests to the analytics server would cause an endless loop.
      if (url.startsWith(`${getHosts().analytics}/`)) return;
      // isSuccess says that a response arrived, so an HTTP error gives true and a null
      // errorMessage.
      engineEvents.requestAttempted(this.options.bi, {
        countRetry: retryCount,
        retryIndex,
        delay,
        path: withoutGuids(pathOf(maskedUrl)),
        url: maskedUrl,
        errorMessage: error === undefined ? null : error instanceof Error ? error.message : String(error),
        isSuccess: error === undefined,
        handledOffline,
      });
    } catch {
      console.warn(`Sending Retry Fetch BI event failed for url: ${maskedUrl}`);
    }
  }
}

/**
 * For work that no caller awaits; without the catch, a failure would be an unhandled rejection.
 */
function inBackground(work: Promise<unknown>) {
  work.catch((error) => console.error('A queued request failed:', error));
}

/** Converts headers to a plain record, which can be compared and stored. */
function plainHeaders(headers: RequestInit['headers']): Record<string, string> {
  // Iterating over Headers gives lowercase names; pairs and records keep their spelling. Missing
  // headers give an empty record.
  if (headers instanceof Headers) return Object.fromEntries(headers);
  return Array.isArray(headers) ? Object.fromEntries(headers) : { ...(headers as Record<string, string>) };
}

/** Not enumerable, so that passwords and tokens don't show up when the error is printed or copied. */
function withMetadata(error: unknown, metadata: object) {
  // Values that aren't errors are returned unchanged, without metadata.
  if (error instanceof Error) Object.defineProperty(error, 'metadata', { value: metadata, configurable: true });
  return error;
}
