import { createElement, useEffect, useReducer } from 'react';
import { whenIdle } from '../base/idle.ts';
import type { ScreenComponent } from './types.ts';

interface Code {
  loaded?: ScreenComponent;
  preload(): Promise<ScreenComponent>;
}

let complete = async () => {};

/** Sets a function that loads whatever screens need besides their code, such as their texts. Runs after every load. */
export function completeScreens(loadRest: typeof complete): void {
  complete = loadRest;
}

const missing = new Set<Code>();
let isFetching = false;

/**
 * Loads the code of all remaining screens one by one, so that they also open offline. Stops at the first failure. The
 * next call continues.
 */
export async function fetchMissing() {
  if (isFetching) return;
  isFetching = true;
  try {
    for (const { preload } of missing) {
      await whenIdle();
      await preload();
    }
  } catch (error) {
    console.warn('Failed to preload all screens:', error);
  } finally {
    isFetching = false;
  }
}

function Loading({ code, props }: { code: Code; props: object }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!code.loaded) code.preload().then(redraw, console.error);
  }, [code]);
  return code.loaded ? createElement(code.loaded, props) : null;
}

/**
 * A screen whose code loads when it first opens, or in the background after the start. The framework waits for
 * `preload`. If rendered directly, the screen is empty until it has loaded. After a failure, the next call tries again.
 */
export function lazyScreen(load: () => Promise<ScreenComponent>): ScreenComponent {
  let loading: Promise<ScreenComponent> | undefined;
  const loadAll = async () => {
    const screen = await load();
    await complete();
    return screen;
  };
  const code: Code = {
    async preload() {
      loading ??= loadAll();
      try {
        code.loaded = await loading;
        missing.delete(code);
        return code.loaded;
      } catch (error) {
        loading = undefined;
        throw error;
      }
    },
  };
  missing.add(code);
  const draw = (props: object) => createElement(Loading, { code, props });
  return Object.assign(draw, { preload: code.preload });
}
