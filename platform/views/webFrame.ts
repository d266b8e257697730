import type { ReactElement } from 'react';
import { isAnythingOpen } from '../device/BackHandler.ts';
import { settings } from '../device/settings.ts';
import { dropWebPages, giveBackPress } from '../screens/browserBack.ts';
import { hasLoadFailed, hasServerFailed, ownWindow, whenDrawn } from './pageLoad.ts';
import { createWebHistory, layHistory, type WebPage } from './webHistory.ts';

/** How long a first page may take to answer. */
const firstPageTimeout = 20_000;

/** Frames with a history, and whether one that has gone left pages there: they go with the last of the frames. */
const openFrames = new Set<HTMLIFrameElement>();
let hasLeftPages = false;

const about = (source: FrameProps['source']) => ('uri' in source ? source.uri : (source.baseUrl ?? 'about:blank'));

/** Adds a `<base>` behind the document type, which must stay at the very start. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/** The properties of a web view that concern its pages. */
export interface FrameProps {
  /** `pages` are those of an earlier web view: the last of them opens, and the others lie behind it. */
  source: { uri: string; pages?: WebPage[] } | { html: string; baseUrl?: string };
  /** Asked before each page; with false the present page stays. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  onLoadStart?(event: { nativeEvent: { url: string } }): void;
  onNavigationStateChange?(state: { url: string; canGoBack: boolean }): void;
  /** The page in view and those behind it, after each change. */
  onPagesChange?(pages: WebPage[]): void;
  /** Somebody types in the page. */
  onInput?(): void;
  onMessage?(event: { nativeEvent: { data: string } }): void;
  /** Shown in place of a page that could not be loaded. It is loaded again when the connection is back. */
  renderError?(tryAgain: () => void): ReactElement;
}

interface Watcher {
  /** The newest properties. */
  props(): FrameProps;
  /** Whether other screens lie above the web view. */
  isCovered(): boolean;
  /** The app has another page opened. */
  onOpening(): void;
  /** Gets the title of every page that has loaded, as far as the browser tells it. */
  onLoaded(title: string): void;
  onFailed(): void;
}

/** Follows the pages of one `<iframe>` from outside, so that they need no script of the app. */
export function watchFrame(frame: HTMLIFrameElement, { props, isCovered, onOpening, onLoaded, onFailed }: Watcher) {
  const webHistory = createWebHistory();
  let watched: Navigation | undefined;
  /** What was last to load. */
  let address = '';
  /** The pages that the next one to open follows. */
  let former: WebPage[] = [];
  let isGoingBack = false;
  let loads = 0;
  let firstPageTimer: ReturnType<typeof setTimeout> | undefined;

  function admits(url: string) {
    const { onShouldStartLoadWithRequest, onLoadStart } = props();
    if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
    onLoadStart?.({ nativeEvent: { url } });
    // An address under ".invalid" only carries an answer to the app. There is no page to load.
    if (URL.parse(url)?.hostname.endsWith('.invalid')) return false;
    address = url;
    return true;
  }

  function onNavigate(event: NavigateEvent) {
    const { sameDocument, url } = event.destination;
    if (!sameDocument && event.navigationType !== 'traverse' && !admits(url)) event.preventDefault();
  }

  function reportState() {
    const { source, onNavigationStateChange, onPagesChange } = props();
    const page = ownWindow(frame);
    const { currentEntry, canGoBack } = page?.navigation ?? {};
    if ('html' in source) onNavigationStateChange?.({ url: about(source), canGoBack: false });
    else if (page && currentEntry?.url) {
      onNavigationStateChange?.({ url: currentEntry.url, canGoBack: canGoBack === true });
      onPagesChange?.(webHistory.note(page));
    }
  }

  function onEntryChange({ from, navigationType }: NavigationCurrentEntryChangeEvent) {
    const { index = 0 } = watched?.currentEntry ?? {};
    const isBackPress = navigationType === 'traverse' && index < from.index && !isGoingBack;
    isGoingBack = false;
    if (isBackPress && (isCovered() || isAnythingOpen())) giveBackPress();
    else reportState();
  }

  /** Each document after the first brings a new window, there soon after the former one has gone. */
  function watch() {
    const page = ownWindow(frame);
    if (!page?.navigation || page.navigation === watched) return;
    watched = page.navigation;
    watched.addEventListener('navigate', onNavigate);
    watched.addEventListener('currententrychange', onEntryChange);
    // Another page can have been wanted before this one came.
    if (page.location.href === address && !hasServerFailed(page)) {
      layHistory(page, former);
      former = [];
    }
    page.addEventListener('input', () => props().onInput?.());
    page.addEventListener('pagehide', () => setTimeout(watch));
  }

  async function onLoad() {
    clearTimeout(firstPageTimer);
    const load = ++loads;
    watch();
    if ('uri' in props().source && (await hasLoadFailed(frame, address))) {
      if (load === loads) onFailed();
      return;
    }
    reportState();
    await whenDrawn(frame);
    if (load === loads) onLoaded(frame.contentDocument?.title ?? '');
  }

  function onMessage({ source, data }: MessageEvent) {
    if (source === frame.contentWindow) props().onMessage?.({ nativeEvent: { data } });
  }

  function open(url: string) {
    if (settings.connection === 'none') return onFailed();
    frame.contentWindow?.location.replace(url);
    // The page in view had to stay.
    if (address !== url) return;
    loads++;
    onOpening();
    clearTimeout(firstPageTimer);
    // A file that is only saved never counts as loaded: no answer is told where the user waits for a page.
    if (props().renderError) firstPageTimer = setTimeout(onFailed, firstPageTimeout);
  }

  watch();
  if ('uri' in props().source) openFrames.add(frame);
  frame.addEventListener('load', onLoad);
  window.addEventListener('message', onMessage);

  return {
    load(source: FrameProps['source']) {
      if ('html' in source) {
        if (admits(about(source))) frame.srcdoc = withBase(source.html, source.baseUrl);
        return;
      }
      const { pages = [] } = source;
      const url = URL.parse(pages.at(-1)?.url ?? source.uri, document.baseURI);
      if (!url) return onFailed();
      // A "javascript:" address would run as a script with the rights of the app.
      if (url.protocol === 'javascript:') return;
      former = pages;
      // It has come with the app's own page.
      if (frame.src === url.href && !address) {
        if (admits(url.href) && frame.dataset.loaded) void onLoad();
        return;
      }
      // A page that is there already reports the move itself. A changed `src` would stay in the history.
      if (ownWindow(frame)?.navigation?.currentEntry || admits(url.href)) open(url.href);
    },
    /** Loads once more what has failed. */
    reload: () => (address ? open(address) : onFailed()),
    goBack() {
      const { navigation } = ownWindow(frame) ?? {};
      if (!navigation?.canGoBack) return;
      isGoingBack = true;
      const { committed, finished } = navigation.back();
      // Both reject when another navigation interrupts this one.
      committed?.catch(() => {});
      finished?.catch(() => {});
    },
    /** To be called while the frame is still in the page. */
    dispose() {
      clearTimeout(firstPageTimer);
      loads++;
      frame.removeEventListener('load', onLoad);
      window.removeEventListener('message', onMessage);
      if (!openFrames.delete(frame)) return;
      const page = ownWindow(frame);
      hasLeftPages ||= !page || page.navigation?.canGoBack === true;
      if (!hasLeftPages || openFrames.size) return;
      hasLeftPages = false;
      queueMicrotask(dropWebPages);
    },
  };
}
