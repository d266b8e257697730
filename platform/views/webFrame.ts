import type { ReactElement } from 'react';
import { isAnythingOpen } from '../device/BackHandler.ts';
import { settings } from '../device/settings.ts';
import { addHistoryEntries, handleBack } from '../screens/browserBack.ts';
import { type FrameWindow, isPageMissing, isRefusal, navigationOf, ownWindow, whenRendered } from './pageLoad.ts';
import { createWebHistory, restoreHistory, type WebPage } from './webHistory.ts';

/** Timeout for pages that the app opens, in milliseconds. */
const firstPageTimeout = 20_000;

/** Open frames with history entries. */
const openFrames = new Set<HTMLIFrameElement>();
let hasLeftoverEntries = false;

const urlOf = (source: FrameProps['source']) => ('uri' in source ? source.uri : (source.baseUrl ?? 'about:blank'));

function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url, document.baseURI);
  } catch {
    return undefined;
  }
}

const pageProtocols = ['https:', 'http:', 'data:', 'blob:'];

const withoutHash = (url: string) => url.replace(/#.*/, '');

const pageOf = ({ location, history }: FrameWindow): WebPage => ({ url: location.href, state: history.state });

/** The URL that a form is submitted to. */
function destinationOf({ target, submitter }: SubmitEvent) {
  const form = target as HTMLFormElement;
  const attribute = (name: string) => submitter?.getAttribute(`form${name}`) ?? form.getAttribute(name) ?? '';
  const { href } = new URL(attribute('action') || form.ownerDocument.URL, form.baseURI);
  if (/^post$/i.test(attribute('method'))) return { url: href, isPost: true };
  const fields = [...new FormData(form, submitter)].map(([name, value]) => [name, String(value)]);
  return { url: `${href.replace(/[?#].*/, '')}?${new URLSearchParams(fields)}`, isPost: false };
}

/** Adds a `<base>` after the doctype, which must stay first. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/** A web view's props that concern its pages. */
export interface FrameProps {
  /** `pages` restores the history of an earlier web view. Its last page opens. */
  source: { uri: string; pages?: WebPage[] } | { html: string; baseUrl?: string };
  /** Called before each page. Return false to stay on the current one. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  onLoadStart?(event: { nativeEvent: { url: string } }): void;
  onNavigationStateChange?(state: { url: string; canGoBack: boolean }): void;
  /** Called after each change with the previous pages and the current one. */
  onPagesChange?(pages: WebPage[]): void;
  /** Called when the user types in the page. */
  onInput?(): void;
  onMessage?(event: { nativeEvent: { data: string } }): void;
  /** Replaces a page that couldn't be loaded. Loads it again when the connection is back. */
  renderError?(tryAgain: () => void): ReactElement;
}

interface Watcher {
  /** Returns the latest props. */
  props(): FrameProps;
  /** Called when the app opens another page. */
  onOpening(): void;
  /** Called when a page has loaded. The title is empty if the browser doesn't reveal it. */
  onLoaded(title: string): void;
  onFailed(): void;
}

/**
 * Tracks navigation in an iframe from outside, without a script of ours in its pages. If a page's own script opens
 * another document, this only notices afterwards.
 */
export function watchFrame(frame: HTMLIFrameElement, { props, onOpening, onLoaded, onFailed }: Watcher) {
  const webHistory = createWebHistory();
  /** The current document, or null if the app can't access it. */
  let watched: Document | null | undefined;
  /** The URL that was last requested. */
  let requestedUrl = '';
  let isExpected = false;
  let isMissing = Promise.resolve(false);
  let loads = 0;
  let firstPageTimer: ReturnType<typeof setTimeout> | undefined;
  /** Whether the next document gets its own history entry. */
  let isNewEntry = true;
  /** The history to restore when the next document has opened, which is its last page. */
  let pagesToRestore: WebPage[] = [];
  /** Back was meant for something on top of the web view, so the web view is returning to its page first. */
  let isReturning = false;

  function allowsLoad(url: string) {
    const { onShouldStartLoadWithRequest, onLoadStart } = props();
    if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
    onLoadStart?.({ nativeEvent: { url } });
    // URLs under ".invalid" only pass a result to the app. There is no page to load.
    return !parseUrl(url)?.hostname.endsWith('.invalid');
  }

  function expectPage(url: string, isUrlMissing = isPageMissing(url)) {
    requestedUrl = url;
    isExpected = true;
    isMissing = isUrlMissing;
    const load = ++loads;
    clearTimeout(firstPageTimer);
    void isMissing.then((missing) => missing && load === loads && fail());
  }

  function fail() {
    loads++;
    clearTimeout(firstPageTimer);
    onFailed();
  }

  /** Handles a click or form that opens another document. */
  function follow(event: Event, url: string, isUrlMissing?: Promise<boolean>) {
    if (allowsLoad(url)) expectPage(url, isUrlMissing);
    else event.preventDefault();
  }

  function onClick(event: MouseEvent) {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
    const opensNewWindow = event.ctrlKey || event.metaKey || event.shiftKey || link?.target === '_blank';
    if (!link || event.defaultPrevented || opensNewWindow || link.protocol === 'javascript:') return;
    const isWithinPage = link.hash && withoutHash(link.href) === withoutHash(link.ownerDocument.URL);
    if (isWithinPage) return;
    // Downloads and links to other apps don't replace the page.
    if (pageProtocols.includes(link.protocol) && !link.hasAttribute('download')) follow(event, link.href);
    else if (!allowsLoad(link.href)) event.preventDefault();
  }

  function onSubmit(event: SubmitEvent) {
    if (event.defaultPrevented) return;
    const { url, isPost } = destinationOf(event);
    // The result of a POST may not exist for a HEAD request, so don't check it.
    follow(event, url, isPost ? Promise.resolve(false) : undefined);
  }

  function reportState() {
    const { source, onNavigationStateChange, onPagesChange } = props();
    const page = ownWindow(frame);
    if ('html' in source) onNavigationStateChange?.({ url: urlOf(source), canGoBack: false });
    else if (page) {
      onNavigationStateChange?.({ url: page.location.href, canGoBack: webHistory.steps() > 0 });
      onPagesChange?.(webHistory.pages());
    }
  }

  /** Handles Back if it was meant for something on top of the web view. Returns whether it was. */
  function isHandledAbove(steps: number) {
    if (steps < 0 && (isAnythingOpen() || frame.parentElement?.closest('[inert]'))) {
      isReturning = true;
      history.go(-steps);
      return true;
    }
    if (steps <= 0 || !isReturning) return false;
    isReturning = false;
    handleBack();
    return true;
  }

  /** Records history entries that the page's script adds. */
  function followScript(page: FrameWindow) {
    const { history } = page;
    const notes = { pushState: webHistory.push, replaceState: webHistory.replace };
    for (const method of ['pushState', 'replaceState'] as const) {
      const change = history[method].bind(history);
      history[method] = (...args) => {
        change(...args);
        notes[method](pageOf(page));
        reportState();
      };
    }
  }

  function addToHistory(page: WebPage) {
    if (isNewEntry) webHistory.push(page);
    else webHistory.replace(page);
  }

  function onNewDocument(page: FrameWindow) {
    const type = navigationOf(page)?.type;
    if (pagesToRestore.length && page.location.href === requestedUrl) {
      restoreHistory(page, pagesToRestore);
      addToHistory(pagesToRestore[0]!);
      pagesToRestore.slice(1).forEach(webHistory.push);
      pagesToRestore = [];
    } else if (type === 'back_forward') isHandledAbove(webHistory.moveTo(pageOf(page)));
    else {
      isNewEntry &&= type !== 'reload';
      addToHistory(pageOf(page));
    }
    followScript(page);
    page.addEventListener('popstate', () => isHandledAbove(webHistory.moveTo(pageOf(page))) || reportState());
    page.addEventListener('click', onClick);
    page.addEventListener('submit', onSubmit);
    page.addEventListener('input', () => props().onInput?.());
  }

  /** Every document has a new window, which exists shortly after the previous one is gone. */
  function watch() {
    const page = ownWindow(frame);
    const document = page?.document ?? null;
    if (document === watched) return;
    page?.addEventListener('pagehide', () => setTimeout(watch));
    if (page?.location.href === 'about:blank') return;
    watched = document;
    if (page) onNewDocument(page);
    else {
      // This may be the browser's error page. Not all browsers fire "load" for it.
      if (!isExpected) expectPage(requestedUrl);
      if (webHistory.pages().at(-1)?.url !== requestedUrl) addToHistory({ url: requestedUrl, state: null });
    }
    isExpected = false;
    isNewEntry = true;
  }

  async function onLoad() {
    if ('uri' in props().source) {
      watch();
      if (!watched && watched !== null) return;
    }
    clearTimeout(firstPageTimer);
    const load = loads;
    if ((await isMissing) || load !== loads) return;
    reportState();
    await whenRendered(frame);
    if (load === loads) onLoaded(frame.contentDocument?.title ?? '');
  }

  function onMessage({ source, data }: MessageEvent) {
    if (source === frame.contentWindow) props().onMessage?.({ nativeEvent: { data } });
  }

  function wait() {
    // Downloads never fire "load", so only use the timeout if the web view can show an error.
    if (props().renderError) firstPageTimer = setTimeout(fail, firstPageTimeout);
  }

  function open(url: string) {
    requestedUrl = url;
    if (settings.connection === 'none') return fail();
    expectPage(url);
    wait();
    onOpening();
    watch();
    isNewEntry = false;
    // Setting `src` would add a history entry.
    frame.contentWindow?.location.replace(url);
  }

  if ('uri' in props().source) openFrames.add(frame);
  frame.addEventListener('load', onLoad);
  window.addEventListener('message', onMessage);

  return {
    load(source: FrameProps['source']) {
      if ('html' in source) {
        if (allowsLoad(urlOf(source))) frame.srcdoc = withBase(source.html, source.baseUrl);
        return;
      }
      const { pages = [] } = source;
      const url = parseUrl(pages.at(-1)?.url ?? source.uri);
      if (!url) return onFailed();
      // A "javascript:" URL would run with the app's permissions.
      if (url.protocol === 'javascript:' || !allowsLoad(url.href)) return;
      pagesToRestore = pages;
      if (frame.src !== url.href || requestedUrl) return open(url.href);
      // A prerendered iframe, in which the user may already have navigated.
      const page = ownWindow(frame);
      const status = page && navigationOf(page)?.responseStatus;
      expectPage(url.href, status ? Promise.resolve(isRefusal(status)) : undefined);
      wait();
      if (page && ![url.href, 'about:blank'].includes(page.location.href))
        webHistory.push({ url: url.href, state: null });
      watch();
      if (frame.dataset.loaded) void onLoad();
    },
    /** Loads the failed page again. */
    reload() {
      if (!requestedUrl) return onFailed();
      if (!pagesToRestore.length)
        pagesToRestore = webHistory
          .pages()
          .slice(-1)
          .filter(({ url }) => url === requestedUrl);
      open(requestedUrl);
    },
    goBack() {
      if (!webHistory.steps()) return;
      webHistory.goBack();
      frame.contentWindow?.history.back();
    },
    /** Must be called while the iframe is still in the document. */
    dispose() {
      clearTimeout(firstPageTimer);
      loads++;
      frame.removeEventListener('load', onLoad);
      window.removeEventListener('message', onMessage);
      if (!openFrames.delete(frame)) return;
      hasLeftoverEntries ||= !ownWindow(frame) || webHistory.steps() > 0;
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
