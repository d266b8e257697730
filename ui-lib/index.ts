export * from '@vop/controls';
export type { Animations, AnimationTemplate } from './assets/animations/index.ts';
export type { PictureGroups } from './assets/index.ts';
export * from './components/ActionSheet/ActionSheet.tsx';
export * from './components/Alert/showAlert.ts';
export * from './components/Avatar/Avatar.tsx';
export * from './components/AvatarStrip/AvatarStrip.tsx';
export * from './components/ConnectivityBar/ConnectivityBar.tsx';
export { Dialog } from './components/Dialog/Dialog.tsx';
export * from './components/Divider/Divider.tsx';
export * from './components/ErrorScreen/ErrorScreen.tsx';
export * from './components/ErrorSection/ErrorSection.tsx';
export * from './components/GridView/GridListItem.tsx';
export * from './components/GridView/GridView.tsx';
export { Image } from './components/Image/Image.tsx';
export * from './components/InAppNotification/InAppNotification.tsx';
export * from './components/Label/Label.tsx';
export { List } from './components/List/List.ts';
export type { ListItemProps } from './components/List/listItemProps.ts';
export * from './components/Loader/Loader.tsx';
export {
  LottieAnimation,
  type LottieAnimationHandle,
  type LottieAnimationProps,
} from './components/LottieAnimation/LottieAnimation.tsx';
export { MainInput } from './components/MainInput/MainInput.tsx';
export { NavigationComponents } from './components/NavigationComponents/TopBarButtonLoader.tsx';
export { PriceInput, type PriceInputProps } from './components/PriceInput/PriceInput.tsx';
export * from './components/SearchInput/SearchInput.tsx';
export * from './components/SkeletonView/SkeletonView.tsx';
export * from './components/TimeInput/TimeInput.tsx';
export { Validators } from './components/Validators/Validators.ts';
export { asConnectedKeyboard } from './screenShell/asConnectedKeyboard.tsx';
export * from './screenShell/asVopComponent.tsx';
export * from './screenShell/asVopScreen.tsx';
export {
  dismissActionSheet,
  dismissFooter,
  openActionSheet,
  setErrorBoundaryProps,
  showFooter,
  toggleToast,
} from './screenShell/GlobalUiStore.tsx';
export { Ids } from './screenShell/Ids.ts';
export * from './screenShell/index.ts';
export { showToast } from './screenShell/showToast.ts';
export {
  AvatarService,
  type ConnectionListenerProps,
  type ConnectionProps,
  FontLoadService,
  ImageService,
  LocationServices,
  type PlacePrediction,
  VopMediaApi,
  withConnectionState,
} from './services/index.ts';
export { pressReporter } from './services/pressReporter.ts';
export type { ServiceHosts } from './services/serviceHosts.ts';
export { setupUiLibrary } from './start.ts';
export { PaletteColors } from './style/colors.ts';
export { NavigationConstants, StatusBarStyle } from './style/navigation/NavigationConstants.ts';
export { NavigationStyle } from './style/navigation/NavigationStyle.ts';
export { VopNavigation } from './style/navigation/VopNavigation.ts';
export { Dividers } from './style/shadows.ts';
export { TabletView, type TabletViewProps } from './style/TabletView.tsx';
export { ThemeView, type ThemeViewProps } from './style/ThemeView.tsx';
export { createStyles } from './style/tokens.ts';
