import type { ReactElement } from 'react';
import { isAnythingOpen } from '../device/BackHandler.ts';
import { settings } from '../device/settings.ts';
import { answerBack, takePlace } from '../screens/browserBack.ts';
import { type FrameWindow, isPageMissing, isRefusal, loadOf, ownWindow, whenDrawn } from './pageLoad.ts';
import { createWebHistory, layHistory, type WebPage } from './webHistory.ts';

/** How long a page that the app opens may take. */
const firstPageTimeout = 20_000;

/** Frames with a history, and whether one that has gone left pages there: they go with the last of the frames. */
const openFrames = new Set<HTMLIFrameElement>();
let hasLeftPages = false;

const about = (source: FrameProps['source']) => ('uri' in source ? source.uri : (source.baseUrl ?? 'about:blank'));

function parseAddress(address: string): URL | undefined {
  try {
    return new URL(address, document.baseURI);
  } catch {
    return undefined;
  }
}

const pageProtocols = ['https:', 'http:', 'data:', 'blob:'];

const withoutHash = (url: string) => url.replace(/#.*/, '');

const pageIn = ({ location, history }: FrameWindow): WebPage => ({ url: location.href, state: history.state });

/** Where a sent form leads. */
function destinationOf({ target, submitter }: SubmitEvent) {
  const form = target as HTMLFormElement;
  const attribute = (name: string) => submitter?.getAttribute(`form${name}`) ?? form.getAttribute(name) ?? '';
  const { href } = new URL(attribute('action') || form.ownerDocument.URL, form.baseURI);
  if (/^post$/i.test(attribute('method'))) return { url: href, isPost: true };
  const fields = [...new FormData(form, submitter)].map(([name, value]) => [name, String(value)]);
  return { url: `${href.replace(/[?#].*/, '')}?${new URLSearchParams(fields)}`, isPost: false };
}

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
  /** The app has another page opened. */
  onOpening(): void;
  /** Gets the title of every page that has loaded, as far as the browser tells it. */
  onLoaded(title: string): void;
  onFailed(): void;
}

/**
 * Follows the pages of one `<iframe>` from outside, so that they need no script of the app. Where a page's own script
 * leads to another document, that is only seen afterwards.
 */
export function watchFrame(frame: HTMLIFrameElement, { props, onOpening, onLoaded, onFailed }: Watcher) {
  const way = createWebHistory();
  /** The document in view; null for one that the app cannot look into. */
  let watched: Document | null | undefined;
  /** What was last to load. */
  let address = '';
  let isExpected = false;
  let isMissing = Promise.resolve(false);
  let loads = 0;
  let firstPageTimer: ReturnType<typeof setTimeout> | undefined;
  /** Whether the next document gets a history entry of its own. */
  let isNewEntry = true;
  /** The pages that the next document follows, with itself at the end. */
  let former: WebPage[] = [];
  /** Somebody pressed Back for what lies above the web view, which first returns to its page. */
  let isReturning = false;

  function admits(url: string) {
    const { onShouldStartLoadWithRequest, onLoadStart } = props();
    if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
    onLoadStart?.({ nativeEvent: { url } });
    // An address under ".invalid" only carries an answer to the app. There is no page to load.
    return !parseAddress(url)?.hostname.endsWith('.invalid');
  }

  function expectPage(url: string, isMissingThere = isPageMissing(url)) {
    address = url;
    isExpected = true;
    isMissing = isMissingThere;
    const load = ++loads;
    clearTimeout(firstPageTimer);
    void isMissing.then((missing) => missing && load === loads && fail());
  }

  function fail() {
    loads++;
    clearTimeout(firstPageTimer);
    onFailed();
  }

  /** Somebody has pressed what leads to another document. */
  function follow(event: Event, url: string, isMissingThere?: Promise<boolean>) {
    if (admits(url)) expectPage(url, isMissingThere);
    else event.preventDefault();
  }

  function onClick(event: MouseEvent) {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
    const isForAnotherWindow = event.ctrlKey || event.metaKey || event.shiftKey || link?.target === '_blank';
    if (!link || event.defaultPrevented || isForAnotherWindow || link.protocol === 'javascript:') return;
    const isWithinPage = link.hash && withoutHash(link.href) === withoutHash(link.ownerDocument.URL);
    if (isWithinPage) return;
    // A file that is saved, or another app that opens, leaves the page in view.
    if (pageProtocols.includes(link.protocol) && !link.hasAttribute('download')) follow(event, link.href);
    else if (!admits(link.href)) event.preventDefault();
  }

  function onSubmit(event: SubmitEvent) {
    if (event.defaultPrevented) return;
    const { url, isPost } = destinationOf(event);
    // What answers a form need not be there for anybody else.
    follow(event, url, isPost ? Promise.resolve(false) : undefined);
  }

  function reportState() {
    const { source, onNavigationStateChange, onPagesChange } = props();
    const page = ownWindow(frame);
    if ('html' in source) onNavigationStateChange?.({ url: about(source), canGoBack: false });
    else if (page) {
      onNavigationStateChange?.({ url: page.location.href, canGoBack: way.steps() > 0 });
      onPagesChange?.(way.pages());
    }
  }

  /** Whether the move was not for the web view: a press of Back is first for what lies above it. */
  function isForOthers(steps: number) {
    if (steps < 0 && (isAnythingOpen() || frame.parentElement?.closest('[inert]'))) {
      isReturning = true;
      history.go(-steps);
      return true;
    }
    if (steps <= 0 || !isReturning) return false;
    isReturning = false;
    answerBack();
    return true;
  }

  /** Takes note of the entries that the page's script makes. */
  function followScript(page: FrameWindow) {
    const { history } = page;
    const notes = { pushState: way.push, replaceState: way.replace };
    for (const method of ['pushState', 'replaceState'] as const) {
      const change = history[method].bind(history);
      history[method] = (...args) => {
        change(...args);
        notes[method](pageIn(page));
        reportState();
      };
    }
  }

  function enter(page: WebPage) {
    if (isNewEntry) way.push(page);
    else way.replace(page);
  }

  function onArrival(page: FrameWindow) {
    const type = loadOf(page)?.type;
    if (former.length && page.location.href === address) {
      layHistory(page, former);
      enter(former[0]!);
      former.slice(1).forEach(way.push);
      former = [];
    } else if (type === 'back_forward') isForOthers(way.moveTo(pageIn(page)));
    else {
      isNewEntry &&= type !== 'reload';
      enter(pageIn(page));
    }
    followScript(page);
    page.addEventListener('popstate', () => isForOthers(way.moveTo(pageIn(page))) || reportState());
    page.addEventListener('click', onClick);
    page.addEventListener('submit', onSubmit);
    page.addEventListener('input', () => props().onInput?.());
  }

  /** Each document brings a new window, there soon after the former one has gone. */
  function watch() {
    const page = ownWindow(frame);
    const document = page?.document ?? null;
    if (document === watched) return;
    page?.addEventListener('pagehide', () => setTimeout(watch));
    if (page?.location.href === 'about:blank') return;
    watched = document;
    if (page) onArrival(page);
    else {
      // It can be the browser's error page, of which not every browser says that it has loaded.
      if (!isExpected) expectPage(address);
      if (way.pages().at(-1)?.url !== address) enter({ url: address, state: null });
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
    await whenDrawn(frame);
    if (load === loads) onLoaded(frame.contentDocument?.title ?? '');
  }

  function onMessage({ source, data }: MessageEvent) {
    if (source === frame.contentWindow) props().onMessage?.({ nativeEvent: { data } });
  }

  function wait() {
    // A file that is only saved never counts as loaded: no answer is told where the user waits for a page.
    if (props().renderError) firstPageTimer = setTimeout(fail, firstPageTimeout);
  }

  function open(url: string) {
    address = url;
    if (settings.connection === 'none') return fail();
    expectPage(url);
    wait();
    onOpening();
    watch();
    isNewEntry = false;
    // A changed `src` would stay in the history.
    frame.contentWindow?.location.replace(url);
  }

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
      const url = parseAddress(pages.at(-1)?.url ?? source.uri);
      if (!url) return onFailed();
      // A "javascript:" address would run as a script with the rights of the app.
      if (url.protocol === 'javascript:' || !admits(url.href)) return;
      former = pages;
      if (frame.src !== url.href || address) return open(url.href);
      // It has come with the app's own page, and somebody can have gone on in it.
      const page = ownWindow(frame);
      const status = page && loadOf(page)?.responseStatus;
      expectPage(url.href, status ? Promise.resolve(isRefusal(status)) : undefined);
      wait();
      if (page && ![url.href, 'about:blank'].includes(page.location.href)) way.push({ url: url.href, state: null });
      watch();
      if (frame.dataset.loaded) void onLoad();
    },
    /** Loads once more what has failed. */
    reload() {
      if (!address) return onFailed();
      if (!former.length)
        former = way
          .pages()
          .slice(-1)
          .filter(({ url }) => url === address);
      open(address);
    },
    goBack() {
      if (!way.steps()) return;
      way.goBack();
      frame.contentWindow?.history.back();
    },
    /** To be called while the frame is still in the page. */
    dispose() {
      clearTimeout(firstPageTimer);
      loads++;
      frame.removeEventListener('load', onLoad);
      window.removeEventListener('message', onMessage);
      if (!openFrames.delete(frame)) return;
      hasLeftPages ||= !ownWindow(frame) || way.steps() > 0;
      // A browser can take the pages out itself, once the frame has gone.
      setTimeout(() => {
        if (hasLeftPages && !openFrames.size) {
          hasLeftPages = false;
          takePlace(false);
        }
        if (isReturning) answerBack();
      });
    },
  };
}
