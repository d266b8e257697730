import { Formatters } from '@vop/localization';
import type { ReactNode } from 'react';
import type { ActionSheetProps } from '../ActionSheet/ActionSheet.tsx';

export interface PlaybackProps {
  source: { uri: string };
  /** The player follows each change of these two; the user may pause and mute as well. */
  paused?: boolean;
  muted?: boolean;
  /** Turns the sound on or off whatever the mute button shows. */
  isMuteWithoutChangingUI?: boolean;
  /** Begins again at the end. */
  repeat?: boolean;
  /** Address of a picture that is shown until the video is. */
  poster?: string;
  title?: string;
  /** With these the player has a button that opens them. */
  shareOptions?: Omit<ActionSheetProps, 'visible' | 'onDismiss'>;
  showSeekButtons?: boolean;
  showSlider?: boolean;
  allowFullScreen?: boolean;
  /** Drawn below the slider once the video has played. */
  customView?(): ReactNode;
  /** Shows the custom view only on the full screen. */
  hideMinimizedCustomView?: boolean;
}

/** What the player remembers. */
export interface Playback {
  isPaused: boolean;
  isMuted: boolean;
  isEnded: boolean;
  isBuffering: boolean;
  hasFailed: boolean;
  /** Until it first plays, the player has little more than a play button. */
  isPreviewMode: boolean;
  isFullScreen: boolean;
  /** The user has come back from the full screen. */
  wasFullScreen: boolean;
  isSharing: boolean;
  /** The user drags the slider's thumb, which `position` then follows. */
  isSeeking: boolean;
  /** One of the controls has the focus, and is framed. */
  hasFocus: boolean;
  /** Counts what the user has done since the controls appeared; with 0 they may hide. */
  uses: number;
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
  uses: 0,
  position: 0,
  duration: 0,
});

const formatTime = (seconds: number): string => Formatters.Timer(1000 * seconds).format();

/** What the player's parts show. */
export function videoPlayerState(props: PlaybackProps, playback: Playback) {
  const { repeat = false, title = '', showSeekButtons = true, showSlider = true, allowFullScreen = true } = props;
  const { hideMinimizedCustomView = false, isMuteWithoutChangingUI, customView } = props;
  const { isPaused, isBuffering, uses, position, duration } = playback;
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
    source: props.source,
    poster: props.poster,
    shareOptions: props.shareOptions,
    isLoading: isBuffering && !isPaused,
    isOverlayVisible: isPaused || uses > 0,
    displayTimeElapsed: formatTime(position),
    displayTimeLeft: formatTime(Math.max(duration - position, 0)),
    displayDuration: duration > 0 ? formatTime(duration) : '',
    /** From 0 to 100. */
    sliderValue: duration > 0 ? Math.min((position / duration) * 100, 100) : 0,
  };
}
