import { createElement, useEffect, useReducer } from 'react';
import { whenIdle } from '../base/idle.ts';
import type { ScreenComponent } from './types.ts';

interface Code {
  loaded?: ScreenComponent;
  preload(): Promise<ScreenComponent>;
}

let complete = async () => {};

/**
 * Tells what a screen needs besides its code, such as texts that come with it. The packages above know. It is fetched with
 * the code, so that a screen which is there opens whatever others lack.
 */
export function completeScreens(fetchRest: typeof complete): void {
  complete = fetchRest;
}

const missing = new Set<Code>();
let isFetching = false;

/**
 * Fetches what is still missing of the screens' code, one after another, so that every screen opens without a connection,
 * too. A failure ends it, and the next call goes on.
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
    console.warn('Not everything could be fetched ahead', error);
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
 * A screen whose code is fetched when it is first shown, or ahead once the app stands. The framework waits for
 * `preload`; drawn directly, the screen loads itself and is empty until then. A failed load is not kept, so the next
 * call tries again.
 */
export function lazyScreen(load: () => Promise<ScreenComponent>): ScreenComponent {
  let loading: Promise<ScreenComponent> | undefined;
  const loadWhole = async () => {
    const screen = await load();
    await complete();
    return screen;
  };
  const code: Code = {
    async preload() {
      loading ??= loadWhole();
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
