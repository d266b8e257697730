/*
 * Draws the controls over the video and swaps them for a single button when the video has ended or
 * failed. State and handlers come from the context: presses and focus go to the handlers, and the
 * new state decides what is drawn next. A press beside the controls reaches a full-size pressable,
 * which switches their visibility. The controls fade rather than unmount, so hidden ones can still
 * take the keyboard focus and thereby reappear.
 */
import { Assets, Button, Colors, Spacings, Text, TouchableOpacity, Typography, View } from '@vop/controls';
import { useContext, useEffect, useRef } from 'react';
import { Animated, type View as NativeView, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { ActionSheet } from '../ActionSheet/ActionSheet.tsx';
import { errorTexts } from '../ErrorScreen/errorTexts.ts';
import { Image } from '../Image/Image.tsx';
import { PlayerBottomBar } from './PlayerBottomBar.tsx';
import { PlayerControllers } from './PlayerControllers.tsx';
import { VideoPlayerContext } from './VideoPlayerContext.ts';

/**
 * The sheet stays mounted next to its button, and `isSharing` shows it. While that is set, the
 * state hook doesn't hide the controls, so `closeShare` must run before their timer can start
 * again.
 */
function ShareButton() {
  const { shareOptions, isSharing, share, closeShare } = useContext(VideoPlayerContext);
  if (!shareOptions) return null;
  return (
    <>
      <Button
        accessibilityLabel={uiI18n.i18n('Phone.share')}
        backgroundColor="transparent"
        throttleTime={50}
        iconSource={Assets.icons.general.shareSmall}
        iconStyle={{ tintColor: Colors.white }}
        style={styles.headerButton}
        onPress={share}
      />
      <ActionSheet
        {...shareOptions}
        visible={isSharing}
        onDismiss={closeShare}
        supportedOrientations={['landscape', 'portrait']}
      />
    </>
  );
}

/** Replaces the controls of a video that has ended or failed to load. */
const PlayAgain = ({ label, onPress }: { label: string; onPress(): void }) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.again}>
    <Image source={Assets.components.videoReplayS} tintColor={Colors.white} />
    <Text white text70BO>
      {label}
    </Text>
  </TouchableOpacity>
);

/** Everything on top of the video. Pressing outside the controls shows or hides them. */
export function VideoPlayerOverlay({ style }: { style?: StyleProp<ViewStyle> }) {
  const player = useContext(VideoPlayerContext);
  const { title, isEnded, hasFailed, repeat, isFullScreen, isOverlayVisible, togglePause } = player;
  const { videoOverlaysDark, videoOverlaysLight } = Assets.components;
  const { failure, refresh } = errorTexts();
  // A repeating video keeps its controls even when it reports its end, but a failure removes them
  // in either case.
  const hasControls = !hasFailed && (repeat || !isEnded);
  // False until the video first plays. With `hideMinimizedCustomView` set, it is false in the page
  // and true in full-screen mode. The view sits in the slider's block, so it also needs
  // `showSlider`.
  const hasCustomView = !player.isPreviewMode && (isFullScreen || !player.hideMinimizedCustomView);

  const playPauseButton = useRef<NativeView>(null);
  const shouldMoveFocus = useRef(false);
  function playAgain() {
    // `hasFocus` is true only for a visible focus, such as one from the keyboard. Other presses
    // leave the focus where it is.
    shouldMoveFocus.current = player.hasFocus;
    togglePause();
  }
  // Moves the focus to "Pause". The pressed button disappears without a blur event, so the controls would never hide.
  useEffect(() => {
    // `togglePause` clears the end or the failure, which brings the controls back. Effects run
    // after that render, so the ref already holds the new button.
    if (hasControls && shouldMoveFocus.current) playPauseButton.current?.focus();
    // Cleared on each run, so that a later return of the controls doesn't take the focus without a
    // new press.
    shouldMoveFocus.current = false;
  }, [hasControls]);

  // The order matters: the pressable comes first and so lies below the controls, and `box-none` on
  // the containers lets presses in the gaps through to it. While the controls are hidden, `onTop`
  // lifts it above them.
  return (
    <View style={[styles.overlay, style]}>
      <Pressable
        tabIndex={-1}
        onPress={player.onOverlayTapped}
        // Covers hidden controls, so that they can't be pressed by accident.
        style={[StyleSheet.absoluteFill, !isOverlayVisible && styles.onTop]}
      />
      <Animated.View
        pointerEvents="box-none"
        onFocus={player.onControlFocus}
        onBlur={player.onControlBlur}
        style={[StyleSheet.absoluteFill, { opacity: player.overlayFadeValue }]}
      >
        <View pointerEvents="none" style={styles.shade}>
          <Image
            source={isEnded || hasFailed ? videoOverlaysDark : videoOverlaysLight}
            resizeMode="stretch"
            style={styles.shadePicture}
          />
        </View>
        <View pointerEvents="box-none" useSafeArea={isFullScreen} style={styles.fill}>
          <View pointerEvents="box-none" style={styles.content}>
            {hasFailed && (
              <Text white role="alert" style={styles.failure}>
                {failure}
              </Text>
            )}
            {hasControls ? (
              <PlayerControllers playPauseButton={playPauseButton} />
            ) : (
              <PlayAgain label={hasFailed ? refresh : uiI18n.i18n('Video.WATCH_AGAIN')} onPress={playAgain} />
            )}
            <View pointerEvents="box-none" style={[styles.header, isFullScreen && styles.fullScreenHeader]}>
              {isFullScreen && (
                <Button
                  accessibilityLabel={uiI18n.i18n('Phone.close')}
                  backgroundColor="transparent"
                  iconSource={Assets.icons.x}
                  iconStyle={{ tintColor: Colors.white }}
                  style={styles.headerButton}
                  onPress={player.onBackButtonClicked}
                />
              )}
              <Text white numberOfLines={2} style={styles.title}>
                {title}
              </Text>
              {hasControls && <ShareButton />}
            </View>
            {player.showSlider && (
              <View pointerEvents="box-none" style={styles.bottom}>
                <View pointerEvents="box-none" style={isFullScreen && styles.fullScreenBar}>
                  <PlayerBottomBar />
                </View>
                {hasCustomView && player.customView?.()}
              </View>
            )}
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * The video itself is positioned absolutely and adds no height. At a width of 320, the overlay's
 * ratio gives 320 × 9 / 16 = 180; `flexGrow` lets it fill a taller parent, and `maxHeight` keeps
 * it within a lower one.
 */
const styles = createStyles(() => ({
  // Determines the video's height if the caller sets none.
  overlay: { flexGrow: 1, aspectRatio: 16 / 9, maxHeight: '100%' },
  onTop: { zIndex: 1 },
  fill: { flex: 1 },
  shade: { position: 'absolute', top: -1, bottom: -1, start: 0, end: 0 },
  shadePicture: { width: '100%', height: '100%' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  header: {
    position: 'absolute',
    top: 12,
    start: Spacings.s5,
    end: Spacings.s5,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 10,
  },
  fullScreenHeader: { top: Spacings.s5 },
  headerButton: { width: 24, height: 24, minHeight: 24 },
  title: { ...Typography.bodySmallBold, flex: 1 },
  failure: { ...Typography.bodySmall, textAlign: 'center', marginBottom: Spacings.s4 },
  again: { flexDirection: 'row', alignItems: 'center', gap: Spacings.s4 },
  bottom: { position: 'absolute', bottom: 12, start: 21, end: 21 },
  fullScreenBar: { marginBottom: Spacings.s5 },
}));
