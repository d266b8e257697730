import { parentPort, workerData } from 'node:worker_threads';
import { welcomeSteps } from '@vop/auth';
import { type AppearedEvent, appWindows, screens } from '@vop/platform';
import { createHtmlRenderer, setDevice } from '@vop/platform/htmlRenderer';
import { preloadLinks } from './preloadLinks.ts';
import { start } from './start.ts';

interface Task {
  /** The folder of the browser build. */
  appDir: string;
  locale: string;
  /** Undefined if signed out. */
  user?: { hasBusinesses: boolean };
}

const firstSteps = {
  signedOut: ['/WelcomeScreen.tsx', '/SelectAuthMethodScreen.tsx', '/EnterEmailScreen.tsx'],
  signedIn: ['/SigilForgeScreen.tsx'],
};

// Prerenders the screens that the app opens with, for signed-out users and for signed-in users without a logo. Runs in
// its own thread, because it starts the whole app.
const { appDir, locale, user } = workerData as Task;
const origin = 'https://app.invalid';

const nextScreen = () =>
  new Promise<AppearedEvent>((resolve) => {
    const appearance = screens.onAppeared((event) => {
      appearance.remove();
      resolve(event);
    });
  });

setDevice({ locale });
if (user) appWindows.mark = 'user';
// Answers all requests without a server.
const businesses = user?.hasBusinesses ? [{ businessId: 'business' }] : [];
globalThis.fetch = async () => Response.json(user ? { userInfo: { userId: 'user' }, businesses: { businesses } } : {});

const renderer = createHtmlRenderer();
const first = nextScreen();
start({ origin, hostname: 'app.invalid' });
const { componentId } = await first;
await renderer.add();
if (!user) {
  for (const [button, open] of Object.entries(welcomeSteps)) {
    const next = nextScreen();
    await open(componentId);
    await next;
    await renderer.add(button);
    await screens.popToRoot(componentId);
  }
}
const links = preloadLinks(appDir, firstSteps[user ? 'signedIn' : 'signedOut'], locale);
parentPort?.postMessage({ links, screens: renderer.finish().replaceAll(origin, '') });
