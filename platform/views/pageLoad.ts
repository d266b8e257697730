import { isConnected } from '../device/connectivity.ts';
import { browserFetch } from '../device/networking.ts';

/** Longer than that, a page with nothing in it but a script can stay blank. */
const longestBlank = 3000;

export type FrameWindow = Window & typeof globalThis;

/** The window of a page that the browser lets the app look into: one of the app's own origin. */
export function ownWindow({ contentWindow }: HTMLIFrameElement): FrameWindow | undefined {
  try {
    return contentWindow?.document ? (contentWindow as FrameWindow) : undefined;
  } catch {
    return undefined;
  }
}

export const hasServerFailed = (page: FrameWindow) => {
  const [load] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return load !== undefined && load.responseStatus >= 500;
};

/**
 * Whether the frame shows the browser's error page, or the server's, in place of what was to load. Of another origin's
 * pages the browser only says that something has loaded: there it counts whether the phone has a connection.
 */
export async function hasLoadFailed(frame: HTMLIFrameElement, url: string): Promise<boolean> {
  if (!url.startsWith('http')) return false;
  const page = ownWindow(frame);
  if (page) return hasServerFailed(page);
  if (!isConnected()) return true;
  if (new URL(url).origin !== location.origin) return false;
  // Closed though it is the app's own: an error page, unless the address leads on to another origin.
  const answer = await browserFetch(url, { method: 'HEAD', redirect: 'manual' }).catch(() => undefined);
  return answer?.type !== 'opaqueredirect';
}

/** Completes when something can be seen: once its files are there, a page's script may still have work to do. */
export const whenDrawn = (frame: HTMLIFrameElement) =>
  new Promise<void>((resolve) => {
    const page = ownWindow(frame);
    if (!page) return resolve();
    const observer = new page.PerformanceObserver((paints) => {
      if (paints.getEntriesByName('first-contentful-paint').length) resolve();
    });
    observer.observe({ type: 'paint', buffered: true });
    setTimeout(resolve, longestBlank);
  });
