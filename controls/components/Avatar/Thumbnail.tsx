/*
 * Draws a picture in a rounded box, with an optional outline, children on top and a badge on a
 * corner. The outer view sets the size and holds the badge, while the inner one clips the picture
 * to the rounded corners.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { BorderRadiuses, Colors } from '../../foundation/tokens.ts';
import type { BadgeProps } from '../Badge.tsx';
import type { ImageProps, ImageSource } from '../Image.tsx';
import { View } from '../View.tsx';
import { type BadgePosition, badgePosition, CornerBadge } from './CornerBadge.tsx';
import { FadingImage } from './FadingImage.tsx';

export interface ThumbnailProps extends ThemeProps {
  /**
   * A number makes a square: 60 becomes 60 x 60.
   */
  size?: number | { width: number; height: number };
  borderRadius?: number;
  source?: ImageSource;
  /**
   * Spread after the source, so a source in here wins. On its own it shows no picture, because
   * only the source prop is checked.
   */
  imageProps?: ImageProps;
  outline?: boolean;
  animate?: boolean;
  badgeProps?: BadgeProps;
  badgePosition?: BadgePosition;
  /**
   * Applied after the size and the style prop, so it overrides both.
   */
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** Drawn on top of the picture. */
  children?: ReactNode;
}

function ThumbnailView(props: ThumbnailProps) {
  const { size = 40, borderRadius = BorderRadiuses.br10, outline = true, badgeProps } = props;
  const box = typeof size === 'number' ? { width: size, height: size } : size;
  // The badge sits outside the clipped view, since an inset of 0 centers it exactly on the corner
  // and half of it sticks out.
  return (
    <View
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      style={[box, props.style, props.containerStyle]}
    >
      <View center backgroundColor={Colors.grey70} style={[styles.picture, { borderRadius }]}>
        {props.source !== undefined && (
          <FadingImage source={props.source} {...props.imageProps} animate={props.animate} />
        )}
        {outline && (
          <View
            pointerEvents="none"
            style={[StyleSheet.absoluteFill, { borderRadius, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.1)' }]}
          />
        )}
        {props.children}
      </View>
      {badgeProps && (
        <CornerBadge position={props.badgePosition ?? badgePosition.TOP_RIGHT} inset={0} badgeProps={badgeProps} />
      )}
    </View>
  );
}
ThumbnailView.displayName = 'Thumbnail';
ThumbnailView.badgePosition = badgePosition;

export const Thumbnail = asBaseComponent(ThumbnailView);

/**
 * The picture view fills the sized box around it, and hiding the overflow is what makes the border
 * radius cut the picture.
 */
const styles = StyleSheet.create({ picture: { flex: 1, overflow: 'hidden' } });
