/*
 * Sends the requests to the app-state servers and turns the responses into values or errors.
 * Requests take one of two paths: `call` adds device information and the locale to the URL, maps
 * failed statuses to error classes and hands the response to a reader, while
 * `callWithoutDeviceInfo` sends the URL as given and leaves the body to its caller. The functions
 * that `createServerCalls` returns choose the endpoint, the path and the reader, and keep no state
 * between calls.
 */
import { createI18n } from '@vop/localization';
import { device, encodeFields } from '@vop/platform';
import type { AppKind } from '../../base/appKind.ts';
import { pathSegment, type Query, withQuery } from '../../base/url.ts';
import { isLoggedIn } from '../document/documentReaders.ts';
import type { BusinessRecord, PreferencesRecord, ServiceRecord } from '../document/HubKitState.ts';
import { readBusiness, readDocument } from '../document/readDocument.ts';
import type { FetchOptions } from '../network/fetchOptions.ts';
import type { VopFetch } from '../network/VopFetch.ts';
import { getEndpoints } from './endpoints.ts';
import { httpStatusError, InvalidBusinessIdError, ResponseParsingError, UnauthorizedError } from './errors.ts';

/** A token that lets the user act for a business. */
export interface SignedInstance {
  signedInstance?: string;
  anonymous?: boolean;
  /** A date string. */
  validUntil?: string;
}

/** Tokens for a business's services, by service type. */
export interface SignedInstances {
  signedInstances?: Record<string, string>;
  validUntil?: string;
}

export interface RecentAccess {
  metaSiteId: string;
  accessedOn: number;
  /** 0 or undefined if not pinned. */
  pinnedOn?: number;
  isHidden: boolean;
}

/** Maps business ids to the new value. */
export type BusinessFlags = Record<string, boolean>;

interface Call {
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  query?: Query;
  body?: unknown;
  /** A signed instance. */
  authorization?: string;
}

const { getLocale } = createI18n();

/**
 * The fixed fields come after the caller's query, so they win over fields of the same name.
 * `device.version` and `device.model` are each sent under two names.
 */
export const buildUrl = (endpoint: string, query: Query = {}) =>
  withQuery(endpoint, {
    ...query,
    os: device.os,
    appVersion: device.version,
    deviceType: device.model,
    'binary-version': device.version,
    'device-type': device.model,
    locale: getLocale(),
  });

/**
 * `isRefusal` recognizes the errors for 401, 403 and 404, while a 500, for example, becomes a
 * plain error. Only the status is looked at, so a 404 from an endpoint without a business id gives
 * `InvalidBusinessIdError` too.
 */
function errorForStatus(url: string, status: number) {
  if (status === 401) return new UnauthorizedError(url);
  if (status === 403 || status === 404) return new InvalidBusinessIdError(url);
  return httpStatusError(url, status);
}

async function readJson(response: Response, url: string) {
  try {
    // Without `await` the promise would leave the `try` block before it rejects, and the `catch`
    // would miss a parse error.
    return await response.json();
  } catch (error) {
    throw new ResponseParsingError(url, error);
  }
}

/** Extracts the usable part of a response. Throws if there is none. */
const readAs =
  <Reply>(read: (value: unknown) => Reply | undefined) =>
  async (response: Response, url: string): Promise<Reply> => {
    const reply = read(await readJson(response, url));
    if (!reply) throw new ResponseParsingError(url, 'unexpected content');
    return reply;
  };

const readState = readAs(readDocument);
/**
 * A document without a signed-in user counts as unexpected content, so `getUserPlaces` rejects
 * instead of resolving with a signed-out document.
 */
const readUserState = readAs((value) => {
  const state = readDocument(value);
  return isLoggedIn(state) ? state : undefined;
});

const businessPath = (endpoint: string, businessId: string) => `${endpoint}/${pathSegment(businessId)}`;

/**
 * The functions that use this are `async`, so the error arrives as a rejected promise, and no
 * request is sent.
 */
function requireSignedInstance(signedInstance?: string): string {
  if (!signedInstance) throw new Error(`SignedInstance is null or empty, ${signedInstance}`);
  return signedInstance;
}

export type ServerCalls = ReturnType<typeof createServerCalls>;

/** All requests to the app-state servers. */
export function createServerCalls({ app, fetch }: { app: AppKind; fetch: VopFetch['fetch'] }) {
  // Evaluated for each request rather than once, so a change in what `getHosts` or the native
  // module returns takes effect with the next request.
  const endpoints = () => getEndpoints(app);

  // Without `read` the parsed JSON is returned as it is, and `Reply` is only the caller's
  // statement of its type. `getAppInfo` and `getBusiness`, for example, pass a reader that rejects
  // unusable content.
  async function call<Reply>(
    endpoint: string,
    { method = 'GET', query, body, authorization }: Call = {},
    read: (response: Response, url: string) => Promise<Reply> = readJson,
  ): Promise<Reply> {
    const url = buildUrl(endpoint, query);
    const response = await fetch(url, {
      retryCount: 1,
      method,
      credentials: 'same-origin',
      headers: {
        Accept: 'application/json',
        ...(authorization && { Authorization: authorization }),
        ...(method !== 'GET' && { 'Content-Type': 'application/json' }),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!response.ok) throw errorForStatus(url, response.status);
    // Reached only for a successful status. The reader decides whether the body is touched at all:
    // the one in `deleteBusiness` ignores it.
    return read(response, url);
  }

  /** Doesn't add device information to the query, which some servers reject. */
  async function callWithoutDeviceInfo(url: string, options?: FetchOptions): Promise<Response> {
    const response = await fetch(url, options);
    // Every failed status gives a plain error here, even 401, so `isRefusal` is false for it.
    if (!response.ok) throw httpStatusError(url, response.status);
    return response;
  }

  return {
    getAppInfo: (installationId?: string) =>
      call(endpoints().APP, { query: { 'installation-id': installationId } }, readState),

    getVisitor(installationId?: string) {
      const { VISITOR, APP } = endpoints();
      return call(VISITOR ?? APP, { query: { 'installation-id': installationId } }, readState);
    },

    /** 0 means no limit. */
    getUserPlaces: (limit = 0) =>
      call(endpoints().USER_STATE, { query: { paging_limit: limit, paging_offset: 0 } }, readUserState),

    getBusiness: (businessId: string) =>
      call(businessPath(endpoints().USER_SINGLE_BUSINESS, businessId), {}, readAs(readBusiness)),

    updateBusiness: (businessId: string, patch: Partial<BusinessRecord>) =>
      call<BusinessRecord>(businessPath(endpoints().USER_BUSINESSES, businessId), { method: 'PATCH', body: patch }),

    updateUserPreferences: (preferences: PreferencesRecord) =>
      call<unknown>(endpoints().USER_PREFERENCES, { method: 'PATCH', body: preferences }),

    serviceProvision: (businessId: string, services: string[], authorization?: string) =>
      call<{ services?: Record<string, ServiceRecord> }>(endpoints().SERVICE_PROVISION, {
        method: 'POST',
        body: { businessId, requireServiceProvision: services },
        authorization,
      }),

    selectBusiness: async (signedInstance?: string) =>
      call<unknown>(endpoints().USER_BUSINESSES_SELECT, {
        method: 'POST',
        body: {},
        authorization: requireSignedInstance(signedInstance),
      }),

    /** The response may be empty. */
    deleteBusiness: async (signedInstance?: string) =>
      call(
        endpoints().VOPAPP_V2_BUSINESS,
        { method: 'DELETE', authorization: requireSignedInstance(signedInstance) },
        async () => true,
      ),

    getSignedInstances: (businessId: string) =>
      call<SignedInstances>(`${businessPath(endpoints().USER_BUSINESSES, businessId)}/signed-instances`),

    getSignedInstance: (businessId: string) =>
      call<SignedInstance>(`${businessPath(endpoints().USER_BUSINESSES, businessId)}/signed-instance`),

    async updateBusinessStatus({ pinned = {}, hidden = {} }: { pinned?: BusinessFlags; hidden?: BusinessFlags }) {
      const post = async (status: string, businesses: BusinessFlags) => {
        // Skips the request if there is nothing to change. With `pinned = { a: true }` and no
        // `hidden`, only `/pinned` is called.
        if (Object.keys(businesses).length === 0) return;
        await callWithoutDeviceInfo(`${endpoints().USER_BUSINESSES_STATUS}/${status}`, {
          method: 'POST',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify({ businesses }),
        });
      };
      // The two requests run side by side. If one fails, the result rejects at once, but the other
      // isn't cancelled and may still take effect.
      await Promise.all([post('hidden', hidden), post('pinned', pinned)]);
    },

    async getRecentBusinessAccess(limit = 1000): Promise<RecentAccess[] | undefined> {
      const query = { includeHidden: false, includeNonHidden: true, offset: 0, limit };
      const response = await callWithoutDeviceInfo(withQuery(endpoints().RECENT_BUSINESSES, query));
      // Undefined if the response has no such list. Invalid JSON rejects with the error of
      // `json()` itself, not with `ResponseParsingError`.
      return ((await response.json()) as { recentlyAccessedSites?: RecentAccess[] }).recentlyAccessedSites;
    },

    /** Signs in as the user that the cookies belong to. */
    async injectUserCookie(cookies: string): Promise<void> {
      await callWithoutDeviceInfo(endpoints().INJECT_COOKIES, {
        retryCount: 1,
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        body: encodeFields({ cookies }),
      });
    },
  };
}
