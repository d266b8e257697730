import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { linksToEditor } from '../editor/editorPage.ts';
import { signedIn } from './access.ts';
import { type BuiltApp, drawFirstScreen, type Viewer } from './firstScreen.ts';
import { browserLanguage } from './language.ts';
import type { ServerState } from './state.ts';

/** Where the app draws itself. */
const root = '<div id="root"></div>';

/**
 * For whom the app will open, or nothing where only the app can tell. It marks in cookies who is signed in on the device,
 * since a session outlives a sign-out that the server has not heard of, and whether that user's home screen is as at first.
 */
function viewerOf(c: Context, state: ServerState): Viewer | undefined {
  const locale = browserLanguage(c);
  const mark = getCookie(c, 'vopUser');
  const userId = signedIn(c, state)?.id;
  if (mark === 'left' || mark === 'nobody') return { locale };
  if (!userId) {
    // The session has ended. The app must not show for a moment what it has stored of the user.
    if (mark) setCookie(c, 'vopUser', 'nobody', { path: '/', sameSite: 'Strict' });
    return { locale };
  }
  if (userId !== mark || userId !== getCookie(c, 'vopHome')) return undefined;
  return { locale, user: { hasBusinesses: state.businesses.some(({ record }) => record.ownerId === userId) } };
}

/** The app's page, with the first screen unless a link opens another one. */
export async function sendPage(c: Context, state: ServerState, { appDir, drawingCode }: BuiltApp) {
  const page = await readFile(join(appDir, 'index.html'), 'utf8');
  const viewer = c.req.query('link') === undefined ? viewerOf(c, state) : undefined;
  if (!drawingCode || !viewer) return c.html(page);
  const firstScreen = await drawFirstScreen({ appDir, drawingCode }, viewer);
  const links = viewer.user ? await linksToEditor() : '';
  return c.html(page.replace(root, () => links + root + firstScreen));
}
