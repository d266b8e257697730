/*
 * Draws one cell of a grid: an avatar, thumbnail or custom content, with up to three lines of text
 * below or on top of it. The cell's size is worked out first and then passed to whichever picture
 * is present. The same content goes into a touchable if the cell can be pressed, and into a plain
 * view otherwise.
 */
import {
  asBaseComponent,
  Colors,
  extractAccessibilityProps,
  Spacings,
  Text,
  Thumbnail,
  type ThumbnailProps,
  TouchableOpacity,
  Typography,
  type TypographyTokens,
} from '@vop/controls';
import type { ReactNode } from 'react';
import { type AccessibilityProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';

type TextName = 'title' | 'subtitle' | 'description';

/**
 * Gives each text four props, such as `title`, `titleTypography`, `titleColor` and `titleLines`.
 * `Texts` builds these names from the text's name, so the suffixes must stay the same in both
 * places.
 */
type TextProps = { [Name in TextName]?: string } & { [Name in `${TextName}Typography`]?: keyof TypographyTokens } & {
  [Name in `${TextName}Color`]?: string;
} & { [Name in `${TextName}Lines`]?: number };

export interface GridListItemProps extends TextProps, AccessibilityProps {
  /** A number means a square. */
  itemSize?: number | { width?: number; height?: number };
  avatar?: AvatarProps;
  thumbnail?: ThumbnailProps;
  renderCustomItem?(): ReactNode;
  /** Drawn on top of the picture. */
  renderOverlay?(): ReactNode;
  /** Shows the text on top of the picture. */
  overlayText?: boolean;
  overlayTextContainerStyle?: StyleProp<ViewStyle>;
  alignToStart?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Receives the props of the pressed cell, so that several cells can share one handler.
   */
  onPress?(item: GridListItemProps): void;
  testID?: string;
  /** Drawn on top of the avatar or thumbnail. */
  children?: ReactNode;
}

const TEXTS = ['title', 'subtitle', 'description'] as const;

/**
 * Missing and empty texts are left out, so they take no space. Later styles win: a typography
 * token replaces the default font, and a given color replaces the color of both.
 */
function Texts(props: GridListItemProps) {
  return TEXTS.filter((name) => props[name]).map((name) => {
    const typography = props[`${name}Typography`];
    const color = props[`${name}Color`];
    return (
      <Text
        key={name}
        numberOfLines={props[`${name}Lines`] ?? 1}
        testID={props.testID && `${props.testID}.${name}`}
        style={[
          styles[name],
          !props.alignToStart && styles.centeredText,
          typography && Typography[typography],
          color !== undefined && { color },
        ]}
      >
        {props[name]}
      </Text>
    );
  });
}

function GridListItemView(props: GridListItemProps) {
  const { itemSize = 48, avatar, thumbnail, renderCustomItem, renderOverlay, overlayText, onPress, children } = props;
  // A missing height equals the width: 60 gives 60 by 60, while { height: 90 } gives 48 by 90.
  const { width = 48, height = width } = typeof itemSize === 'number' ? { width: itemSize } : itemSize;
  // The caller's accessibility props come after `accessible`, and so can override it.
  const container = {
    accessible: renderCustomItem !== undefined,
    ...extractAccessibilityProps(props),
    testID: props.testID,
    style: [{ width }, !props.alignToStart && styles.centered, props.containerStyle],
  };
  // The size comes after the spread props, so the cell decides it even if the avatar or thumbnail
  // has its own. An avatar that can't be pressed gets an empty label when there is a title, unless
  // it brings its own label. `children` go inside the avatar or thumbnail, so a cell with neither
  // doesn't draw them.
  const content = (
    <>
      {avatar && (
        <Avatar accessibilityLabel={props.title && !avatar.onPress ? '' : undefined} {...avatar} size={width}>
          {children}
        </Avatar>
      )}
      {thumbnail && (
        <Thumbnail {...thumbnail} size={{ width, height }}>
          {children}
        </Thumbnail>
      )}
      {renderCustomItem && <View style={{ width }}>{renderCustomItem()}</View>}
      {renderOverlay && <View style={[styles.overlay, { width, height }]}>{renderOverlay()}</View>}
      {overlayText ? (
        <View style={[styles.overlayText, props.overlayTextContainerStyle]}>
          <Texts {...props} />
        </View>
      ) : (
        <Texts {...props} />
      )}
    </>
  );
  return onPress ? (
    <TouchableOpacity accessibilityRole="button" {...container} onPress={() => onPress(props)}>
      {content}
    </TouchableOpacity>
  ) : (
    <View {...container}>{content}</View>
  );
}
GridListItemView.displayName = 'GridListItem';

export const GridListItem = asBaseComponent(GridListItemView);

/**
 * The keys `title`, `subtitle` and `description` must match `TEXTS`, because `Texts` looks up its
 * styles by name.
 */
const styles = createStyles(() => ({
  centered: { alignItems: 'center' },
  centeredText: { textAlign: 'center' },
  overlay: { position: 'absolute', top: 0, start: 0 },
  overlayText: { position: 'absolute', bottom: 10, start: 10 },
  title: { ...Typography.bodySmallBold, marginTop: Spacings.s1 },
  subtitle: Typography.subtext,
  description: { ...Typography.subtext, color: Colors.grey30 },
}));
