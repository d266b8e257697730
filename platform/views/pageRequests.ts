import type { FrameWindow } from './pageLoad.ts';

/** Something that the user opens from a page, with a link or a form. */
export interface PageRequest {
  url: string;
  /** "result": the server's answer to a form. "nothing": a download or another app, so the page stays. */
  opens: 'page' | 'result' | 'nothing';
}

const pageProtocols = ['https:', 'http:', 'data:', 'blob:'];

const withoutHash = (url: string) => url.replace(/#.*/, '');

function requestOfClick({ target, ctrlKey, metaKey, shiftKey }: MouseEvent): PageRequest | undefined {
  const link = (target as Element).closest<HTMLAnchorElement>('a[href]');
  const opensNewWindow = ctrlKey || metaKey || shiftKey || link?.target === '_blank';
  if (!link || opensNewWindow || link.protocol === 'javascript:') return;
  const isWithinPage = link.hash && withoutHash(link.href) === withoutHash(link.ownerDocument.URL);
  if (isWithinPage) return;
  const opensPage = pageProtocols.includes(link.protocol) && !link.hasAttribute('download');
  return { url: link.href, opens: opensPage ? 'page' : 'nothing' };
}

function requestOfForm({ target, submitter }: SubmitEvent): PageRequest {
  const form = target as HTMLFormElement;
  const attribute = (name: string) => submitter?.getAttribute(`form${name}`) ?? form.getAttribute(name) ?? '';
  const { href } = new URL(attribute('action') || form.ownerDocument.URL, form.baseURI);
  if (/^post$/i.test(attribute('method'))) return { url: href, opens: 'result' };
  const fields = [...new FormData(form, submitter)].map(([name, value]) => [name, String(value)]);
  return { url: `${href.replace(/[?#].*/, '')}?${new URLSearchParams(fields)}`, opens: 'page' };
}

/** Calls `onRequest` before a link or a form of the page opens something. Return false to prevent it. */
export function interceptRequests(page: FrameWindow, onRequest: (request: PageRequest) => boolean) {
  const intercept = (event: Event, request?: PageRequest) => {
    if (request && !onRequest(request)) event.preventDefault();
  };
  page.addEventListener('click', (event) => event.defaultPrevented || intercept(event, requestOfClick(event)));
  page.addEventListener('submit', (event) => event.defaultPrevented || intercept(event, requestOfForm(event)));
}
