export { AvatarHelper as AvatarService } from '@vop/controls';
export { FontLoadService } from './FontLoadService.ts';
export { HapticService } from './HapticService.ts';
export { ImageService } from './ImageService.ts';
export { LocationServices, type PlacePrediction } from './LocationServices.ts';
export { ThemeService } from './ThemeService.ts';
export { VopMediaApi } from './VopMediaApi.ts';
export { type ConnectionListenerProps, type ConnectionProps, withConnectionState } from './withConnectionState.tsx';
