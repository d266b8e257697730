import { Worker } from 'node:worker_threads';

/** Everything that the first screens depend on. */
export interface Viewer {
  locale: string;
  /** Undefined if signed out. */
  user?: { hasBusinesses: boolean };
}

interface Prerendered {
  /** Preload links for the scripts that the screens need. */
  links: string;
  /** HTML. */
  screens: string;
}

const nothing: Prerendered = { links: '', screens: '' };
const cache = new Map<string, Promise<Prerendered>>();

/** Limits parallel threads, because clients can request the page in hundreds of languages, even made-up ones. */
const maxThreads = 4;
let threads = 0;

/** Runs the app's code in a thread, which posts the screens when it is done. */
const runThread = (script: string, workerData: Viewer & { appDir: string }) =>
  new Promise<Prerendered>((resolve, reject) => {
    const worker = new Worker(script, { workerData, stdout: true });
    worker.once('error', reject);
    worker.once('exit', () => reject(new Error('The first screens were not rendered')));
    worker.once('message', (prerendered: Prerendered) => {
      resolve(prerendered);
      void worker.terminate();
    });
  });

/**
 * Prerenders the first screens with the app's own code, and caches the result. Returns no screens if that fails or
 * too many are in progress. The app in the browser then renders them itself.
 */
export function prerenderInThread(script: string, appDir: string, viewer: Viewer): Promise<Prerendered> {
  const key = appDir + JSON.stringify(viewer);
  const cached = cache.get(key);
  if (cached) return cached;
  if (threads === maxThreads) return Promise.resolve(nothing);
  threads++;
  const prerendered = runThread(script, { appDir, ...viewer })
    .catch((error) => {
      console.error(error);
      return nothing;
    })
    .finally(() => threads--);
  cache.set(key, prerendered);
  return prerendered;
}
