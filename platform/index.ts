// Each folder only imports from those before it: base, storage, device, text, services, screens, views.

export { encodeFields, type Fields } from './base/encodeFields.ts';
export {
  decodeBase64,
  type HostScope,
  hostScope,
  type PerformanceTimeline,
  type ResourceTiming,
  randomId,
  steadyTime,
} from './base/host.ts';
export { whenIdle } from './base/idle.ts';
export { createListeners, type Subscription } from './base/listeners.ts';
export { createRerun, createSerialQueue, createSharedRun } from './base/serialQueue.ts';
export { useStore } from './base/useStore.ts';
export { AccessibilityInfo } from './device/AccessibilityInfo.ts';
export { AppState } from './device/AppState.ts';
export type { AppFacts } from './device/appFacts.ts';
export { type AppWindows, appWindows } from './device/appWindows.ts';
export { type ConnectionStatus, connectivity } from './device/connectivity.ts';
export { type Device, device, pageLanguage, setPageLanguage } from './device/device.ts';
export { I18nManager } from './device/I18nManager.ts';
export { isInUse } from './device/isInUse.ts';
export { Keyboard } from './device/Keyboard.ts';
export { type NetworkRequest, type NetworkResponse, networking } from './device/networking.ts';
export type { PushNotification } from './device/PushNotification.ts';
export type { DeviceFacts, Settings } from './device/settings.ts';
export { translateSystemTexts } from './device/systemTexts.ts';
export { NativeComponents } from './nativeComponents.ts';
export { NativeModules } from './nativeModules.ts';
export { type Phone, phone } from './phone.ts';
export { BackHandler } from './screens/BackHandler.ts';
export * from './screens/index.ts';
export { Alert } from './services/Alert.ts';
export { files } from './services/files.ts';
export { haptic } from './services/haptic.ts';
export { Linking } from './services/Linking.ts';
export { photoLibrary } from './services/photoLibrary.ts';
export { type PushCategory, type PushEvents, push } from './services/push.ts';
export { Share } from './services/Share.ts';
export { facebookKit, type GraphRequest, googleKit, RNSocial } from './services/signInKits.ts';
export * from './services/thirdPartySdks.ts';
export { startPhone } from './startPhone.ts';
export { instantStorage, windowStorage } from './storage/instantStorage.ts';
export type { KeyValueStore } from './storage/KeyValueStore.ts';
export { deviceStorage, sealedStorage } from './storage/storage.ts';
export { type FontFile, flattenText, fonts } from './text/fonts.ts';
export { tieLoneLetters } from './text/lineBreaks.ts';
export { measureText, type TextSize } from './text/measureText.ts';
export { FadeIn } from './views/FadeIn.tsx';
export { isFocusVisible } from './views/isFocusVisible.ts';
export { LayoutAnimation } from './views/LayoutAnimation.ts';
export { Modal, type ModalProps } from './views/Modal.tsx';
export { registerPicture } from './views/pictures.ts';
export { enlargeTouchTargets } from './views/touchTargets.ts';
export { VectorAnimation, type VectorAnimationProps } from './views/VectorAnimation.tsx';
export { VideoView, type VideoViewHandle, type VideoViewProps } from './views/VideoView.tsx';
export { WebView, type WebViewHandle, type WebViewProps } from './views/WebView.tsx';
