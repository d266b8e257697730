/*
 * Lays out the row in the middle of the player: seek backward, play or pause, seek forward. State
 * and actions come from the player context, while the ref to the play button belongs to the
 * parent. The seek buttons are dropped in preview mode or when the context turns them off, which
 * leaves play on its own.
 */
import { Assets, Button, type ButtonProps, Colors, Constants } from '@vop/controls';
import { type Ref, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { PlayPauseButton } from './PlayPauseButton.tsx';
import { SEEK_STEP } from './usePlayerState.ts';
import { VideoPlayerContext } from './VideoPlayerContext.ts';

/**
 * The fixed properties follow the spread, so a caller can set the icon, label and touch area but
 * not the look. Repeated presses are not throttled, so each one counts as a step. In right-to-left
 * layouts the icon is flipped to point the other way.
 */
const SeekButton = (button: ButtonProps) => (
  <Button
    {...button}
    backgroundColor="transparent"
    activeBackgroundColor={Colors.rgba(Colors.white, 0.3)}
    throttleTime={0}
    iconStyle={[styles.seekIcon, Constants.isRTL && styles.mirrored]}
    style={styles.seek}
  />
);

/**
 * The ref lets the parent move the focus to the play button.
 */
export function PlayerControllers({ playPauseButton }: { playPauseButton: Ref<View> }) {
  const { isPaused, isLoading, isPreviewMode, showSeekButtons, togglePause, seekBackward, seekForward } =
    useContext(VideoPlayerContext);
  // In a left-to-right row, each seek button's touch area reaches 40 outwards but only 20 towards
  // the play button.
  const canSeek = !isPreviewMode && showSeekButtons;
  return (
    <View pointerEvents="box-none" style={styles.row}>
      {canSeek && (
        <SeekButton
          accessibilityLabel={uiI18n.i18n('Video.SEEK_BACKWARD', { seconds: SEEK_STEP })}
          iconSource={Assets.components.seekBackward}
          hitSlop={{ top: 30, bottom: 30, left: 40, right: 20 }}
          onPress={seekBackward}
        />
      )}
      <PlayPauseButton
        ref={playPauseButton}
        isPaused={isPaused}
        onPress={togglePause}
        style={[styles.play, isLoading && styles.behindLoader]}
        iconStyle={styles.playIcon}
      />
      {canSeek && (
        <SeekButton
          accessibilityLabel={uiI18n.i18n('Video.SEEK_FORWARD', { seconds: SEEK_STEP })}
          iconSource={Assets.components.seekForward}
          hitSlop={{ top: 30, bottom: 30, left: 20, right: 40 }}
          onPress={seekForward}
        />
      )}
    </View>
  );
}

/**
 * While loading, the play button becomes transparent instead of being removed, because unmounting
 * it would lose the keyboard focus.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', width: '85%' },
  seek: { width: 56, height: 56, borderRadius: 28 },
  seekIcon: { width: 32, height: 32, tintColor: 'white' },
  mirrored: { transform: [{ scaleX: -1 }] },
  play: { width: 64, height: 64 },
  // Hides the button behind the loader, but keeps its focus.
  behindLoader: { opacity: 0, pointerEvents: 'none' },
  playIcon: { width: 48, height: 48 },
});
