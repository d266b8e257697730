import { Formatters } from '@vop/localization';
import type { ReactNode } from 'react';
import type { ActionSheetProps } from '../ActionSheet/ActionSheet.tsx';

export interface PlaybackProps {
  /** The player follows changes of `paused` and `muted`, but the user can pause and mute, too. */
  paused?: boolean;
  muted?: boolean;
  /** Overrides the mute button without changing how it looks. */
  isMuteWithoutChangingUI?: boolean;
  repeat?: boolean;
  title?: string;
  /** Adds a share button that opens this action sheet. */
  shareOptions?: Omit<ActionSheetProps, 'visible' | 'onDismiss'>;
  showSeekButtons?: boolean;
  showSlider?: boolean;
  allowFullScreen?: boolean;
  /** Shown below the slider once the video has started. */
  customView?(): ReactNode;
  /** Only shows the custom view in full-screen mode. */
  hideMinimizedCustomView?: boolean;
}

export interface Playback {
  isPaused: boolean;
  isMuted: boolean;
  isEnded: boolean;
  isBuffering: boolean;
  hasFailed: boolean;
  /** True until the video first plays. The player then shows little more than a play button. */
  isPreviewMode: boolean;
  isFullScreen: boolean;
  /** Whether the player was in full-screen mode before the last switch. */
  wasFullScreen: boolean;
  isSharing: boolean;
  /** While the user drags the slider, `position` follows the thumb instead of the video. */
  isSeeking: boolean;
  /** Whether one of the controls has a visible focus. */
  hasFocus: boolean;
  /** The number of user actions since the controls appeared. 0 hides them while the video plays. */
  interactions: number;
  /** In seconds. */
  position: number;
  duration: number;
}

export const startPlayback = ({ paused = true, muted = false }: PlaybackProps): Playback => ({
  isPaused: paused,
  isMuted: muted,
  isEnded: false,
  isBuffering: false,
  hasFailed: false,
  isPreviewMode: paused,
  isFullScreen: false,
  wasFullScreen: false,
  isSharing: false,
  isSeeking: false,
  hasFocus: false,
  interactions: 0,
  position: 0,
  duration: 0,
});

const formatTime = (seconds: number): string => Formatters.Timer(1000 * seconds).format();

/** Derives what the player's parts show. */
export function videoPlayerState(props: PlaybackProps, playback: Playback) {
  const { repeat = false, title = '', showSeekButtons = true, showSlider = true, allowFullScreen = true } = props;
  const { hideMinimizedCustomView = false, isMuteWithoutChangingUI, customView } = props;
  const { isPaused, isBuffering, interactions, position, duration } = playback;
  return {
    ...playback,
    repeat,
    title,
    showSeekButtons,
    showSlider,
    allowFullScreen,
    isMuteWithoutChangingUI,
    customView,
    hideMinimizedCustomView,
    shareOptions: props.shareOptions,
    isLoading: isBuffering && !isPaused,
    isOverlayVisible: isPaused || interactions > 0,
    displayTimeElapsed: formatTime(position),
    displayTimeLeft: formatTime(Math.max(duration - position, 0)),
    displayDuration: duration > 0 ? formatTime(duration) : '',
    /** From 0 to 100. */
    sliderValue: duration > 0 ? Math.min((position / duration) * 100, 100) : 0,
  };
}
