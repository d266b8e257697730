import { Colors, keepColors } from '@vop/controls';
import { VideoView, type VideoViewHandle } from '@vop/platform';
import { type Ref, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader, LoaderSize, LoaderType } from '../Loader/Loader.tsx';
import { VideoPlayerContext } from './VideoPlayerContext.ts';
import { VideoPlayerOverlay } from './VideoPlayerOverlay.tsx';

export interface VideoPlayerViewProps {
  ref: Ref<VideoViewHandle>;
  /** True for the view in the page, false for the full-screen one. */
  isInline?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The overlay determines the video's height if `style` sets none. */
  overlayStyle?: StyleProp<ViewStyle>;
}

/** The video with its controls and loader. The player has one of these in the page and one for the full screen. */
export function VideoPlayerView({ ref, isInline = false, style, overlayStyle }: VideoPlayerViewProps) {
  const player = useContext(VideoPlayerContext);
  const { isFullScreen, isPaused, isLoading } = player;
  const fit = isFullScreen ? 'contain' : 'cover';
  const { resizeMode = fit, posterResizeMode = fit } = player.videoProps;
  return (
    <View style={[styles.surface, !isInline && styles.fullScreen, style]}>
      <VideoView
        ignoreSilentSwitch="ignore"
        progressUpdateInterval={1000}
        {...player.videoProps}
        ref={ref}
        resizeMode={resizeMode}
        posterResizeMode={posterResizeMode}
        // The full-screen view stays mounted while its modal closes.
        paused={isPaused || isInline === isFullScreen}
        muted={player.isMuteWithoutChangingUI ?? player.isMuted}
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
  surface: { overflow: 'hidden', backgroundColor: 'black', ...keepColors },
  fullScreen: { flex: 1 },
});
