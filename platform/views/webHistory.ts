import { isEqual } from 'es-toolkit';

/** A page of a web view, with the state of its history entry. */
export interface WebPage {
  url: string;
  state: unknown;
}

/**
 * Records an iframe's history. Not all browsers reveal the position in the history, so pages are recognized by URL and
 * state.
 */
export function createWebHistory() {
  let pages: WebPage[] = [];
  let index = -1;
  /** 1 while the iframe is still on the page that it is about to leave. */
  let leaving = 0;

  return {
    /** The number of pages before the current one. */
    steps: () => Math.max(index, 0),
    /** The previous pages and the current one. */
    pages: () => pages.slice(0, index + 1),
    push(page: WebPage) {
      leaving = 0;
      pages = [...pages.slice(0, ++index), page];
    },
    replace(page: WebPage) {
      index = Math.max(index, 0);
      pages[index + leaving] = page;
    },
    /** Call it when the iframe is about to go back. */
    goBack() {
      index--;
      leaving = 1;
    },
    /** Finds the page that the browser has moved to. Returns the number of steps, which is negative for steps back. */
    moveTo(page: WebPage): number {
      leaving = 0;
      const distances = pages.flatMap((known, position) => (isEqual(known, page) ? [position - index] : []));
      const [nearest] = distances.sort((a, b) => Math.abs(a) - Math.abs(b) || a - b);
      if (nearest === undefined) pages = [...pages.slice(0, index + 1), page];
      const steps = nearest ?? 1;
      index += steps;
      return steps;
    },
  };
}
