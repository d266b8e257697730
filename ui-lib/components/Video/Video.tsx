/*
 * Plays a looping video and shows a still picture in its place until the first progress event
 * arrives. The parent owns the paused state: a press only reports the wanted value through
 * onPlayPress. Load, error and progress events from the video view drive the local flags, which
 * decide what is visible, what the label says and whether the area acts as a button.
 */
import { Assets, Colors, Spacings, Text } from '@vop/controls';
import { VideoView, type VideoViewProps } from '@vop/platform';
import { useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { VopMediaApi } from '../../services/VopMediaApi.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { errorTexts } from '../ErrorScreen/errorTexts.ts';
import { Image } from '../Image/Image.tsx';

export interface VideoProps extends Omit<VideoViewProps, 'source' | 'style'> {
  /** A URL, or the id of a video on the media server. */
  videoUrl: string;
  /** The media server's URL. Defaults to the app's own. */
  baseUrl?: string;
  /** The id of a picture on the media server. Shown until the video plays. */
  firstFrameImageId?: string;
  /** Called when the user presses play or pause. Pass the new value back as `paused`. */
  onPlayPress?(paused: boolean): void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Matches http, https, ftp and ftps in either case. Text without such a scheme, even
 * '//host/clip', is treated as an id.
 */
const isUrl = (text: string) => /^(ftp|http)s?:\/\//i.test(text);

/** A looping inline video. */
export function Video(props: VideoProps) {
  // What remains in video is spread onto the video view, so further view properties work without
  // being listed here.
  const { videoUrl, baseUrl, firstFrameImageId, onPlayPress, style, paused = false, ...video } = props;
  // Created once per mount, so a later change of baseUrl is not picked up.
  const [mediaApi] = useState(() => VopMediaApi(baseUrl));
  const [isLoaded, setLoaded] = useState(false);
  // Goes from false to true and is not reset, so the picture does not return when the video is
  // paused.
  const [hasPlayed, setHasPlayed] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const { failure } = errorTexts();
  // Without a loaded video or a handler there is nothing to press, so the area is then announced
  // as an image and left out of the tab order.
  const isControlled = isLoaded && onPlayPress !== undefined;
  const action = uiI18n.i18n(paused ? 'Video.PLAY_VIDEO' : 'Video.PAUSE_VIDEO');
  // A usable button is named after its action; otherwise the failure text comes before the general
  // name.
  const label = isControlled ? action : hasFailed ? failure : uiI18n.i18n('Video.VIDEO');

  return (
    <Pressable
      role={isControlled ? 'button' : 'img'}
      aria-label={label}
      tabIndex={isControlled ? 0 : -1}
      disabled={!isControlled}
      onPress={() => onPlayPress?.(!paused)}
      style={styles.container}
    >
      {!hasPlayed && <Image imageId={firstFrameImageId} style={style as StyleProp<ImageStyle>} />}
      <VideoView
        resizeMode="cover"
        repeat
        {...video}
        paused={paused}
        source={{ uri: isUrl(videoUrl) ? videoUrl : mediaApi.videoUrl(videoUrl) }}
        onLoad={(event) => {
          // This handler replaces the one from the spread properties, so the caller's onLoad has
          // to be called by hand. The same goes for onError and onProgress.
          setLoaded(true);
          // A successful load after a failure removes the error text again.
          setFailed(false);
          props.onLoad?.(event);
        }}
        onError={(event) => {
          setFailed(true);
          props.onError?.(event);
        }}
        onProgress={(event) => {
          // Progress is the sign that frames are really being shown. Until then the view has no
          // size but stays mounted, because it has to load and play to get here.
          setHasPlayed(true);
          props.onProgress?.(event);
        }}
        style={hasPlayed ? style : styles.waiting}
      />
      {hasFailed && (
        <View style={styles.failure}>
          <Text white bodySmall style={{ textAlign: 'center' }}>
            {failure}
          </Text>
        </View>
      )}
      {isLoaded && paused && (
        <View style={styles.play}>
          <Image source={Assets.icons.general.videoPlay} tintColor={Colors.white} style={styles.playIcon} />
        </View>
      )}
    </Pressable>
  );
}
Video.displayName = 'Video';

const styles = createStyles(() => ({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  waiting: { width: 0, height: 0 },
  failure: {
    position: 'absolute',
    maxWidth: '100%',
    padding: Spacings.s3,
    backgroundColor: Colors.rgba(Colors.black, 0.6),
  },
  play: {
    position: 'absolute',
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.rgba(Colors.black, 0.6),
  },
  playIcon: { marginStart: 5 },
}));
