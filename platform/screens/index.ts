export { CoveredContext } from './CoveredContext.ts';
export { InsetsContext } from './InsetsContext.ts';
export { layout } from './layout.ts';
export { lazyScreen, loadWithScreens } from './lazyScreen.ts';
export { pushScreen, showModal } from './open.ts';
export { isFirstScreenPrerendered } from './prerenderedScreens.ts';
export type * from './screenProps.ts';
export { screens } from './screens.ts';
export type {
  AppearedEvent,
  ButtonPressedEvent,
  Command,
  CommandParams,
  Layout,
  Options,
  ScreenComponent,
  Screens,
  TabSelectedEvent,
  TopBarButton,
} from './types.ts';
