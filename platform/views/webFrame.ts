import type { ReactElement } from 'react';
import { settings } from '../device/settings.ts';
import { trackHistory } from './frameHistory.ts';
import { checkIfMissing, type FrameWindow, ownWindow, watchDocuments, whenRendered } from './pageLoad.ts';
import { interceptRequests, type PageRequest } from './pageRequests.ts';

/** Timeout for pages that the app opens, in milliseconds. */
const firstPageTimeout = 20_000;

export interface InlineSource {
  html: string;
  baseUrl?: string;
}

/** A web view's props that concern its pages. */
export interface FrameProps {
  source: { uri: string } | InlineSource;
  /** Called before a page opens. Return false to stay on the current one. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  onLoadStart?(event: { nativeEvent: { url: string } }): void;
  onNavigationStateChange?(state: { url: string; canGoBack: boolean }): void;
  /** Shown in place of a page that couldn't be loaded, while the web view keeps trying. */
  renderError?(tryAgain: () => void): ReactElement;
}

export interface FrameCallbacks {
  /** Returns the latest props. */
  props(): FrameProps;
  /** Called when the app opens another page. */
  onOpening(): void;
  /** Called when a page has loaded. The title is empty if the browser doesn't reveal it. */
  onLoaded(title: string): void;
  onFailed(): void;
}

export interface FrameController {
  /** Opens a URL, or HTML in an inline frame. */
  open(page: string): void;
  /** Opens the failed page again. */
  reload(): void;
  goBack(): void;
  /** Must be called while the iframe is still in the document. */
  dispose(): void;
}

function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url, document.baseURI);
  } catch {
    return undefined;
  }
}

/** Asks the app whether to load a page, and reports the start. Returns whether there is a page to load. */
export function requestLoad({ onShouldStartLoadWithRequest, onLoadStart }: FrameProps, url: string): boolean {
  if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
  onLoadStart?.({ nativeEvent: { url } });
  // URLs under ".invalid" only pass a result to the app.
  return !parseUrl(url)?.hostname.endsWith('.invalid');
}

/** An attempt to open a page. */
interface Navigation {
  url: string;
  isMissing: Promise<boolean>;
  /** Whether its document has replaced the previous one. It may also be an error page. */
  hasOpened: boolean;
  hasFailed: boolean;
  timeout?: ReturnType<typeof setTimeout>;
}

/**
 * Opens pages in an iframe, and follows the user's navigation from outside, without a script of ours in the pages. Each
 * navigation takes three steps:
 *
 * 1. `startNavigation`: the app, a link or a form opens a page. From now on, it can fail.
 * 2. `onDocument`: its document has replaced the previous one.
 * 3. `onLoad`: its document has loaded.
 *
 * If a page's own script opens another one, that starts with the second step.
 */
export function controlFrame(
  frame: HTMLIFrameElement,
  { props, onOpening, onLoaded, onFailed }: FrameCallbacks,
): FrameController {
  const frameHistory = trackHistory(frame, reportState);
  const checkDocument = watchDocuments(frame, onDocument);
  /** The result of earlier attempts is ignored. */
  let latest: Navigation | undefined;

  function startNavigation(url: string, isMissing = checkIfMissing(url)) {
    const started: Navigation = { url, isMissing, hasOpened: false, hasFailed: false };
    latest = started;
    void isMissing.then((missing) => missing && fail(started));
    return started;
  }

  function fail(navigation: Navigation) {
    if (navigation !== latest || navigation.hasFailed) return;
    navigation.hasFailed = true;
    onFailed();
  }

  /** Web views without `renderError` may start a download, which never fires "load". They get no timeout. */
  function startTimeout(navigation: Navigation) {
    if (props().renderError) navigation.timeout = setTimeout(fail, firstPageTimeout, navigation);
  }

  function openUrl(url: string) {
    // If the previous document has only just opened, it must not count as the new one.
    checkDocument();
    const navigation = startNavigation(url);
    frameHistory.replaceNext();
    if (settings.connection === 'none') return fail(navigation);
    startTimeout(navigation);
    onOpening();
    // Setting `src` would add a history entry.
    frame.contentWindow?.location.replace(url);
  }

  /** Continues with a prerendered iframe, in which the user may already have navigated. */
  function takeOver(url: string) {
    const page = ownWindow(frame);
    const navigation = startNavigation(url, checkIfMissing(url, page));
    startTimeout(navigation);
    if (page && ![url, 'about:blank'].includes(page.location.href)) frameHistory.addDocument(url);
    checkDocument();
    if (frame.dataset.loaded) void onLoad();
  }

  /** Called when the user follows a link or submits a form. Returns false to prevent it. */
  function onRequest({ url, opens }: PageRequest): boolean {
    if (!requestLoad(props(), url)) return false;
    if (opens === 'page') startNavigation(url);
    // The result of a POST may not exist for a HEAD request, so don't check it.
    if (opens === 'result') startNavigation(url, Promise.resolve(false));
    return true;
  }

  function onDocument(page?: FrameWindow) {
    if (!latest) return;
    const { url, hasOpened } = latest;
    // This may be the browser's error page. Not all browsers fire "load" for it.
    if (!page && hasOpened) startNavigation(url);
    latest.hasOpened = true;
    frameHistory.addDocument(url, page);
    if (page) interceptRequests(page, onRequest);
  }

  async function onLoad() {
    // New iframes first load a blank page. A prerendered page may load before `open`, which then takes it over.
    if (!latest || !checkDocument()) return;
    const loaded = latest;
    clearTimeout(loaded.timeout);
    if ((await loaded.isMissing) || loaded !== latest) return;
    reportState();
    await whenRendered(frame);
    if (loaded === latest) onLoaded(frame.contentDocument?.title ?? '');
  }

  function reportState() {
    const page = ownWindow(frame);
    if (page) props().onNavigationStateChange?.({ url: page.location.href, canGoBack: frameHistory.stepsBack() > 0 });
  }

  frame.addEventListener('load', onLoad);

  return {
    open(uri) {
      const url = parseUrl(uri);
      if (!url) return onFailed();
      // A "javascript:" URL would run with the app's permissions.
      if (url.protocol === 'javascript:' || !requestLoad(props(), url.href)) return;
      if (frame.src === url.href && !latest) takeOver(url.href);
      else openUrl(url.href);
    },
    reload() {
      if (latest) openUrl(latest.url);
      else onFailed();
    },
    goBack: frameHistory.goBack,
    dispose() {
      latest = undefined;
      frame.removeEventListener('load', onLoad);
      frameHistory.dispose();
    },
  };
}
