export * from '@vop/controls';
export type { Animations, AnimationTemplate } from './src/assets/animations/index.ts';
export type { PictureGroups } from './src/assets/index.ts';
export * from './src/components/ActionSheet/ActionSheet.tsx';
export * from './src/components/Alert/showAlert.ts';
export * from './src/components/Avatar/Avatar.tsx';
export * from './src/components/AvatarStrip/AvatarStrip.tsx';
export * from './src/components/ConnectivityBar/ConnectivityBar.tsx';
export { Dialog } from './src/components/Dialog/Dialog.tsx';
export * from './src/components/Divider/Divider.tsx';
export * from './src/components/ErrorScreen/ErrorScreen.tsx';
export * from './src/components/ErrorSection/ErrorSection.tsx';
export * from './src/components/GridView/GridListItem.tsx';
export * from './src/components/GridView/GridView.tsx';
export { Image } from './src/components/Image/Image.tsx';
export * from './src/components/InAppNotification/InAppNotification.tsx';
export * from './src/components/Label/Label.tsx';
export { List } from './src/components/List/List.ts';
export type { ListItemProps } from './src/components/List/ListItem.tsx';
export * from './src/components/Loader/Loader.tsx';
export {
  LottieAnimation,
  type LottieAnimationHandle,
  type LottieAnimationProps,
} from './src/components/LottieAnimation/LottieAnimation.tsx';
export { MainInput } from './src/components/MainInput/MainInput.tsx';
export { NavigationComponents } from './src/components/NavigationComponents/TopBarButtonLoader.tsx';
export { PriceInput, type PriceInputProps } from './src/components/PriceInput/PriceInput.tsx';
export * from './src/components/SearchInput/SearchInput.tsx';
export * from './src/components/SkeletonView/SkeletonView.tsx';
export * from './src/components/TimeInput/TimeInput.tsx';
export { Validators } from './src/components/Validators/Validators.ts';
export { asConnectedKeyboard } from './src/screens/asConnectedKeyboard.tsx';
export * from './src/screens/asVopComponent.tsx';
export * from './src/screens/asVopScreen.tsx';
export {
  dismissActionSheet,
  dismissFooter,
  openActionSheet,
  setErrorBoundaryProps,
  showFooter,
  toggleToast,
} from './src/screens/GlobalUiStore.tsx';
export { Ids } from './src/screens/Ids.ts';
export * from './src/screens/index.ts';
export { hoistStatics } from './src/services/hoistStatics.ts';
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
} from './src/services/index.ts';
export { pressReporter } from './src/services/pressReporter.ts';
export type { ServiceHosts } from './src/services/serviceHosts.ts';
export { setupUiLibrary } from './src/start.ts';
export { PaletteColors } from './src/style/colors.ts';
export { NavigationConstants, StatusBarStyle } from './src/style/navigation/NavigationConstants.ts';
export { NavigationStyle } from './src/style/navigation/NavigationStyle.ts';
export { VopNavigation } from './src/style/navigation/VopNavigation.ts';
export { Dividers } from './src/style/shadows.ts';
export { TabletView, type TabletViewProps } from './src/style/TabletView.tsx';
export { ThemeView, type ThemeViewProps } from './src/style/ThemeView.tsx';
export { createStyles } from './src/style/tokens.ts';
