/** The properties of a web view that concern its pages. */
export interface FrameProps {
  source: { uri: string } | { html: string; baseUrl?: string };
  /** Asked before each page; with false the present page stays. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  onLoadStart?(event: { nativeEvent: { url: string } }): void;
  onNavigationStateChange?(state: { url: string; canGoBack: boolean }): void;
  onMessage?(event: { nativeEvent: { data: string } }): void;
}

const about = (source: FrameProps['source']) => ('uri' in source ? source.uri : (source.baseUrl ?? 'about:blank'));

/** Adds a `<base>` behind the document type, which must stay at the very start. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/**
 * Follows the pages of one `<iframe>` from outside, so that they need no script of the app. `props` gives the
 * newest properties; `onLoaded` gets the title of every page that has loaded, as far as the browser tells it.
 */
export function watchFrame(frame: HTMLIFrameElement, props: () => FrameProps, onLoaded: (title: string) => void) {
  let watched: Navigation | undefined;

  /** Nothing while a page of another origin is shown: the browser keeps it closed. */
  function navigation() {
    try {
      return frame.contentWindow?.navigation;
    } catch {
      return undefined;
    }
  }

  function admits(url: string) {
    const { onShouldStartLoadWithRequest, onLoadStart } = props();
    if (onShouldStartLoadWithRequest?.({ url }) === false) return false;
    onLoadStart?.({ nativeEvent: { url } });
    // An address under ".invalid" only carries an answer to the app. There is no page to load.
    return !new URL(url).hostname.endsWith('.invalid');
  }

  function onNavigate(event: NavigateEvent) {
    const { sameDocument, url } = event.destination;
    if (!sameDocument && event.navigationType !== 'traverse' && !admits(url)) event.preventDefault();
  }

  function reportState() {
    const { source, onNavigationStateChange } = props();
    const current = navigation();
    if ('html' in source) onNavigationStateChange?.({ url: about(source), canGoBack: false });
    else if (current?.currentEntry?.url) {
      onNavigationStateChange?.({ url: current.currentEntry.url, canGoBack: current.canGoBack });
    }
  }

  /** Each page has a `navigation` of its own, which exists shortly after the former page has gone. */
  function watch() {
    const current = navigation();
    if (!current || current === watched) return;
    watched = current;
    current.addEventListener('navigate', onNavigate);
    current.addEventListener('currententrychange', reportState);
    frame.contentWindow?.addEventListener('pagehide', () => setTimeout(watch));
  }

  function onLoad() {
    watch();
    onLoaded(frame.contentDocument?.title ?? '');
    reportState();
  }

  function onMessage({ source, data }: MessageEvent) {
    if (source === frame.contentWindow) props().onMessage?.({ nativeEvent: { data } });
  }

  watch();
  frame.addEventListener('load', onLoad);
  window.addEventListener('message', onMessage);

  return {
    load(source: FrameProps['source']) {
      if ('html' in source) {
        if (admits(about(source))) frame.srcdoc = withBase(source.html, source.baseUrl);
        return;
      }
      const { href, protocol } = new URL(source.uri, document.baseURI);
      // A "javascript:" address would run as a script with the rights of the app.
      if (protocol === 'javascript:') return;
      // A page that has loaded reports the move itself, by "navigate". A new `src` would add to the history.
      if (navigation()?.currentEntry || admits(href)) frame.contentWindow?.location.replace(href);
    },
    goBack() {
      const current = navigation();
      if (!current?.canGoBack) return;
      const { committed, finished } = current.back();
      // Both reject when another navigation interrupts this one.
      committed?.catch(() => {});
      finished?.catch(() => {});
    },
    /** To be called while the frame is still in the page. */
    dispose() {
      const steps = navigation()?.currentEntry?.index ?? 0;
      frame.removeEventListener('load', onLoad);
      window.removeEventListener('message', onMessage);
      // Frame and app share one history, in which a removed frame would leave its entries behind.
      if (steps > 0) queueMicrotask(() => history.go(-steps));
    },
  };
}
