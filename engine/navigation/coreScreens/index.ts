import { lazyScreen, type ScreenComponent, screens } from '@vop/platform';

const coreScreens: Record<string, () => ScreenComponent> = {
  'core.KillSwitchScreen': () => lazyScreen(async () => (await import('./KillSwitchScreen.tsx')).KillSwitchScreen),
  'core.LoadingScreen': () => lazyScreen(async () => (await import('./LoadingScreen.ts')).LoadingScreen),
  'core.ErrorScreen': () => lazyScreen(async () => (await import('./ErrorScreen.tsx')).ErrorScreen),
  'core.InAppNotification': () => lazyScreen(async () => (await import('./InAppNotification.ts')).InAppNotification),
};

export function registerComponents(registerComponent: (id: string, generator: () => ScreenComponent) => void) {
  for (const [id, generator] of Object.entries(coreScreens)) registerComponent(id, generator);
}

/** Straight with the screens, since too little space stops the start before there is a module registry. */
export function registerNoStorageLeftScreen() {
  screens.register('core.NoStorageLeftScreen', () =>
    lazyScreen(async () => (await import('./NoStorageLeftScreen.tsx')).NoStorageLeftScreen),
  );
}
