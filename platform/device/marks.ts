import { hasPage } from '../base/host.ts';

/** Seconds. Browsers keep no cookie for longer. */
const longest = 400 * 24 * 60 * 60;

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

/**
 * A word that every window can read, and whoever sends the page: it is a cookie. Empty when nobody has set it. The browser
 * shares cookies between all ports of a host, so the name holds the page's.
 */
function createMark(name: string) {
  const cookieName = hasPage() ? name + location.port : name;
  let withoutPage = '';
  return {
    get(): string {
      if (!hasPage()) return withoutPage;
      const [, mark = ''] = new RegExp(`(?:^|; )${cookieName}=([^;]*)`).exec(document.cookie) ?? [];
      return decode(mark);
    },
    set(mark: string) {
      withoutPage = mark;
      if (!hasPage()) return;
      // biome-ignore lint/suspicious/noDocumentCookie: the other way takes effect later, and not every browser has it.
      document.cookie = `${cookieName}=${encodeURIComponent(mark)}; path=/; max-age=${mark ? longest : 0}; samesite=lax`;
      // The browser stores it a moment later, but before it answers this: other windows may look once they are told.
      void document.cookie;
    },
  };
}

/** Says who is signed in. */
export const userMark = createMark('vopUser');

/** The user whose next start opens the home screen as it is for everybody, so that it can come with the page. */
export const homeMark = createMark('vopHome');
