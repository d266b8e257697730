import { parentPort, workerData } from 'node:worker_threads';
import { welcomeSteps } from '@vop/auth';
import { type AppearedEvent, appWindows, screens } from '@vop/platform';
import { createDrawing, drawFor } from '@vop/platform/draw';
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

// Draws the screens with which the app opens: for somebody who has never used it, or for a user who begins anew. It runs in
// a thread of its own, since an app is started for it.
const { appDir, locale, user } = workerData as Task;
const origin = 'https://app.invalid';

const nextScreen = () =>
  new Promise<AppearedEvent>((resolve) => {
    const appearance = screens.onAppeared((event) => {
      appearance.remove();
      resolve(event);
    });
  });

drawFor({ locale });
if (user) appWindows.mark = 'user';
// No server is asked for anything.
const businesses = user?.hasBusinesses ? [{ businessId: 'business' }] : [];
globalThis.fetch = async () => Response.json(user ? { userInfo: { userId: 'user' }, businesses: { businesses } } : {});

const drawing = createDrawing();
const first = nextScreen();
start({ origin, hostname: 'app.invalid' });
const { componentId } = await first;
await drawing.add();
if (!user) {
  for (const [button, open] of Object.entries(welcomeSteps)) {
    const next = nextScreen();
    await open(componentId);
    await next;
    await drawing.add(button);
    await screens.popToRoot(componentId);
  }
}
const links = linksToScripts(appDir, firstSteps[user ? 'signedIn' : 'signedOut'], locale);
parentPort?.postMessage({ links, screen: drawing.finish().replaceAll(origin, '') });
