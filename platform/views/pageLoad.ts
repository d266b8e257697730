import { browserFetch } from '../device/networking.ts';

/** How long to wait until a page shows something, in milliseconds. */
const renderTimeout = 3000;

/** The timing and status of a page's own response, if the browser provides it. */
export const navigationTiming = ({ performance }: FrameWindow) =>
  performance.getEntriesByType('navigation')[0] as PerformanceNavigationTiming | undefined;

const isRefusal = (status: number) => status >= 400;

/** Sent by servers that don't support HEAD requests. */
const withoutHead = [405, 501];

export type FrameWindow = Window & typeof globalThis;

/** Returns the frame's window if the app can access it, which requires the same origin. */
export function ownWindow({ contentWindow }: HTMLIFrameElement): FrameWindow | undefined {
  try {
    return contentWindow?.document ? (contentWindow as FrameWindow) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Calls `onDocument` for every new document in the iframe, with its window if the app can access it. The returned
 * function checks for one immediately, and returns whether there has been any.
 */
export function watchDocuments(frame: HTMLIFrameElement, onDocument: (page?: FrameWindow) => void) {
  /** Null if the app can't access it. */
  let current: Document | null | undefined;

  return function check(): boolean {
    const page = ownWindow(frame);
    const document = page?.document ?? null;
    if (document !== current && frame.isConnected) {
      // Every document has a new window, which exists shortly after the previous one is gone.
      page?.addEventListener('pagehide', () => setTimeout(check));
      if (page?.location.href !== 'about:blank') {
        current = document;
        onDocument(page);
      }
    }
    return current !== undefined;
  };
}

/**
 * Whether the page doesn't exist or the server refuses it. Most browsers don't report that for iframes, so this sends a
 * separate HEAD request. For other origins, it only tells whether the server responds.
 */
export async function checkIfMissing(url: string, page?: FrameWindow): Promise<boolean> {
  const knownStatus = page && navigationTiming(page)?.responseStatus;
  if (knownStatus) return isRefusal(knownStatus);
  if (!url.startsWith('http')) return false;
  const isOwn = new URL(url).origin === location.origin;
  try {
    const { status } = await browserFetch(url, {
      method: 'HEAD',
      // Don't follow redirects: they may lead to another origin, where the request would fail.
      ...(isOwn ? { redirect: 'manual' } : { mode: 'no-cors' }),
    });
    return isRefusal(status) && !withoutHead.includes(status);
  } catch {
    return true;
  }
}

/** Resolves when the page shows something. After it has loaded, its script may still need time to render. */
export const whenRendered = (frame: HTMLIFrameElement) =>
  new Promise<void>((resolve) => {
    const page = ownWindow(frame);
    if (!page) return resolve();
    const observer = new page.PerformanceObserver((paints) => {
      if (paints.getEntriesByName('first-contentful-paint').length) resolve();
    });
    observer.observe({ type: 'paint', buffered: true });
    setTimeout(resolve, renderTimeout);
  });
