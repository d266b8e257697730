import { browserFetch } from '../device/networking.ts';

/** Longer than that, a page with nothing in it but a script can stay blank. */
const longestBlank = 3000;

/** What a page's own answer says, in browsers that tell it. */
export const loadOf = ({ performance }: FrameWindow) =>
  performance.getEntriesByType('navigation')[0] as PerformanceNavigationTiming | undefined;

export const isRefusal = (status: number) => status >= 400;

/** Said by servers that know no requests for a head alone. */
const withoutHead = [405, 501];

export type FrameWindow = Window & typeof globalThis;

/** The window of a page that the browser lets the app look into: one of the app's own origin. */
export function ownWindow({ contentWindow }: HTMLIFrameElement): FrameWindow | undefined {
  try {
    return contentWindow?.document ? (contentWindow as FrameWindow) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Whether there is no page at this address, or the server refuses it. A frame keeps that to itself in most browsers, so
 * the page's head is asked for beside it. Of other origins one hears only whether they answer.
 */
export async function isPageMissing(url: string): Promise<boolean> {
  if (!url.startsWith('http')) return false;
  const isOwn = new URL(url).origin === location.origin;
  try {
    const { status } = await browserFetch(url, {
      method: 'HEAD',
      // An own address can lead on to another origin, where the app could not follow.
      ...(isOwn ? { redirect: 'manual' } : { mode: 'no-cors' }),
    });
    return isRefusal(status) && !withoutHead.includes(status);
  } catch {
    return true;
  }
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
