import { hasPage } from '../base/host.ts';

/** In seconds. Browsers don't keep cookies for longer. */
const maxAge = 400 * 24 * 60 * 60;

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

// Browsers share cookies between all ports of a host, so the name includes the port.
const cookieName = hasPage() ? `vopUser${location.port}` : 'vopUser';
let markInNode = '';

/** Identifies the current session. A cookie, so that all windows and the server can read it. Empty if never set. */
export const userMark = {
  get(): string {
    if (!hasPage()) return markInNode;
    const [, mark = ''] = new RegExp(`(?:^|; )${cookieName}=([^;]*)`).exec(document.cookie) ?? [];
    return decode(mark);
  },
  set(mark: string) {
    markInNode = mark;
    if (!hasPage()) return;
    // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is asynchronous and not in all browsers.
    document.cookie = `${cookieName}=${encodeURIComponent(mark)}; path=/; max-age=${mark ? maxAge : 0}; samesite=lax`;
    // The browser stores the cookie asynchronously. Reading it waits for that, so other windows see the new value.
    void document.cookie;
  },
};
