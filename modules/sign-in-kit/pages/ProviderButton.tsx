/*
 * Draws a wide white button for signing in with a provider, with a picture at the start and a
 * centred label in the remaining space. The pictures are exported separately, and the caller
 * combines one with a label and a text colour.
 */
import { Button, type ButtonProps, createStyles, Image, Spacings, Text, View } from '@vop/ui-lib';
import type { ImageStyle } from 'react-native';
import apple from './pictures/Apple.svg';
import facebook from './pictures/Facebook.svg';
import google from './pictures/Google.svg';

export const providerPictures = { apple, facebook, google };

/**
 * The button's own `iconStyle` is left out so that it can be declared again as a style for the
 * `Image` below.
 */
export interface ProviderButtonProps extends Omit<ButtonProps, 'iconStyle'> {
  label: string;
  iconSource: number;
  iconStyle?: ImageStyle;
  textColor: string;
}

/**
 * The caller's button props are spread first, so the fixed background, width and style win over
 * props of the same name. `iconStyle` works the other way round: it comes last and can replace the
 * default size of 24 by 24.
 */
export function ProviderButton({ label, iconSource, iconStyle, textColor, ...button }: ProviderButtonProps) {
  return (
    <Button {...button} bg-white noMinWidth style={styles.button}>
      <View row style={styles.line}>
        <Image source={iconSource} style={[styles.icon, iconStyle]} />
        <Text bodyBold numberOfLines={2} color={textColor} style={styles.label}>
          {label}
        </Text>
      </View>
    </Button>
  );
}

const styles = createStyles(() => ({
  button: { width: '100%', maxWidth: 340 },
  line: { flex: 1, maxWidth: 300, alignItems: 'center' },
  icon: { width: 24, height: 24, marginStart: -Spacings.s2 },
  label: { flex: 1, textAlign: 'center', marginStart: Spacings.s2, marginEnd: Spacings.s6 },
}));
