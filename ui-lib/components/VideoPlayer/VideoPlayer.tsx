/*
 * Chooses a player by the source's URL: embedded YouTube and Vimeo pages go to a web view, other
 * URLs to the native player. The native player keeps one state for two video views, one in the
 * page and one in a modal, and hands it to them through the context. Each view has its own ref, so
 * that the state hook can send commands to the one in use.
 */
import type { VideoViewHandle } from '@vop/platform';
import { memo, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { FullScreenModal } from './FullScreenModal.tsx';
import { usePlayerState, type VideoPlayerStateProps } from './usePlayerState.ts';
import { VideoPlayerContext } from './VideoPlayerContext.ts';
import { VideoPlayerView } from './VideoPlayerView.tsx';
import { WebVideoPlayer } from './WebVideoPlayer.tsx';
import { isWebPlayerURL } from './webVideo.ts';

export interface VideoPlayerProps extends VideoPlayerStateProps {
  style?: StyleProp<ViewStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
}

function NativeVideoPlayer({ style, overlayStyle, ...props }: VideoPlayerProps) {
  const inlineVideo = useRef<VideoViewHandle>(null);
  const fullScreenVideo = useRef<VideoViewHandle>(null);
  const player = usePlayerState(props, inlineVideo, fullScreenVideo);
  return (
    <VideoPlayerContext value={player}>
      {!player.isFullScreen && <VideoPlayerView ref={inlineVideo} isInline style={style} overlayStyle={overlayStyle} />}
      <FullScreenModal
        hideStatusBar
        accessibilityLabel={player.title || uiI18n.i18n('Video.VIDEO')}
        visible={player.isFullScreen}
        onRequestClose={player.onBackButtonClicked}
      >
        <VideoPlayerView ref={fullScreenVideo} overlayStyle={overlayStyle} />
      </FullScreenModal>
    </VideoPlayerContext>
  );
}

/** Plays a video inline or full-screen. YouTube and Vimeo videos use their own player and only support `style`. */
export const VideoPlayer = memo(function VideoPlayer(props: VideoPlayerProps) {
  const { uri } = props.source;
  if (isWebPlayerURL(uri)) return <WebVideoPlayer url={uri} style={props.style} />;
  // The key remounts the player when the URL changes, so that position, pause and failure don't
  // carry over to the new video.
  return <NativeVideoPlayer key={uri} {...props} />;
});
VideoPlayer.displayName = 'VideoPlayer';
