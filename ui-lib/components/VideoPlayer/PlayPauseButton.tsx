/*
 * Draws a white play or pause icon, either inside a button or as a plain picture. The presence of
 * onPress decides which. The icon shows what a press will do, not the current state: a paused
 * video gets the play icon.
 */
import { Assets, Button, Colors } from '@vop/controls';
import type { Ref } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Image } from '../Image/Image.tsx';

export interface PlayPauseButtonProps {
  ref?: Ref<View>;
  isPaused?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * The tint is excluded because both variants set it to white.
   */
  iconStyle?: StyleProp<Omit<ImageStyle, 'tintColor'>>;
  /** Omit it if the view around the button handles presses. The button is then only a picture. */
  onPress?(): void;
}

export function PlayPauseButton({ ref, isPaused = true, style, iconStyle, onPress }: PlayPauseButtonProps) {
  const { videoPlayL, videoPauseL } = Assets.components;
  const icon = isPaused ? videoPlayL : videoPauseL;
  // A plain view avoids a button nested in another pressable. The ref is not attached here, so it
  // stays empty in this case.
  if (!onPress) {
    return (
      <View style={[styles.picture, style]}>
        <Image source={icon} tintColor={Colors.white} style={StyleSheet.flatten(iconStyle)} />
      </View>
    );
  }
  // No throttling, so a quick second press is handled too.
  return (
    <Button
      ref={ref}
      round
      accessibilityLabel={uiI18n.i18n(isPaused ? 'Video.PLAY' : 'Video.PAUSE')}
      backgroundColor="transparent"
      throttleTime={0}
      hitSlop={20}
      iconSource={icon}
      iconStyle={[{ tintColor: Colors.white }, iconStyle]}
      style={style}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', justifyContent: 'center' } });
