import { Worker } from 'node:worker_threads';

export interface BuiltApp {
  /** The folder of the browser build. */
  appDir: string;
  /** The script that prerenders the first screens. Without it, the page is empty at first. */
  prerenderScript?: string;
}

/** Everything that the first screen depends on. */
export interface Viewer {
  locale: string;
  /** Undefined if signed out. */
  user?: { hasBusinesses: boolean };
}

interface FirstScreen {
  /** Preload links for the scripts that the screen needs. */
  links: string;
  /** HTML. */
  screen: string;
}

const emptyScreen: FirstScreen = { links: '', screen: '' };
const prerendered = new Map<string, Promise<FirstScreen>>();

/** Limits parallel threads, because clients can request the page in hundreds of languages, even made-up ones. */
const maxThreads = 4;
let threads = 0;

/** Runs the app's code in a thread, which posts the screen when it is done. */
const prerender = (script: string, workerData: Viewer & { appDir: string }) =>
  new Promise<FirstScreen>((resolve, reject) => {
    const worker = new Worker(script, { workerData, stdout: true });
    worker.once('error', reject);
    worker.once('exit', () => reject(new Error('The first screen was not rendered')));
    worker.once('message', (firstScreen: FirstScreen) => {
      resolve(firstScreen);
      void worker.terminate();
    });
  });

/**
 * Prerenders the first screens with the app's own code, and caches the result. Returns an empty page if that fails or
 * too many are in progress. The app in the browser then renders them itself.
 */
export function prerenderFirstScreen(
  { appDir, prerenderScript }: Required<BuiltApp>,
  viewer: Viewer,
): Promise<FirstScreen> {
  const key = appDir + JSON.stringify(viewer);
  const cached = prerendered.get(key);
  if (cached) return cached;
  if (threads === maxThreads) return Promise.resolve(emptyScreen);
  threads++;
  const firstScreen = prerender(prerenderScript, { appDir, ...viewer })
    .catch((error) => {
      console.error(error);
      return emptyScreen;
    })
    .finally(() => threads--);
  prerendered.set(key, firstScreen);
  return firstScreen;
}
