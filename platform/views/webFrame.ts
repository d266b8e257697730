import type { ReactElement } from 'react';
import { settings } from '../device/settings.ts';
import { trackHistory } from './frameHistory.ts';
import { type FrameWindow, isPageMissing, ownWindow, watchDocuments, whenRendered } from './pageLoad.ts';
import { interceptRequests, type PageRequest } from './pageRequests.ts';

/** Timeout for pages that the app opens, in milliseconds. */
const firstPageTimeout = 20_000;

export interface PageSource {
  uri: string;
}

export interface InlineSource {
  html: string;
  baseUrl?: string;
}

/** A web view's props that concern its pages. */
export interface FrameProps {
  source: PageSource | InlineSource;
  /** Called before each page. Return false to stay on the current one. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  onLoadStart?(event: { nativeEvent: { url: string } }): void;
  onNavigationStateChange?(state: { url: string; canGoBack: boolean }): void;
  /** Replaces a page that couldn't be loaded. Loads it again when the connection is back. */
  renderError?(tryAgain: () => void): ReactElement;
}

export interface FrameWatcher {
  /** Returns the latest props. */
  props(): FrameProps;
  /** Called when the app opens another page. */
  onOpening(): void;
  /** Called when a page has loaded. The title is empty if the browser doesn't reveal it. */
  onLoaded(title: string): void;
  onFailed(): void;
}

export interface WebFrame {
  load(source: FrameProps['source']): void;
  /** Loads the failed page again. */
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

/** Reports the request of a page. Returns whether to load it. */
export function allowsLoad({ onShouldStartLoadWithRequest, onLoadStart }: FrameProps, url: string) {
  if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
  onLoadStart?.({ nativeEvent: { url } });
  // URLs under ".invalid" only pass a result to the app. There is no page to load.
  return !parseUrl(url)?.hostname.endsWith('.invalid');
}

/** An attempt to load a page. */
interface Load {
  url: string;
  isMissing: Promise<boolean>;
  /** Whether its document has replaced the previous one. It may also be an error page. */
  hasOpened: boolean;
  hasFailed: boolean;
  timeout?: ReturnType<typeof setTimeout>;
}

const newLoad = (url = '', isMissing = isPageMissing(url)): Load => ({
  url,
  isMissing,
  hasOpened: false,
  hasFailed: false,
});

/**
 * Tracks navigation in an iframe from outside, without a script of ours in its pages. Each page takes three steps:
 *
 * 1. `expectPage`: the app, a link or a form is opening it. From now on, it can fail.
 * 2. `onDocument`: its document has replaced the previous one.
 * 3. `onLoad`: its document has loaded.
 *
 * If a page's own script opens another one, that starts with the second step.
 */
export function watchFrame(frame: HTMLIFrameElement, { props, onOpening, onLoaded, onFailed }: FrameWatcher): WebFrame {
  const frameHistory = trackHistory(frame, reportState);
  const checkDocument = watchDocuments(frame, onDocument);
  /** The latest attempt. What happens to earlier ones is ignored. */
  let load = newLoad();

  function expectPage(url: string, isMissing?: Promise<boolean>) {
    const expected = newLoad(url, isMissing);
    load = expected;
    void expected.isMissing.then((missing) => missing && fail(expected));
  }

  function fail(failed: Load) {
    if (failed !== load || failed.hasFailed) return;
    failed.hasFailed = true;
    onFailed();
  }

  /** Downloads never fire "load", so only use the timeout if the web view can show an error. */
  function startTimeout() {
    if (props().renderError) load.timeout = setTimeout(fail, firstPageTimeout, load);
  }

  function open(url: string) {
    // If the previous document has only just opened, it must not count as the new one.
    checkDocument();
    expectPage(url);
    frameHistory.replace();
    if (settings.connection === 'none') return fail(load);
    startTimeout();
    onOpening();
    // Setting `src` would add a history entry.
    frame.contentWindow?.location.replace(url);
  }

  /** Continues with a prerendered iframe, in which the user may already have navigated. */
  function takeOver(url: string) {
    const page = ownWindow(frame);
    expectPage(url, isPageMissing(url, page));
    startTimeout();
    if (page && ![url, 'about:blank'].includes(page.location.href)) frameHistory.add(url);
    checkDocument();
    if (frame.dataset.loaded) void onLoad();
  }

  /** Called when the user follows a link or submits a form. */
  function allowsRequest({ url, opens }: PageRequest) {
    if (!allowsLoad(props(), url)) return false;
    if (opens === 'page') expectPage(url);
    // The result of a POST may not exist for a HEAD request, so don't check it.
    if (opens === 'result') expectPage(url, Promise.resolve(false));
    return true;
  }

  function onDocument(page?: FrameWindow) {
    const { url, hasOpened } = load;
    // This may be the browser's error page. Not all browsers fire "load" for it.
    if (!page && hasOpened) expectPage(url);
    load.hasOpened = true;
    frameHistory.add(url, page);
    if (page) interceptRequests(page, allowsRequest);
  }

  async function onLoad() {
    // New iframes first load a blank page.
    if (!checkDocument()) return;
    const loaded = load;
    clearTimeout(loaded.timeout);
    if ((await loaded.isMissing) || loaded !== load) return;
    reportState();
    await whenRendered(frame);
    if (loaded === load) onLoaded(frame.contentDocument?.title ?? '');
  }

  function reportState() {
    const page = ownWindow(frame);
    if (page) props().onNavigationStateChange?.({ url: page.location.href, canGoBack: frameHistory.steps() > 0 });
  }

  frame.addEventListener('load', onLoad);

  return {
    load({ uri }: PageSource) {
      const url = parseUrl(uri);
      if (!url) return onFailed();
      // A "javascript:" URL would run with the app's permissions.
      if (url.protocol === 'javascript:' || !allowsLoad(props(), url.href)) return;
      if (frame.src === url.href && !load.url) takeOver(url.href);
      else open(url.href);
    },
    reload() {
      if (load.url) open(load.url);
      else onFailed();
    },
    goBack: frameHistory.goBack,
    dispose() {
      load = newLoad();
      frame.removeEventListener('load', onLoad);
      frameHistory.dispose();
    },
  };
}
