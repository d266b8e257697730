import { isEqual } from 'es-toolkit';
import type { FrameWindow } from './pageLoad.ts';

/** A page of a web view, with what it keeps in its history entry. */
export interface WebPage {
  url: string;
  state: unknown;
}

/**
 * The way of one frame through its pages, so that another frame can go on from there. Not every browser tells where on
 * it a page lies, so each one is known again by its address and state.
 */
export function createWebHistory() {
  let pages: WebPage[] = [];
  let index = -1;

  return {
    /** How many pages lie behind the one in view. */
    steps: () => Math.max(index, 0),
    /** The page in view and those behind it. */
    pages: () => pages.slice(0, index + 1),
    push(page: WebPage) {
      pages = [...pages.slice(0, ++index), page];
    },
    replace(page: WebPage) {
      index = Math.max(index, 0);
      pages[index] = page;
    },
    /** One step back, which the frame is about to take. */
    goBack() {
      index--;
    },
    /** Finds the page that the browser has gone to, and tells by how many steps: fewer than none are steps back. */
    moveTo(page: WebPage): number {
      const distances = pages.flatMap((known, place) => (isEqual(known, page) ? [place - index] : []));
      const [nearest] = distances.sort((a, b) => Math.abs(a) - Math.abs(b) || a - b);
      if (nearest === undefined) pages = [...pages.slice(0, index + 1), page];
      const steps = nearest ?? 1;
      index += steps;
      return steps;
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
