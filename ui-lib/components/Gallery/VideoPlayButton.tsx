/*
 * Centers a round play button on top of a picture. The cover fills its parent but takes no presses
 * itself, so those beside the button reach the view below.
 */
import { Colors } from '@vop/controls';
import { StyleSheet, View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { PlayPauseButton } from '../VideoPlayer/PlayPauseButton.tsx';

interface VideoPlayButtonProps {
  size?: 'small' | 'medium';
  /** Omit it if a view below the button handles presses. */
  onPlayPress?(): void;
}

/** Shows that a picture is a video. */
export const VideoPlayButton = ({ size = 'medium', onPlayPress }: VideoPlayButtonProps) => (
  <View pointerEvents="box-none" style={styles.cover}>
    <PlayPauseButton onPress={onPlayPress} style={styles[size]} iconStyle={styles[`${size}Icon`]} />
  </View>
);

const circle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor: Colors.rgba(Colors.black, 0.4),
});

/**
 * The button looks up its styles by `size`, so a new size needs two entries here: its name, and
 * its name followed by `Icon`.
 */
const styles = createStyles(() => ({
  cover: { ...StyleSheet.flatten(StyleSheet.absoluteFill), alignItems: 'center', justifyContent: 'center' },
  medium: circle(64),
  small: circle(38),
  mediumIcon: { width: 36, height: 36 },
  smallIcon: { width: 20, height: 20 },
}));
