import { lazyScreen, type ScreenComponent, screens } from '@vop/platform';
import {
  ERROR_SCREEN,
  IN_APP_NOTIFICATION,
  KILL_SWITCH_SCREEN,
  LOADING_SCREEN,
  NO_STORAGE_LEFT_SCREEN,
} from '../screenIds.ts';
import { ErrorScreen } from './ErrorScreen.tsx';
import { LoadingScreen } from './LoadingScreen.ts';

interface Services {
  registerComponent(id: string, generator: () => ScreenComponent): void;
  /** The URL of this app's page in the store. */
  getStoreLink(): string | undefined;
}

/**
 * Registers the engine's own screens. Those from the UI library have files of their own, because `import()` of the
 * library would load all of it.
 */
export function registerComponents({ registerComponent, getStoreLink }: Services) {
  const coreScreens: Record<string, ScreenComponent> = {
    [KILL_SWITCH_SCREEN]: lazyScreen(async () =>
      (await import('./KillSwitchScreen.tsx')).createKillSwitchScreen(getStoreLink),
    ),
    // Not lazy: these two are shown while other code is still loading, or couldn't be loaded.
    [LOADING_SCREEN]: LoadingScreen,
    [ERROR_SCREEN]: ErrorScreen,
    [IN_APP_NOTIFICATION]: lazyScreen(async () => (await import('./InAppNotification.ts')).InAppNotification),
  };
  for (const [id, screen] of Object.entries(coreScreens)) registerComponent(id, () => screen);
}

/** Doesn't use the module registry, because a start without enough space stops before there is one. */
export function registerNoStorageLeftScreen() {
  screens.register(NO_STORAGE_LEFT_SCREEN, () =>
    lazyScreen(async () => (await import('./NoStorageLeftScreen.tsx')).NoStorageLeftScreen),
  );
}
