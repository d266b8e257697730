import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { linksToEditor } from '../editor/editorPage.ts';
import { cookieName, signedIn } from './access.ts';
import { browserLanguage } from './language.ts';
import { prerenderInThread, type Viewer } from './prerenderInThread.ts';
import type { ServerState } from './state.ts';

export interface BuiltApp {
  /** The folder of the browser build. */
  appDir: string;
  /** The script that prerenders the first screens. Without it, the page is empty at first. */
  prerenderScript?: string;
}

/** The app renders into this element. */
const root = '<div id="root"></div>';

/** The mark of the device's session: its number, a dot, and the user's id, or "left" or "nobody" after a sign-out. */
const markOf = (c: Context) => getCookie(c, cookieName(c, 'vopUser')) ?? '';

/**
 * Whether the request would include a session cookie. Browsers leave it out if the user follows a link from another
 * site.
 */
const canIncludeSession = (c: Context) => /^(none|same-origin|same-site)$/.test(c.req.header('Sec-Fetch-Site') ?? '');

interface Opening {
  viewer: Viewer;
  /** Whether the app opens on its first screen. Otherwise it continues where the user left off. */
  isAtStart: boolean;
}

/**
 * Who the app will open for, or undefined if only the app can tell. The app stores the signed-in user in a cookie, because
 * the session stays valid if the server didn't hear of a sign-out.
 */
function openingOf(c: Context, state: ServerState): Opening | undefined {
  const locale = browserLanguage(c);
  const marked = markOf(c).replace(/^\d+\./, '');
  const signedOut = { viewer: { locale }, isAtStart: true };
  if (marked === 'left' || marked === 'nobody') return signedOut;
  const account = signedIn(c, state);
  if (!account) return marked && !canIncludeSession(c) ? undefined : signedOut;
  if (account.id !== marked) return undefined;
  const hasBusinesses = state.businesses.some(({ record }) => record.ownerId === account.id);
  const isAtStart = !account.logo && !account.userProps.sigilForgeBusiness;
  return { viewer: { locale, user: { hasBusinesses } }, isAtStart };
}

/** Tells the app that the session has ended, so that it doesn't briefly show the user's stored data. */
const signedOutTag = (c: Context, state: ServerState) =>
  signedIn(c, state) || !canIncludeSession(c) ? '' : html`<meta name="signed-out" content="${markOf(c)}">`;

/** The page includes the first screens, unless the app will open a different one. */
export async function sendPage(c: Context, state: ServerState, { appDir, prerenderScript }: BuiltApp) {
  const built = await readFile(join(appDir, 'index.html'), 'utf8');
  const page = built.replace('</head>', (end) => signedOutTag(c, state) + end);
  const opening = c.req.query('link') === undefined ? openingOf(c, state) : undefined;
  if (!prerenderScript || !opening) return c.html(page);
  const { viewer, isAtStart } = opening;
  const { links, screens } = await prerenderInThread(prerenderScript, appDir, viewer);
  const editorLinks = viewer.user ? await linksToEditor() : '';
  return c.html(page.replace(root, () => editorLinks + links + root + (isAtStart ? screens : '')));
}
