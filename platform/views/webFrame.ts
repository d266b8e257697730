import type { WebViewProps } from './WebView.tsx';

const about = (source: WebViewProps['source']) => ('uri' in source ? source.uri : (source.baseUrl ?? 'about:blank'));

/** The base follows the document type, which counts only at the very start. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/**
 * Follows the pages of one `<iframe>` from outside, so that they need no script of the app. `props` gives the
 * newest properties; `onLoaded` gets the title of every page that has loaded, as far as the browser tells it.
 */
export function watchFrame(frame: HTMLIFrameElement, props: () => WebViewProps, onLoaded: (title: string) => void) {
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
    // Such a host only carries an answer to the app. Loaded, it would show an error page.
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

  /** Each page after the first brings a new `navigation`, there soon after the former page has gone. */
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
    load(source: WebViewProps['source']) {
      if ('html' in source) {
        if (admits(about(source))) frame.srcdoc = withBase(source.html, source.baseUrl);
        return;
      }
      const { href, protocol } = new URL(source.uri, document.baseURI);
      // Such an address is a script, and would run with the rights of the app.
      if (protocol === 'javascript:') return;
      // A page that is there already reports the move itself. A changed `src` would stay in the history.
      if (navigation()?.currentEntry || admits(href)) frame.contentWindow?.location.replace(href);
    },
    goBack() {
      const current = navigation();
      if (!current?.canGoBack) return;
      const { committed, finished } = current.back();
      // Rejected when another move comes between.
      committed?.catch(() => {});
      finished?.catch(() => {});
    },
    /** To be called while the frame is still in the page. */
    dispose() {
      const steps = navigation()?.currentEntry?.index ?? 0;
      frame.removeEventListener('load', onLoad);
      window.removeEventListener('message', onMessage);
      // Frame and app share one history, and a removed frame leaves its steps behind.
      if (steps > 0) queueMicrotask(() => history.go(-steps));
    },
  };
}
