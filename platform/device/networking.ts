import { createListeners, type Subscription } from '../base/listeners.ts';
import { settings } from './settings.ts';

export interface NetworkRequest {
  url: string;
  headers: Record<string, string>;
  /** How long to wait for the next part of the response, in milliseconds. 0 means no limit. */
  timeout: number;
  options: RequestInit;
}

export interface NetworkResponse {
  requestId: number;
  status: number;
  headers: Record<string, string>;
  url: string;
}

interface Caller {
  resolve(response: Response): void;
  reject(error: unknown): void;
}

const callers = new Map<number, Caller>();
export const responseListeners = createListeners<[NetworkResponse]>();
let requests = 0;
let original: typeof fetch | undefined;

/** The browser's own `fetch`, even after the app has replaced the global one. */
export const browserFetch: typeof fetch = async (input, init) => {
  if (settings.connection === 'none') throw new TypeError('Offline');
  return (original ?? globalThis.fetch)(input, init);
};

/** Resolves when the whole response has arrived, like `fetch` on phones. */
async function load({ url, headers, timeout, options }: NetworkRequest): Promise<Response> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const restartTimeout = () => {
    clearTimeout(timer);
    if (timeout) timer = setTimeout(() => controller.abort(), timeout);
  };
  const abort = () => controller.abort(options.signal?.reason);
  restartTimeout();
  if (options.signal?.aborted) abort();
  else options.signal?.addEventListener('abort', abort);
  try {
    const response = await browserFetch(url, { ...options, headers, signal: controller.signal });
    restartTimeout();
    await response.clone().body?.pipeTo(new WritableStream({ write: restartTimeout }));
    return response;
  } catch (error) {
    if (options.signal?.aborted) throw error;
    throw new TypeError('Network request failed', { cause: error });
  } finally {
    clearTimeout(timer);
    options.signal?.removeEventListener('abort', abort);
  }
}

/** The layer below the app's `fetch`. Replace `sendRequest` to intercept all of the app's requests. */
export const networking = {
  /** Calls `onCreated` with the request's id before sending it. */
  sendRequest(request: NetworkRequest, onCreated: (requestId: number) => void): void {
    const requestId = ++requests;
    onCreated(requestId);
    const caller = callers.get(requestId);
    callers.delete(requestId);
    load(request)
      .then((response) => {
        const { status, headers, url } = response;
        responseListeners.emit({ requestId, status, headers: Object.fromEntries(headers), url });
        caller?.resolve(response);
      })
      .catch((error) => caller?.reject(error));
  },
  addListener: (_event: 'response', listener: (response: NetworkResponse) => void): Subscription =>
    responseListeners.add(listener),
};

const fetchThroughLayer: typeof fetch = (input, init = {}) => {
  // Only third-party libraries use `Request` objects. They can't be modified, so pass them on.
  if (input instanceof Request) return browserFetch(input, init);
  const request = {
    url: String(input),
    headers: Object.fromEntries(new Headers(init.headers)),
    timeout: 0,
    options: init,
  };
  return new Promise((resolve, reject) => {
    networking.sendRequest(request, (id) => callers.set(id, { resolve, reject }));
  });
};

/** Replaces the global `fetch` with this layer. Returns a function that undoes it. */
export function installFetch() {
  const replaced = globalThis.fetch;
  original = replaced.bind(globalThis);
  globalThis.fetch = fetchThroughLayer;
  return () => {
    globalThis.fetch = replaced;
    original = undefined;
  };
}
