import { lazyScreen, type ScreenComponent, screens } from '@vop/platform';
import { ErrorScreen } from './ErrorScreen.tsx';

/** The UI library's own screens have a file each here, since an import of its index would fetch all of it. */
const coreScreens: Record<string, ScreenComponent> = {
  'core.KillSwitchScreen': lazyScreen(async () => (await import('./KillSwitchScreen.tsx')).KillSwitchScreen),
  'core.LoadingScreen': lazyScreen(async () => (await import('./LoadingScreen.ts')).LoadingScreen),
  // Shown when its code might not arrive either.
  'core.ErrorScreen': ErrorScreen,
  'core.InAppNotification': lazyScreen(async () => (await import('./InAppNotification.ts')).InAppNotification),
};

export function registerComponents(registerComponent: (id: string, generator: () => ScreenComponent) => void) {
  for (const [id, screen] of Object.entries(coreScreens)) registerComponent(id, () => screen);
}

/** Straight with the screens, since too little space stops the start before there is a module registry. */
export function registerNoStorageLeftScreen() {
  screens.register('core.NoStorageLeftScreen', () =>
    lazyScreen(async () => (await import('./NoStorageLeftScreen.tsx')).NoStorageLeftScreen),
  );
}
