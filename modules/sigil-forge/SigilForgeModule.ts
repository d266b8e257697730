/*
 * Describes this product to the engine: its screens, its tab, the provider of the sign-in
 * configuration and what happens on login. The editor, the switcher and the download screen are
 * imported on demand, while the small logout button and loader overlay are part of this module.
 * Screen names connect the descriptors, the tab and the prop types.
 */
import type { ComponentDescriptor, EngineModule, MethodDescriptor, TabDescriptor } from '@vop/engine';
import { lazyScreen } from '@vop/platform';
import { Assets, type VopScreenProps } from '@vop/ui-lib';
import type { ComponentProps } from 'react';
import { getAuthConfig } from './authConfig.ts';
import type { DownloadLogoProps } from './DownloadLogoScreen.tsx';
import { getLastChoice, windowBusiness } from './editor/lastChoice.ts';
import { LoaderOverlay } from './LoaderOverlay.tsx';
import { LogoutButton } from './LogoutButton.tsx';
import { ScreenNames } from './screenNames.ts';
import type { SiteSwitcherProps } from './switcher/SiteSwitcherScreen.tsx';

/**
 * Created once here, so that every call of a generator returns the same component.
 */
const editor = lazyScreen(async () => (await import('./editor/SigilForgeScreen.tsx')).SigilForgeScreen);
const switcher = lazyScreen(async () => (await import('./switcher/SiteSwitcherScreen.tsx')).SiteSwitcherScreen);
const download = lazyScreen(async () => (await import('./DownloadLogoScreen.tsx')).DownloadLogoScreen);

/**
 * Adds the props that a caller passes to each screen. Those that the screen gets from its
 * surroundings are left out, so the download screen only asks for `imageUrl`.
 */
declare module '@vop/platform' {
  interface ScreenProps {
    'sigil-forge.SigilForge': object;
    'sigil-forge.SiteSwitcher': Omit<SiteSwitcherProps, 'componentId'>;
    'sigil-forge.DownloadLogo': Omit<DownloadLogoProps, keyof VopScreenProps>;
    'sigil-forge.LoaderOverlay': ComponentProps<typeof LoaderOverlay>;
  }
}

export class SigilForgeModule implements EngineModule {
  components(): ComponentDescriptor[] {
    return [
      { id: ScreenNames.EDITOR, generator: () => editor },
      { id: ScreenNames.SITE_SWITCHER, generator: () => switcher },
      { id: ScreenNames.DOWNLOAD_LOGO, generator: () => download },
      { id: ScreenNames.LOGOUT_BUTTON, generator: () => LogoutButton },
      { id: ScreenNames.LOADER_OVERLAY, generator: () => LoaderOverlay },
    ];
  }

  methods(): MethodDescriptor[] {
    // Hands over the function without calling it, so texts and colors are read only when the
    // configuration is requested.
    return [{ id: 'sigil-forge.authConfigProvider', generator: () => getAuthConfig }];
  }

  /** The state is new, so the editor doesn't have to ask for a newer choice. */
  onLogin(): void {
    // Without the fallback, a missing choice would be stored as the text "null" or "undefined". An
    // empty string means no business.
    windowBusiness.set(String(getLastChoice() ?? ''));
  }

  prefix(): string {
    return 'sigil-forge';
  }

  tabs(): TabDescriptor[] {
    return [
      {
        id: 'sigilForgeHome',
        label: 'Sigil Forge',
        title: 'Sigil Forge',
        biLabel: 'sigilForgeHome',
        screen: ScreenNames.EDITOR,
        icon: Assets.icons.tabs.dashboard,
        selectedIcon: Assets.icons.tabs.dashboardSelected,
      },
    ];
  }
}
