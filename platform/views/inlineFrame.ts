import { allowsLoad, type FrameWatcher, type InlineSource, type WebFrame } from './webFrame.ts';

/** Adds a `<base>` after the doctype, which must stay first. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/** Shows HTML from the app in an iframe. It has no history and can't fail to load. */
export function watchInlineFrame(frame: HTMLIFrameElement, { props, onLoaded }: FrameWatcher): WebFrame {
  let url = '';
  const onLoad = () => {
    // New iframes first load a blank page.
    if (!url) return;
    props().onNavigationStateChange?.({ url, canGoBack: false });
    onLoaded('');
  };
  frame.addEventListener('load', onLoad);

  return {
    load({ html, baseUrl }: InlineSource) {
      url = baseUrl ?? 'about:blank';
      if (allowsLoad(props(), url)) frame.srcdoc = withBase(html, baseUrl);
    },
    reload() {},
    goBack() {},
    dispose: () => frame.removeEventListener('load', onLoad),
  };
}
