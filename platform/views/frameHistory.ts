import { isAnythingOpen } from '../screens/BackHandler.ts';
import { addHistoryEntries, handleBack } from '../screens/browserBack.ts';
import { type FrameWindow, navigationTiming, ownWindow } from './pageLoad.ts';
import { createUrlHistory } from './urlHistory.ts';

const openFrames = new Set<HTMLIFrameElement>();
/** Whether closed iframes may have left entries in the browser's history. */
let hasLeftoverEntries = false;

/**
 * Tracks an iframe's history. It is a part of the browser's history, which has two consequences: the Back button goes
 * back in the iframe even if something else is on top of it, and a closed iframe can leave entries behind that would make
 * Back seem to do nothing.
 */
export function trackHistory(frame: HTMLIFrameElement, onChange: () => void) {
  const entries = createUrlHistory();
  /** Whether the next document replaces the current one, because the app opens it. */
  let isReplacing = false;
  /** Back was meant for something on top of the iframe, so the iframe is returning to its page first. */
  let isReturning = false;
  openFrames.add(frame);

  /** Follows Back and Forward. Returns false if that was for something on top of the iframe. */
  function followBrowser({ location }: FrameWindow): boolean {
    const steps = entries.moveTo(location.href);
    const isCovered = () => isAnythingOpen() || frame.parentElement?.closest('[inert]');
    if (steps < 0 && isCovered()) {
      isReturning = true;
      history.go(-steps);
      return false;
    }
    if (steps > 0 && isReturning) {
      isReturning = false;
      handleBack();
      return false;
    }
    return true;
  }

  /** Records how the page's script changes the history. */
  function followScript(page: FrameWindow) {
    const records = { pushState: entries.push, replaceState: entries.replace };
    for (const method of ['pushState', 'replaceState'] as const) {
      const change = page.history[method].bind(page.history);
      page.history[method] = (...args) => {
        change(...args);
        records[method](page.location.href);
        onChange();
      };
    }
    const goBack = page.history.back.bind(page.history);
    page.history.back = () => {
      if (entries.stepsBack()) entries.goBack();
      goBack();
    };
  }

  return {
    /** The number of pages before the current one. */
    stepsBack: entries.stepsBack,
    /** Call it before the app opens another page in place of the current one. */
    replaceNext() {
      isReplacing = true;
    },
    /** Call it for every new document with the requested URL, and with the page if the app can access it. */
    addDocument(url: string, page?: FrameWindow) {
      const type = page && navigationTiming(page)?.type;
      const add = isReplacing || type === 'reload' ? entries.replace : entries.push;
      isReplacing = false;
      if (!page) {
        // This may only be the current page's error page.
        if (entries.current() !== url) add(url);
        return;
      }
      if (type === 'back_forward') followBrowser(page);
      else add(page.location.href);
      followScript(page);
      page.addEventListener('popstate', () => followBrowser(page) && onChange());
    },
    goBack() {
      if (entries.stepsBack()) frame.contentWindow?.history.back();
    },
    /** Must be called while the iframe is still in the document. */
    dispose() {
      openFrames.delete(frame);
      hasLeftoverEntries ||= !ownWindow(frame) || entries.stepsBack() > 0;
      // In the next task, because browsers may remove an iframe's history entries together with it.
      setTimeout(() => {
        if (hasLeftoverEntries && !openFrames.size) {
          hasLeftoverEntries = false;
          addHistoryEntries(false);
        }
        if (isReturning) handleBack();
      });
    },
  };
}
