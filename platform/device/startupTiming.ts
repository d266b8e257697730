import { hasPage } from '../base/host.ts';

let ids: string[] = [];
let observer: MutationObserver | undefined;

function stopAndClear() {
  observer?.disconnect();
  observer = undefined;
  ids = [];
}

/** Reports when a view with one of the registered native ids is ready for use. */
export const StartupTiming = {
  registerTTINativeIds(nativeIds: string[]) {
    ids = [...nativeIds];
  },
  registerTTICompletedListener(listener: (nativeId: string, time: number) => void) {
    if (!hasPage()) return;
    const check = () => {
      const found = ids.filter((id) => document.getElementById(id));
      ids = ids.filter((id) => !found.includes(id));
      for (const id of found) {
        // The first frame shows the view. By the second, it responds to touches.
        requestAnimationFrame(() => requestAnimationFrame(() => listener(id, Date.now())));
      }
    };
    observer?.disconnect();
    observer = new MutationObserver(check);
    observer.observe(document.body, { childList: true, subtree: true });
    check();
  },
  getIntervalBounds: async (): Promise<string | undefined> => undefined,
  stopAndClear,
};
