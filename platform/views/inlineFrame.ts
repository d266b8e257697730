import { type FrameCallbacks, type FrameController, type InlineSource, requestLoad } from './webFrame.ts';

/** Adds a `<base>` after the doctype, which must stay first. */
function withBase(html: string, baseUrl?: string) {
  if (!baseUrl) return html;
  const base = `<base href="${baseUrl.replaceAll('"', '&quot;')}">`;
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + base);
}

/** Shows HTML from the app in an iframe. It has no history and can't fail to load. */
export function controlInlineFrame(frame: HTMLIFrameElement, { props, onLoaded }: FrameCallbacks): FrameController {
  let url = '';
  const onLoad = () => {
    // New iframes first load a blank page.
    if (!url) return;
    props().onNavigationStateChange?.({ url, canGoBack: false });
    onLoaded('');
  };
  frame.addEventListener('load', onLoad);

  return {
    open(html) {
      const { baseUrl } = props().source as InlineSource;
      url = baseUrl ?? 'about:blank';
      if (requestLoad(props(), url)) frame.srcdoc = withBase(html, baseUrl);
    },
    reload() {},
    goBack() {},
    dispose: () => frame.removeEventListener('load', onLoad),
  };
}
