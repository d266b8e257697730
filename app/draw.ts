import { parentPort, workerData } from 'node:worker_threads';
import { type AppearedEvent, homeMark, screens, tabs } from '@vop/platform';
import { drawFor, drawScreen } from '@vop/platform/draw';
import { linksToScripts } from './neededScripts.ts';
import { start } from './start.ts';

interface Task {
  /** The app as it is built for the browser. */
  appDir: string;
  locale: string;
  /** Absent for somebody who is signed out. */
  user?: { hasBusinesses: boolean };
}

const firstSteps = {
  signedOut: ['/WelcomeScreen.tsx', '/SelectAuthMethodScreen.tsx'],
  signedIn: ['/SigilForgeScreen.tsx'],
};

// Draws the screen with which the app opens: for somebody who has never used it, or for a user who begins anew. It runs in
// a thread of its own, since an app is started for it.
const { appDir, locale, user } = workerData as Task;
const origin = 'https://app.invalid';

drawFor({ locale });
if (user) {
  tabs.mark = 'user';
  homeMark.set('user');
}
// No server is asked for anything.
const businesses = user?.hasBusinesses ? [{ businessId: 'business' }] : [];
globalThis.fetch = async () => Response.json(user ? { userInfo: { userId: 'user' }, businesses: { businesses } } : {});

const appeared = new Promise<AppearedEvent>((resolve) => screens.onAppeared(resolve));
start({ origin, hostname: 'app.invalid' });
const { componentName } = await appeared;
const links = linksToScripts(appDir, firstSteps[user ? 'signedIn' : 'signedOut'], locale);
const html = await drawScreen(componentName);
parentPort?.postMessage(links + html.replaceAll(origin, ''));
