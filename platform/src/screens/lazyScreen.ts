import { createElement, useEffect, useReducer } from 'react';
import type { ScreenComponent } from './types.ts';

interface Code {
  loaded?: ScreenComponent;
  preload(): Promise<ScreenComponent>;
}

function Loading({ code, props }: { code: Code; props: object }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!code.loaded) code.preload().then(redraw, console.error);
  }, [code]);
  return code.loaded ? createElement(code.loaded, props) : null;
}

/**
 * A screen whose code is fetched when it is first shown. The framework waits for `preload`; drawn directly, the
 * screen loads itself and is empty until then. A failed load is not kept, so the next call tries again.
 */
export function lazyScreen(load: () => Promise<ScreenComponent>): ScreenComponent {
  let loading: Promise<ScreenComponent> | undefined;
  const code: Code = {
    async preload() {
      loading ??= load();
      try {
        code.loaded = await loading;
        return code.loaded;
      } catch (error) {
        loading = undefined;
        throw error;
      }
    },
  };
  const draw = (props: object) => createElement(Loading, { code, props });
  return Object.assign(draw, { preload: code.preload });
}
