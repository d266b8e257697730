/*
 * Prepares the state that the library's components share: hosts, constants, tokens, default props,
 * assets, presets and screens. All of it is set up synchronously except the typography, which is
 * loaded again when the locale is ready.
 */
import { UIComponent, View } from '@vop/controls';
import { lazyScreen, screens, translateSystemTexts } from '@vop/platform';
import { createElement } from 'react';
import { UIManager } from 'react-native';
import { registerAssets } from './assets/index.ts';
import { type ServiceHosts, serviceHosts } from './services/serviceHosts.ts';
import { uiI18n } from './strings/index.ts';
import { extendConstants } from './style/constants.ts';
import { setupCommonStyle } from './style/navigation/commonStyle.ts';
import { NavigationConstants } from './style/navigation/NavigationConstants.ts';
import { registerPresets } from './style/presets/index.ts';
import { loadStyleTokens, reloadTypography } from './style/tokens.ts';

/**
 * The button's module is imported on demand, so registering it below does not load it.
 */
const loaderButton = lazyScreen(
  async () => (await import('./components/NavigationComponents/TopBarButtonLoader.tsx')).TopBarButtonLoader,
);

/** Loads the design tokens, assets, presets and screen options. Call it once, before the first render. */
export function setupUiLibrary(hosts?: Partial<ServiceHosts>) {
  // Changes the shared object in place, so modules that imported it see the new hosts. Hosts that
  // are left out keep their defaults.
  Object.assign(serviceHosts, hosts);
  extendConstants();
  loadStyleTokens();
  UIComponent.defaultProps = {
    onError: (error) => console.error(error),
    renderError: createElement(View),
  };
  registerAssets();
  registerPresets();
  setupCommonStyle();
  translateSystemTexts((key) => uiI18n.i18n(`Phone.${key}`));
  screens.register(NavigationConstants.componentsNames.LOADER_BUTTON, () => loaderButton);
  UIManager.setLayoutAnimationEnabledExperimental?.(true);
  // Runs after setup has returned, so a first render may still use the typography loaded above.
  uiI18n.getLocaleWhenReady().then(reloadTypography, console.error);
}
