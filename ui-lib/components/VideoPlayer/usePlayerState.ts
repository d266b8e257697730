import { Constants, useAnimatedTo } from '@vop/controls';
import { isFocusVisible, type VideoViewHandle } from '@vop/platform';
import { type RefObject, useEffect, useReducer, useState } from 'react';
import { type Playback, type PlaybackProps, startPlayback, videoPlayerState } from './playback.ts';

export interface VideoPlayerStateProps extends PlaybackProps {
  /** The user has started the video. */
  onPlay?(): void;
  /** The user has paused the video. */
  onPause?(): void;
}

type Video = RefObject<VideoViewHandle | null>;

/** How far the buttons beside the play button lead, in seconds. */
const SEEK_STEP = 10;
const CONTROLS_SHOWN_FOR = 3000;

const change = (playback: Playback, changes: Partial<Playback>): Playback => ({ ...playback, ...changes });

/** The player's state and all that can be done to it, for its parts. */
export function usePlayerState(props: VideoPlayerStateProps, inlineVideo: Video, fullScreenVideo: Video) {
  const { paused, muted, onPlay, onPause } = props;
  const [playback, set] = useReducer(change, props, startPlayback);
  const { isPaused, isMuted, isEnded, isFullScreen, isSeeking, isSharing, hasFocus, uses, position, duration } =
    playback;
  const video = isFullScreen ? fullScreenVideo : inlineVideo;

  const [followed, setFollowed] = useState({ paused, muted });
  if (followed.paused !== paused || followed.muted !== muted) {
    setFollowed({ paused, muted });
    // A video that has ended only starts again when the user says so.
    if (paused !== undefined && paused !== followed.paused) set({ isPaused: paused || isEnded });
    if (muted !== undefined && muted !== followed.muted) set({ isMuted: muted });
  }

  const isInUse = isSeeking || isSharing || hasFocus || Constants.accessibility.isScreenReaderEnabled;
  const mayHide = uses > 0 && !isPaused && !isInUse;
  // biome-ignore lint/correctness/useExhaustiveDependencies: every use keeps the controls for the full time.
  useEffect(() => {
    if (!mayHide) return;
    const timer = setTimeout(() => set({ uses: 0 }), CONTROLS_SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [mayHide, uses]);

  const state = videoPlayerState(props, playback);
  const overlayFadeValue = useAnimatedTo(state.isOverlayVisible ? 1 : 0, { duration: 200 });

  /** A change by the user. */
  const use = (changes: Partial<Playback>) => set({ uses: uses + 1, ...changes });

  function seekTo(seconds: number) {
    // A stream has no end to keep to.
    const target = Math.max(0, duration > 0 ? Math.min(seconds, duration) : seconds);
    video.current?.seek(target);
    use({ position: target, isEnded: false, isSeeking: false });
  }

  const getPosition = () => video.current?.getPosition() ?? position;
  // Each of the two surfaces has a video view of its own, which takes up where the other one was.
  const switchTo = (next: boolean) => use({ isFullScreen: next, wasFullScreen: isFullScreen, position: getPosition() });

  return {
    ...state,
    overlayFadeValue,

    onLoad() {
      if (position > 0) video.current?.seek(position);
    },
    onDurationChange: (event: { duration: number }) =>
      set({ duration: Number.isFinite(event.duration) ? event.duration : 0 }),
    onProgress(event: { currentTime: number }) {
      if (!isSeeking) set({ position: event.currentTime, isPreviewMode: false });
    },
    onEnd: () => set({ isEnded: true, isPaused: true, position: getPosition() }),
    onBuffer: (event: { isBuffering: boolean }) => set(event),
    onError: () => set({ isPaused: true, isBuffering: false, hasFailed: true }),
    onSoundRefused: () => set({ isMuted: true }),

    onOverlayTapped: () => (uses > 0 ? set({ uses: 0 }) : use({})),
    // Whoever reaches a hidden control by keyboard has to see it.
    onControlFocus: () => use({ hasFocus: isFocusVisible() }),
    onControlBlur: () => set({ hasFocus: false }),
    togglePause() {
      if (isEnded) seekTo(0);
      use({ isPaused: !isPaused, isPreviewMode: false, hasFailed: false });
      (isPaused ? onPlay : onPause)?.();
    },
    toggleMute: () => use({ isMuted: !isMuted }),
    toggleFullScreen: () => switchTo(!isFullScreen),
    onBackButtonClicked: () => switchTo(false),
    seekForward: () => seekTo(getPosition() + SEEK_STEP),
    seekBackward: () => seekTo(getPosition() - SEEK_STEP),
    onSeekStart: () => use({ isSeeking: true }),
    onSliderValueChange: (value: number) => set({ position: (value / 100) * duration }),
    onSeekEnd: (value: number) => (duration > 0 ? seekTo((value / 100) * duration) : use({ isSeeking: false })),
    share: () => use({ isSharing: true }),
    closeShare: () => use({ isSharing: false }),
  };
}

export type PlayerState = ReturnType<typeof usePlayerState>;
