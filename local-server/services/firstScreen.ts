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

const drawn = new Map<string, Promise<string>>();

/** The app's code ends with a message that holds the screen. */
const draw = (code: string, workerData: Viewer & { appDir: string }) =>
  new Promise<string>((resolve, reject) => {
    const worker = new Worker(code, { workerData, stdout: true });
    worker.once('error', reject);
    worker.once('exit', () => reject(new Error('The first screen was not drawn')));
    worker.once('message', (html: string) => {
      resolve(html);
      void worker.terminate();
    });
  });

/** The first screen as HTML. The app itself draws it, once for all who see the same. */
export function drawFirstScreen({ appDir, drawingCode }: Required<BuiltApp>, viewer: Viewer): Promise<string> {
  const key = appDir + JSON.stringify(viewer);
  const known = drawn.get(key);
  if (known) return known;
  const drawing = draw(drawingCode, { appDir, ...viewer }).catch((error) => {
    // The browser's app draws it then, only later.
    console.error(error);
    return '';
  });
  drawn.set(key, drawing);
  return drawing;
}
