import type { ReactNode } from 'react';
import { type ImageErrorEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import type { BadgeProps } from '../Badge.tsx';
import type { ImageProps, ImageSource } from '../Image.tsx';
import { Text } from '../Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';
import { type BadgePosition, badgePosition, CornerBadge } from './CornerBadge.tsx';
import { FadingImage } from './FadingImage.tsx';

export interface AvatarBaseProps extends ThemeProps, Pick<TouchableOpacityProps, 'onPress'> {
  /** Defaults to the name. Pass an empty string if the name is next to the avatar, so that it isn't read twice. */
  accessibilityLabel?: string;
  size?: number;
  source?: ImageSource;
  imageProps?: ImageProps;
  /** Fades the picture in. */
  animate?: boolean;
  onImageLoadError?(event: ImageErrorEvent): void;
  name?: string;
  /** Text behind the picture, only visible without one. */
  label?: string;
  labelColor?: string | null;
  backgroundColor?: string | null;
  /** Derives the color from the name. */
  autoColorsConfig?: { colors: readonly string[]; hash(name: string): number; fallback: string };
  badgeProps?: BadgeProps;
  badgePosition?: BadgePosition;
  /** Shown across the lower edge. */
  customRibbon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** Shown on top of the picture. */
  children?: ReactNode;
}

function automaticColor({ name, autoColorsConfig }: AvatarBaseProps): string | undefined {
  if (!autoColorsConfig) return undefined;
  const { colors, hash, fallback } = autoColorsConfig;
  return name ? (colors[hash(name) % colors.length] ?? fallback) : fallback;
}

function AvatarBaseView(props: AvatarBaseProps) {
  const { size = 48, source, imageProps, label, badgeProps, onPress, testID } = props;
  const { accessibilityLabel = props.name } = props;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const hasPicture = source !== undefined || imageProps?.imageId !== undefined;
  const Container = onPress ? TouchableOpacity : View;
  return (
    <Container
      testID={testID}
      {...(onPress &&
        ({
          role: 'button',
          onPress: (_props, event) => onPress(props, event),
        } satisfies TouchableOpacityProps))}
      style={[{ width: size, height: size }, props.containerStyle]}
    >
      <View
        center
        // Screen readers read the label instead of the content. The badge is outside this view, so they read it, too.
        {...(accessibilityLabel ? { role: 'img', accessibilityLabel } : { inaccessible: accessibilityLabel === '' })}
        backgroundColor={props.backgroundColor ?? automaticColor(props) ?? Colors.grey40}
        style={[circle, styles.clip]}
      >
        {label ? (
          <Text
            numberOfLines={1}
            color={props.labelColor ?? Colors.white}
            style={[Typography.bodyBold, { fontSize: Math.round(size * 0.38), lineHeight: size }]}
          >
            {label}
          </Text>
        ) : null}
        {hasPicture && (
          <FadingImage
            source={source}
            {...imageProps}
            animate={props.animate}
            errorSource={label ? undefined : imageProps?.errorSource}
            onError={props.onImageLoadError}
          />
        )}
        {props.children}
      </View>
      {props.customRibbon && <View style={styles.ribbon}>{props.customRibbon}</View>}
      {badgeProps && (
        <CornerBadge
          position={props.badgePosition ?? badgePosition.BOTTOM_RIGHT}
          // Centers the badge on the circle's edge, at 45 degrees.
          inset={(size / 2) * (1 - Math.SQRT1_2)}
          badgeProps={badgeProps}
        />
      )}
    </Container>
  );
}
AvatarBaseView.displayName = 'AvatarBase';
AvatarBaseView.badgePosition = badgePosition;

export const AvatarBase = asBaseComponent(AvatarBaseView);

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  ribbon: { position: 'absolute', start: 0, end: 0, bottom: -6, alignItems: 'center' },
});
