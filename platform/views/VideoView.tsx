import { type Ref, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CoveredContext } from '../screens/CoveredContext.ts';

export interface VideoViewProps {
  source: { uri: string };
  paused?: boolean;
  muted?: boolean;
  repeat?: boolean;
  poster?: string;
  resizeMode?: 'cover' | 'contain';
  posterResizeMode?: 'cover' | 'contain';
  /** Milliseconds between two reports of progress. */
  progressUpdateInterval?: number;
  /** Only for a phone shell. */
  ignoreSilentSwitch?: 'ignore' | 'obey';
  onLoadStart?(): void;
  onLoad?(event: { duration: number; naturalSize: { width: number; height: number } }): void;
  /** Told anew when it changes: a recording may tell its length only at its end. */
  onDurationChange?(event: { duration: number }): void;
  onProgress?(event: { currentTime: number; playableDuration: number; seekableDuration: number }): void;
  onEnd?(): void;
  onError?(event: { error: { code?: number; message: string } }): void;
  /** Reports a wait only if it lasts. A clip that starts over waits for a moment each time. */
  onBuffer?(event: { isBuffering: boolean }): void;
  onReadyForDisplay?(): void;
  /** The browser allows no sound yet, and the video plays silently. */
  onSoundRefused?(): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoViewHandle>;
}

export interface VideoViewHandle {
  seek(seconds: number): void;
  /** In seconds. */
  getPosition(): number;
}

/** Browsers refuse sound until the user has touched the page. */
async function play(video: HTMLVideoElement, onSoundRefused?: () => void) {
  if (video.error) video.load();
  try {
    await video.play();
  } catch (error) {
    if (!(error instanceof DOMException) || error.name !== 'NotAllowedError' || video.muted) return;
    video.muted = true;
    onSoundRefused?.();
    await play(video);
  }
}

export function VideoView(props: VideoViewProps) {
  const { source, paused = false, muted = false, repeat = false, poster, style, ref } = props;
  const { resizeMode = 'contain', posterResizeMode = 'contain', progressUpdateInterval = 250, onProgress } = props;
  const video = useRef<HTMLVideoElement>(null);
  const report = useRef(onProgress);
  const [started, setStarted] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const isResting = useContext(CoveredContext) || paused;

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => void Object.assign(video.current!, { currentTime: seconds }),
      getPosition: () => video.current!.currentTime,
    }),
    [],
  );
  useEffect(() => {
    report.current = onProgress;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another source has to be started anew.
  useEffect(() => {
    if (isResting) video.current?.pause();
    else if (video.current) void play(video.current, props.onSoundRefused);
  }, [isResting, source.uri]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the wait counts.
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => props.onBuffer?.({ isBuffering: true }), 300);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  useEffect(() => {
    const element = video.current!;
    // One that is merely taken out of the page goes on loading.
    return () => {
      element.removeAttribute('src');
      element.load();
    };
  }, []);
  useEffect(() => {
    const timer = setInterval(() => {
      // One that waits for its data is not paused, but does not play either.
      if (!video.current || video.current.paused || video.current.readyState < HTMLMediaElement.HAVE_FUTURE_DATA)
        return;
      const { currentTime, buffered, duration } = video.current;
      const playableDuration = buffered.length ? buffered.end(buffered.length - 1) : 0;
      report.current?.({ currentTime, playableDuration, seekableDuration: duration });
    }, progressUpdateInterval);
    return () => clearInterval(timer);
  }, [progressUpdateInterval]);

  return (
    <View style={style}>
      <video
        ref={video}
        src={source.uri}
        poster={poster}
        muted={muted}
        loop={repeat}
        playsInline
        style={{ width: '100%', height: '100%', objectFit: started ? resizeMode : posterResizeMode }}
        onLoadStart={() => {
          setStarted(false);
          props.onLoadStart?.();
        }}
        onLoadedMetadata={({ currentTarget: { duration, videoWidth: width, videoHeight: height } }) =>
          props.onLoad?.({ duration, naturalSize: { width, height } })
        }
        onDurationChange={({ currentTarget: { duration } }) => props.onDurationChange?.({ duration })}
        onLoadedData={() => props.onReadyForDisplay?.()}
        onWaiting={() => setWaiting(true)}
        onPlaying={() => {
          setStarted(true);
          setWaiting(false);
          props.onBuffer?.({ isBuffering: false });
        }}
        onEnded={() => props.onEnd?.()}
        onError={({ currentTarget: { error } }) =>
          props.onError?.({ error: { code: error?.code, message: error?.message ?? '' } })
        }
      />
    </View>
  );
}
