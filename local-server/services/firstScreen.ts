import { Worker } from 'node:worker_threads';

export interface BuiltApp {
  /** As it is built for the browser. */
  appDir: string;
  /** Its code that draws the first screen. Without it, the page comes empty. */
  drawingCode?: string;
}

/** What the first screen depends on. */
export interface Viewer {
  locale: string;
  /** Absent for somebody who is signed out. */
  user?: { hasBusinesses: boolean };
}

interface FirstScreen {
  /** To the scripts that it needs. */
  links: string;
  /** As HTML. */
  screen: string;
}

const nothing: FirstScreen = { links: '', screen: '' };
const drawn = new Map<string, Promise<FirstScreen>>();

/** Threads at once. Anybody can ask in hundreds of languages, real or not. */
const mostThreads = 4;
let threads = 0;

/** The app's code ends with a message that holds the screen. */
const draw = (code: string, workerData: Viewer & { appDir: string }) =>
  new Promise<FirstScreen>((resolve, reject) => {
    const worker = new Worker(code, { workerData, stdout: true });
    worker.once('error', reject);
    worker.once('exit', () => reject(new Error('The first screen was not drawn')));
    worker.once('message', (firstScreen: FirstScreen) => {
      resolve(firstScreen);
      void worker.terminate();
    });
  });

/**
 * The first screen. The app itself draws it, once for all who see the same. Nothing when that fails, or while many
 * others are being drawn: the browser's app does it then, only later.
 */
export function drawFirstScreen({ appDir, drawingCode }: Required<BuiltApp>, viewer: Viewer): Promise<FirstScreen> {
  const key = appDir + JSON.stringify(viewer);
  const known = drawn.get(key);
  if (known) return known;
  if (threads === mostThreads) return Promise.resolve(nothing);
  threads++;
  const drawing = draw(drawingCode, { appDir, ...viewer })
    .catch((error) => {
      console.error(error);
      return nothing;
    })
    .finally(() => threads--);
  drawn.set(key, drawing);
  return drawing;
}
