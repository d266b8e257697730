import { type Ref, useContext, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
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
  /** The time between calls of `onProgress`, in milliseconds. */
  progressUpdateInterval?: number;
  /** Only used on phones. */
  ignoreSilentSwitch?: 'ignore' | 'obey';
  onLoadStart?(): void;
  onLoad?(event: { duration: number; naturalSize: { width: number; height: number } }): void;
  /** Can be called repeatedly. The length of some recordings is unknown until they end. */
  onDurationChange?(event: { duration: number }): void;
  onProgress?(event: { currentTime: number; playableDuration: number; seekableDuration: number }): void;
  onEnd?(): void;
  onError?(event: { error: { code?: number; message: string } }): void;
  /** Ignores short waits, because repeated videos buffer for a moment each time they start over. */
  onBuffer?(event: { isBuffering: boolean }): void;
  onReadyForDisplay?(): void;
  /** Called when the browser doesn't allow sound yet. The video plays muted then. */
  onSoundRefused?(): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoViewHandle>;
}

export interface VideoViewHandle {
  seek(seconds: number): void;
  /** In seconds. */
  getPosition(): number;
}

/** Plays the video, muted if necessary. Browsers don't allow sound until the user has touched the page. */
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
  const { resizeMode = 'contain', posterResizeMode = 'contain', progressUpdateInterval = 250 } = props;
  const video = useRef<HTMLVideoElement>(null);
  const [started, setStarted] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const shouldPause = useContext(CoveredContext) || paused;
  const latestProps = useEffectEvent(() => props);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => void Object.assign(video.current!, { currentTime: seconds }),
      getPosition: () => video.current!.currentTime,
    }),
    [],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source has to be started, too.
  useEffect(() => {
    if (shouldPause) video.current?.pause();
    else if (video.current) void play(video.current, () => latestProps().onSoundRefused?.());
  }, [shouldPause, source.uri]);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => latestProps().onBuffer?.({ isBuffering: true }), 300);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  useEffect(() => {
    const element = video.current!;
    // Otherwise, the browser would continue to load the video after it is removed.
    return () => {
      element.removeAttribute('src');
      element.load();
    };
  }, []);
  useEffect(() => {
    const timer = setInterval(() => {
      // A video that is buffering isn't paused, but doesn't play either.
      if (!video.current || video.current.paused || video.current.readyState < HTMLMediaElement.HAVE_FUTURE_DATA)
        return;
      const { currentTime, buffered, duration } = video.current;
      const playableDuration = buffered.length ? buffered.end(buffered.length - 1) : 0;
      latestProps().onProgress?.({ currentTime, playableDuration, seekableDuration: duration });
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
