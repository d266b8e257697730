import { createElement, useEffect, useReducer } from 'react';
import { whenIdle } from '../base/idle.ts';
import { loadPlayer } from '../services/animationPlayer.ts';
import type { ScreenComponent } from './types.ts';

interface LazyScreen {
  loaded?: ScreenComponent;
  preload(): Promise<ScreenComponent>;
}

let loadRest = async () => {};

/** Sets a function that runs after a screen's code has loaded. The screen waits for it, for example for its texts. */
export function loadWithScreens(load: typeof loadRest): void {
  loadRest = load;
}

const notLoaded = new Set<LazyScreen>();
let isPreloading = false;

/**
 * Loads the code of all remaining screens one by one, so that they also open offline. Stops at the first failure. The
 * next call continues.
 */
export async function preloadScreens() {
  if (isPreloading) return;
  isPreloading = true;
  try {
    await whenIdle();
    // First, because a screen that isn't loaded yet opens with a spinner.
    await loadPlayer();
    for (const { preload } of notLoaded) {
      await whenIdle();
      await preload();
    }
  } catch (error) {
    console.warn('Failed to preload all screens:', error);
  } finally {
    isPreloading = false;
  }
}

function Loading({ screen, props }: { screen: LazyScreen; props: object }) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!screen.loaded) screen.preload().then(rerender, console.error);
  }, [screen]);
  return screen.loaded ? createElement(screen.loaded, props) : null;
}

/**
 * A screen whose code loads when it first opens, or in the background after the start. The framework waits for
 * `preload`. If rendered directly, the screen is empty until it has loaded. If `preload` fails, it can be called again.
 */
export function lazyScreen(load: () => Promise<ScreenComponent>): ScreenComponent {
  let loading: Promise<ScreenComponent> | undefined;
  const loadAll = async () => {
    const component = await load();
    await loadRest();
    return component;
  };
  const screen: LazyScreen = {
    async preload() {
      loading ??= loadAll();
      try {
        screen.loaded = await loading;
        notLoaded.delete(screen);
        return screen.loaded;
      } catch (error) {
        loading = undefined;
        throw error;
      }
    },
  };
  notLoaded.add(screen);
  const component = (props: object) => createElement(Loading, { screen, props });
  return Object.assign(component, { preload: screen.preload });
}
