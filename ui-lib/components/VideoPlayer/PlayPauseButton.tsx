import { Assets, Button, Colors } from '@vop/controls';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '../Image/Image.tsx';

export interface PlayPauseButtonProps {
  isPaused?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<Omit<ImageStyle, 'tintColor'>>;
  /** Omit it if the view around the button handles presses. The button is then only a picture. */
  onPress?(): void;
}

export function PlayPauseButton({ isPaused = true, style, iconStyle, onPress }: PlayPauseButtonProps) {
  const { videoPlayL, videoPauseL } = Assets.components;
  const icon = isPaused ? videoPlayL : videoPauseL;
  if (!onPress) {
    return (
      <View style={[styles.picture, style]}>
        <Image source={icon} tintColor={Colors.white} style={StyleSheet.flatten(iconStyle)} />
      </View>
    );
  }
  return (
    <Button
      round
      accessibilityLabel={isPaused ? 'Play' : 'Pause'}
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
