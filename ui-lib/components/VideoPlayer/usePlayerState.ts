/*
 * Holds the state of one player and returns what its parts draw, together with the handlers they
 * call. Handlers and video events send partial changes to a reducer that merges them, and the
 * display values are derived from the result on each render. User actions also raise a counter
 * that keeps the controls visible until a timer resets it. Both video views share this state, and
 * commands go to the one in use.
 */
import { Constants, useAnimatedTo } from '@vop/controls';
import { isFocusVisible, type VideoViewHandle, type VideoViewProps } from '@vop/platform';
import { type RefObject, useEffect, useReducer, useState } from 'react';
import { type Playback, type PlaybackProps, startPlayback, videoPlayerState } from './playback.ts';

export interface VideoPlayerStateProps extends PlaybackProps, Omit<VideoViewProps, 'ref' | 'style'> {
  /** Called when the user starts the video. */
  onPlay?(): void;
  /** Called when the user pauses the video. */
  onPause?(): void;
}

type Video = RefObject<VideoViewHandle | null>;

/** How far the seek buttons jump, in seconds. */
export const SEEK_STEP = 10;
const CONTROLS_SHOWN_FOR = 3000;

const change = (playback: Playback, changes: Partial<Playback>): Playback => ({ ...playback, ...changes });

/** The player's state, and the handlers that change it. */
export function usePlayerState(props: VideoPlayerStateProps, inlineVideo: Video, fullScreenVideo: Video) {
  const { paused, muted, onPlay, onPause } = props;
  const [playback, set] = useReducer(change, props, startPlayback);
  const { isPaused, isMuted, isEnded, isFullScreen, isSeeking, isSharing, hasFocus, interactions, position, duration } =
    playback;
  const video = isFullScreen ? fullScreenVideo : inlineVideo;

  const [previous, setPrevious] = useState({ paused, muted });
  // Only a change of the prop counts, so a parent that keeps passing `paused={false}` doesn't undo
  // the user's pause. Setting the state during rendering applies the change before the children
  // render.
  if (previous.paused !== paused || previous.muted !== muted) {
    setPrevious({ paused, muted });
    // Only the user can restart a video that has ended.
    if (paused !== undefined && paused !== previous.paused) set({ isPaused: paused || isEnded });
    if (muted !== undefined && muted !== previous.muted) set({ isMuted: muted });
  }

  const isInUse = isSeeking || isSharing || hasFocus || Constants.accessibility.isScreenReaderEnabled;
  // Every user action restarts the timer.
  useEffect(() => {
    // With presses at 0 and 2 seconds, the first timer is cleared and the controls hide at 5
    // seconds. While paused or in use, they get no timer.
    if (interactions === 0 || isPaused || isInUse) return;
    const timer = setTimeout(() => set({ interactions: 0 }), CONTROLS_SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [interactions, isPaused, isInUse]);

  const state = videoPlayerState(props, playback);
  const overlayFadeValue = useAnimatedTo(state.isOverlayVisible ? 1 : 0, { duration: 200 });

  /** For changes by the user. Keeps the controls visible. */
  const interact = (changes: Partial<Playback>) => set({ interactions: interactions + 1, ...changes });

  // With a duration of 25, a jump forward from 20 gives 30, which is cut to 25, and a jump back
  // from 4 gives -6, which is raised to 0.
  function seekTo(seconds: number) {
    // Streams have no known duration.
    const target = Math.max(0, duration > 0 ? Math.min(seconds, duration) : seconds);
    video.current?.seek(target);
    interact({ position: target, isEnded: false, isSeeking: false });
  }

  const getPosition = () => video.current?.getPosition() ?? position;
  // The inline and the full-screen player each have their own video. It continues at the other one's position.
  const switchTo = (next: boolean) =>
    interact({ isFullScreen: next, wasFullScreen: isFullScreen, position: getPosition() });

  const videoProps: VideoViewProps = {
    ...props,
    onLoad(event) {
      // A newly mounted view starts at the beginning, so it is moved to the position that
      // `switchTo` saved from the other one.
      if (position > 0) video.current?.seek(position);
      props.onLoad?.(event);
    },
    onDurationChange(event) {
      // 0 stands for an unknown length, which `seekTo` and the slider check for.
      set({ duration: Number.isFinite(event.duration) ? event.duration : 0 });
      props.onDurationChange?.(event);
    },
    onProgress(event) {
      // During a drag, the video's own progress would pull the thumb away from the user.
      if (!isSeeking) set({ position: event.currentTime, isPreviewMode: false });
      props.onProgress?.(event);
    },
    onEnd() {
      set({ isEnded: true, isPaused: true, position: getPosition() });
      props.onEnd?.();
    },
    onBuffer(event) {
      set(event);
      props.onBuffer?.(event);
    },
    onError(event) {
      set({ isPaused: true, isBuffering: false, hasFailed: true });
      props.onError?.(event);
    },
    onSoundRefused() {
      set({ isMuted: true });
      props.onSoundRefused?.();
    },
  };

  return {
    ...state,
    overlayFadeValue,
    videoProps,

    onOverlayTapped: () => (interactions > 0 ? set({ interactions: 0 }) : interact({})),
    // Shows hidden controls when the user reaches them by keyboard.
    onControlFocus: () => interact({ hasFocus: isFocusVisible() }),
    onControlBlur: () => set({ hasFocus: false }),
    togglePause() {
      // `seekTo` leaves `isPaused` alone, and the next call changes it. The reducer merges both
      // changes. Both use this render's `interactions`, so the count rises by one, not two.
      if (isEnded) seekTo(0);
      interact({ isPaused: !isPaused, isPreviewMode: false, hasFailed: false });
      // `isPaused` is still the value from before the toggle here.
      (isPaused ? onPlay : onPause)?.();
    },
    toggleMute: () => interact({ isMuted: !isMuted }),
    toggleFullScreen: () => switchTo(!isFullScreen),
    onBackButtonClicked: () => switchTo(false),
    seekForward: () => seekTo(getPosition() + SEEK_STEP),
    seekBackward: () => seekTo(getPosition() - SEEK_STEP),
    onSeekStart: () => interact({ isSeeking: true }),
    onSliderValueChange: (value: number) => set({ position: (value / 100) * duration }),
    // A slider value of 50 in a video of 200 seconds seeks to 100. Without a duration there is no
    // time to seek to, so only the drag ends.
    onSeekEnd: (value: number) => (duration > 0 ? seekTo((value / 100) * duration) : interact({ isSeeking: false })),
    share: () => interact({ isSharing: true }),
    closeShare: () => interact({ isSharing: false }),
  };
}

export type PlayerState = ReturnType<typeof usePlayerState>;
