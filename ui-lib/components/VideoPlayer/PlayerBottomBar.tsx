/*
 * Lays out the bar with the time, slider, mute and full-screen controls. All state and actions
 * come from the player context; the bar itself stores just the last slider value and a reference
 * for focus. Preview mode reduces it to the duration, if known, and the mute button. During a drag
 * the slider reports its start, then each value, then its end with the last value seen.
 */
import { Assets, Button, type ButtonProps, Colors, Slider, Spacings, Text, Typography } from '@vop/controls';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { useStableTextSize } from './useStableTextSize.ts';
import { VideoPlayerContext } from './VideoPlayerContext.ts';

/**
 * The shared look comes after the spread, so it wins over the caller's values, while the caller's
 * style is merged last and can override the margin.
 */
const IconButton = ({ style, ...button }: ButtonProps) => (
  <Button {...button} backgroundColor="transparent" iconStyle={styles.icon} style={[styles.button, style]} />
);

export function PlayerBottomBar() {
  const player = useContext(VideoPlayerContext);
  const { isPreviewMode, isMuted, isFullScreen, displayTimeElapsed, displayTimeLeft, displayDuration } = player;
  // Measured from the elapsed time and applied to the remaining time as well, so both texts
  // flanking the slider are equally wide.
  const { width } = useStableTextSize(displayTimeElapsed, Typography.text80BO);
  // A ref and not state: the end of a drag reads the newest value even if no render has happened
  // since, and storing it causes no render.
  const lastValue = useRef(0);
  const fullScreenButton = useRef<View>(null);
  // The inline player and the full-screen one each have this button. Moves the focus from one to the other.
  const takeFocus = useEffectEvent(() => {
    // Without this check, the inline player would grab the focus as soon as the page shows it. The
    // button is missing in preview mode or when full screen is not allowed, hence the optional
    // call.
    if (player.wasFullScreen) fullScreenButton.current?.focus();
  });
  // Runs once per mount, which is when the bar of the other player appears. The effect event reads
  // the current player without making it a dependency.
  useEffect(() => takeFocus(), []);
  const { volumeOff, volumeOn, collapse, expand } = Assets.icons.general;

  return (
    <View pointerEvents="box-none" style={[styles.bar, isPreviewMode && styles.preview]}>
      {!isPreviewMode && (
        <>
          <Text white style={[styles.time, { width }]}>
            {displayTimeElapsed}
          </Text>
          <Slider
            accessibilityLabel={uiI18n.i18n('Video.POSITION')}
            aria-valuetext={displayTimeElapsed}
            minimumValue={0}
            maximumValue={100}
            value={player.sliderValue}
            minimumTrackTintColor={Colors.white}
            maximumTrackTintColor={Colors.rgba(Colors.white, 0.2)}
            thumbTintColor={Colors.violet70}
            trackStyle={styles.track}
            thumbStyle={styles.thumb}
            activeThumbStyle={styles.heldThumb}
            style={styles.slider}
            onDragStart={() => {
              // Keeps the position if the user only touches the thumb.
              lastValue.current = player.sliderValue;
              // Must come before any value change, so the player knows that a seek is under way.
              // If the slider stands at 40 and is released untouched, the seek ends at 40; if
              // dragged to 55, it ends at 55.
              player.onSeekStart();
            }}
            onValueChange={(value) => {
              lastValue.current = value;
              // Reports values while the thumb is still held; the final position follows through
              // onSeekEnd.
              player.onSliderValueChange(value);
            }}
            onDragEnd={() => player.onSeekEnd(lastValue.current)}
          />
        </>
      )}
      {isPreviewMode ? (
        displayDuration !== '' && (
          <Text white style={[styles.time, styles.badge]}>
            {displayDuration}
          </Text>
        )
      ) : (
        <Text white style={[styles.time, { width }]}>
          {displayTimeLeft}
        </Text>
      )}
      <IconButton
        accessibilityLabel={uiI18n.i18n(isMuted ? 'Video.SOUND_ON' : 'Video.SOUND_OFF')}
        throttleTime={0}
        iconSource={isMuted ? volumeOff : volumeOn}
        onPress={player.toggleMute}
      />
      {!isPreviewMode && player.allowFullScreen && (
        <IconButton
          ref={fullScreenButton}
          accessibilityLabel={uiI18n.i18n(isFullScreen ? 'Video.LEAVE_FULL_SCREEN' : 'Video.FULL_SCREEN')}
          iconSource={isFullScreen ? collapse : expand}
          style={styles.fullScreenButton}
          onPress={player.toggleFullScreen}
        />
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  preview: { justifyContent: 'flex-end' },
  time: { ...Typography.bodySmallBold, textAlign: 'center' },
  badge: { paddingHorizontal: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: Colors.rgba(Colors.black, 0.6) },
  slider: { flex: 1, marginStart: 5, marginEnd: 8 },
  track: { height: 2 },
  thumb: { width: 10, height: 10, borderRadius: 5, borderWidth: 1, borderColor: Colors.white },
  heldThumb: { width: 14, height: 14, borderRadius: 7 },
  button: { width: 25, height: 25, minHeight: 25, marginStart: Spacings.s2 },
  fullScreenButton: { marginStart: Spacings.s3 },
  icon: { width: 20, height: 20, tintColor: Colors.white },
}));
