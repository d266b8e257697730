export { AccessibilityInfo } from './src/AccessibilityInfo.ts';
export { Alert } from './src/Alert.ts';
export { AppState } from './src/AppState.ts';
export type { AppFacts } from './src/appFacts.ts';
export { BackHandler } from './src/BackHandler.ts';
export { type ConnectionStatus, connectivity } from './src/connectivity.ts';
export { type Device, type DeviceFacts, device } from './src/device.ts';
export { type FontFile, flattenText, fonts } from './src/fonts.ts';
export { haptic } from './src/haptic.ts';
export {
  decodeBase64,
  type HostScope,
  hostScope,
  type PerformanceTimeline,
  type ResourceTiming,
  randomId,
} from './src/host.ts';
export { I18nManager } from './src/I18nManager.ts';
export { whenIdle } from './src/idle.ts';
export { Keyboard } from './src/Keyboard.ts';
export { LayoutAnimation } from './src/LayoutAnimation.ts';
export { Linking } from './src/Linking.ts';
export { createListeners, type Subscription } from './src/listeners.ts';
export { Modal } from './src/Modal.tsx';
export { measureText, type TextSize } from './src/measureText.ts';
export { NativeComponents } from './src/nativeComponents.ts';
export { NativeModules } from './src/nativeModules.ts';
export { type NetworkRequest, type NetworkResponse, networking } from './src/networking.ts';
export * from './src/outsideKits.ts';
export { type Phone, phone } from './src/phone.ts';
export { photoLibrary } from './src/photoLibrary.ts';
export { keepPicture, registerPicture } from './src/pictures.ts';
export { type PushCategory, type PushEvents, type PushNotification, push } from './src/push.ts';
export { Share } from './src/Share.ts';
export * from './src/screens/index.ts';
export type { Settings } from './src/settings.ts';
export { facebookKit, type GraphRequest, googleKit, RNSocial } from './src/signInKits.ts';
export { startPhone } from './src/startPhone.ts';
export { deviceStorage, type KeyValueStore, sealedStorage } from './src/storage.ts';
export { VectorAnimation, type VectorAnimationProps } from './src/VectorAnimation.tsx';
export { VideoView, type VideoViewHandle, type VideoViewProps } from './src/VideoView.tsx';
export { WebView, type WebViewHandle, type WebViewProps } from './src/WebView.tsx';
