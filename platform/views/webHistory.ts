import type { FrameWindow } from './pageLoad.ts';

/** A page of a web view, with what it keeps in its history entry. */
export interface WebPage {
  url: string;
  state: unknown;
}

/** Remembers the way to the page in view, so that another frame can go on from there. */
export function createWebHistory() {
  let pages: WebPage[] = [];
  return {
    /** The way to the page in view, which is the last. */
    note({ history, navigation }: FrameWindow): WebPage[] {
      const { index = 0, url } = navigation.currentEntry ?? {};
      if (url) pages = [...pages.slice(0, index), { url, state: history.state }];
      return pages;
    },
  };
}

/** Lays a way into the history of the page that has just opened at its end. */
export function layHistory(page: FrameWindow, [first, ...others]: WebPage[]) {
  const { history, PopStateEvent } = page;
  if (!first) return;
  history.replaceState(first.state, '', first.url);
  for (const { state, url } of others) history.pushState(state, '', url);
  // The page's script may have looked already.
  page.dispatchEvent(new PopStateEvent('popstate', { state: history.state }));
}
