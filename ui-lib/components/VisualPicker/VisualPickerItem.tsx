/*
 * Draws one card: a picture that takes the free space, followed by a title or the caller's own
 * element. Props that it doesn't handle itself go to the underlying card.
 */
import {
  Card,
  type CardProps,
  Colors,
  type ImageProps,
  type ImageSource,
  Spacings,
  Text,
  type TextProps,
  Typography,
} from '@vop/controls';
import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface VisualPickerItemProps extends Omit<CardProps, 'children' | 'height' | 'title'> {
  height?: number;
  title?: string;
  titleProps?: TextProps;
  imageSource?: ImageSource;
  imageProps?: ImageProps;
  imageStyle?: StyleProp<ImageStyle>;
  /** Replaces the title. */
  customElement?: ReactNode;
}

/**
 * Bundled pictures are numbers in React Native. Below one, the title only gets a bottom margin:
 * `s1` at a height of 90, `s2` at 100. Otherwise it gets margins above and below: `s1` up to a
 * height of 160, then 6.
 */
function titleMargins(height: number, hasBundledPicture: boolean) {
  if (hasBundledPicture) return { marginBottom: height > 99 ? Spacings.s2 : Spacings.s1 };
  return { marginVertical: height > 160 ? 6 : Spacings.s1 };
}

export function VisualPickerItem(props: VisualPickerItemProps) {
  const { height = 0, title, titleProps, imageSource, imageProps, imageStyle, customElement, ...card } = props;
  // Text below the picture removes its lower rounding, so that the two meet in a straight edge.
  const hasText = Boolean(title || customElement);
  return (
    <Card enableShadow activeOpacity={1} useCustomTheme {...card} height={height}>
      {imageSource !== undefined && (
        <Card.Picture
          imageSource={imageSource}
          imageProps={{ resizeMode: 'cover', ...imageProps }}
          imageStyle={[imageStyle, hasText && { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 }]}
          style={{ flex: 1 }}
        />
      )}
      {customElement}
      {title && !customElement && (
        <Card.Content center style={[{ padding: 0 }, titleMargins(height, typeof imageSource === 'number')]}>
          <Text
            {...titleProps}
            style={[Typography.bodySmall, { color: Colors.grey30, textAlign: 'center' }, titleProps?.style]}
          >
            {title}
          </Text>
        </Card.Content>
      )}
    </Card>
  );
}
VisualPickerItem.displayName = 'VisualPicker.Item';
