import { Colors } from '@vop/controls';
import { VideoView, type VideoViewHandle } from '@vop/platform';
import { type Ref, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader, LoaderSize, LoaderType } from '../Loader/Loader.tsx';
import { VideoPlayerContext } from './VideoPlayerContext.ts';
import { VideoPlayerOverlay } from './VideoPlayerOverlay.tsx';

export interface VideoPlayerViewProps {
  ref: Ref<VideoViewHandle>;
  /** The surface in the page; the other one fills the screen. */
  isInline?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Where `style` gives no height, the overlay has one and gives it to the video. */
  overlayStyle?: StyleProp<ViewStyle>;
}

/** One surface of the player: the video, its controls and the sign that it is being loaded. */
export function VideoPlayerView({ ref, isInline = false, style, overlayStyle }: VideoPlayerViewProps) {
  const player = useContext(VideoPlayerContext);
  const { isFullScreen, isPaused, isLoading } = player;
  const resizeMode = isFullScreen ? 'contain' : 'cover';
  return (
    <View style={[styles.surface, !isInline && styles.fullScreen, style]}>
      <VideoView
        ref={ref}
        source={player.source}
        poster={player.poster}
        repeat={player.repeat}
        resizeMode={resizeMode}
        posterResizeMode={resizeMode}
        ignoreSilentSwitch="ignore"
        progressUpdateInterval={1000}
        // The other surface may still be on its way out.
        paused={isPaused || isInline === isFullScreen}
        muted={player.isMuteWithoutChangingUI ?? player.isMuted}
        onLoad={player.onLoad}
        onDurationChange={player.onDurationChange}
        onProgress={player.onProgress}
        onEnd={player.onEnd}
        onBuffer={player.onBuffer}
        onError={player.onError}
        onSoundRefused={player.onSoundRefused}
        style={StyleSheet.absoluteFill}
      />
      <VideoPlayerOverlay style={overlayStyle} />
      {isLoading && (
        <Loader
          overlay
          visible
          overlayBackground="transparent"
          type={LoaderType.INDETERMINATE}
          size={LoaderSize.LARGE}
          color={Colors.rgba(Colors.grey10, 0.4)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { overflow: 'hidden', backgroundColor: 'black' },
  fullScreen: { flex: 1 },
});
