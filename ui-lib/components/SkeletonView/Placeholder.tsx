/*
 * Draws shimmering shapes in one of three arrangements: a list row, a block of text, or a single
 * shape if no template matches. All of them are built from `Shape`, the only place that renders a
 * `Shimmer`. The outer view presents the whole group to assistive technology as one labeled image.
 */
import {
  BorderRadiuses,
  Colors,
  Constants,
  extractAccessibilityProps,
  Shimmer,
  type ShimmerProps,
  Spacings,
} from '@vop/controls';
import type { ReactNode } from 'react';
import { type AccessibilityProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Dividers } from '../../style/shadows.ts';
import { createStyles } from '../../style/tokens.ts';

export const templates = { LIST_ITEM: 'listItem', TEXT_CONTENT: 'content' } as const;
export const sizes = { SMALL: 'small', LARGE: 'large' } as const;
export const contentTypes = { AVATAR: 'avatar', THUMBNAIL: 'thumbnail' } as const;

interface ListItemSettings {
  size?: (typeof sizes)[keyof typeof sizes];
  /** The shape at the start of the row. */
  contentType?: (typeof contentTypes)[keyof typeof contentTypes];
  /**
   * Drops the line below the row, which is shown by default.
   */
  hideSeparator?: boolean;
  /** Adds a separator below the last of several rows. */
  showLastSeparator?: boolean;
}

export interface PlaceholderProps
  extends ListItemSettings,
    AccessibilityProps,
    Pick<ShimmerProps, 'shimmerColors' | 'reversed'> {
  /** By default, a single shape of the given size. */
  template?: (typeof templates)[keyof typeof templates];
  /** Overrides the props of the same names. */
  listProps?: ListItemSettings & { renderEndContent?(): ReactNode };
  /**
   * Width, height and `circle` only affect the single shape. The templates have fixed measures.
   */
  width?: number;
  height?: number;
  circle?: boolean;
  /**
   * Also rounds the shape at the start of a list row, unless that is an avatar, which is always a
   * circle.
   */
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface ShapeProps extends Pick<ShimmerProps, 'shimmerColors' | 'reversed' | 'style'> {
  width?: number;
  height?: number;
  circle?: boolean;
  borderRadius?: number;
}

/**
 * Without a width and height the shape has no size, so a single shape needs both, or at least one
 * of them for a circle.
 */
function Shape({ width = 0, height = 0, circle, borderRadius = BorderRadiuses.br10, style, ...shimmer }: ShapeProps) {
  // A circle uses the larger side for both: 48 by 30 becomes 48 by 48. Other shapes keep their own
  // measures.
  const side = Math.max(width, height);
  return (
    <Shimmer
      shimmerColors={[Colors.grey70, Colors.grey60, Colors.grey70]}
      reversed={Constants.isRTL}
      {...shimmer}
      width={circle ? side : width}
      height={circle ? side : height}
      style={[{ borderRadius: circle ? BorderRadiuses.br100 : borderRadius }, style]}
    />
  );
}

/** A placeholder for a line of text. */
const Strip = ({ height = 8, width, marginTop = 0 }: { height?: number; width: number; marginTop?: number }) => (
  <Shape height={height} width={width} style={{ marginTop }} />
);

function ListItemShapes({ listProps = {}, borderRadius, ...props }: PlaceholderProps) {
  // A value in `listProps` wins even if it is false; only undefined falls back to the prop of the
  // same name.
  const { size = props.size, contentType = props.contentType, hideSeparator = props.hideSeparator } = listProps;
  const isLarge = size === 'large';
  const isAvatar = contentType === 'avatar';
  const side = isLarge ? 48 : 40;
  // The separator belongs to the part after the leading shape, so it doesn't run below that shape.
  // The strips are centered in a fixed height: a large row has 12 + 16 + 8 + 8 + 8 = 52 of 95, a
  // small one 12 + 8 + 8 = 28 of 75.
  return (
    <>
      {contentType && (
        <Shape
          width={side}
          height={side}
          circle={isAvatar}
          borderRadius={borderRadius}
          style={{ marginEnd: isLarge ? 16 : 14 }}
        />
      )}
      <View style={[styles.strips, { height: isLarge ? 95 : 75 }, !hideSeparator && Dividers.d10]}>
        <View>
          <Strip height={12} width={90} />
          <Strip width={isAvatar ? 50 : 180} marginTop={isLarge ? 16 : 8} />
          {isLarge && <Strip width={160} marginTop={8} />}
        </View>
        {listProps.renderEndContent?.()}
      </View>
    </>
  );
}

/**
 * Three strips of 12 with two gaps of 12, so 60 high in total. The uneven widths look like lines
 * of text.
 */
function TextShapes() {
  return (
    <>
      <Strip height={12} width={235} />
      <Strip height={12} width={260} marginTop={12} />
      <Strip height={12} width={190} marginTop={12} />
    </>
  );
}

/** Gray shapes that are shown instead of content. */
export function Placeholder(props: PlaceholderProps) {
  const { template, width, height, circle, borderRadius, shimmerColors, reversed } = props;
  const isListItem = template === 'listItem';
  // The caller's accessibility props come after the defaults and can replace the label or role.
  // The label tells only list rows apart; text and single shapes share one.
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={uiI18n.i18n(isListItem ? 'SkeletonView.LIST_ITEM' : 'SkeletonView.CONTENT')}
      {...extractAccessibilityProps(props)}
      testID={props.testID}
      style={[isListItem && styles.listItem, props.style]}
    >
      {isListItem ? (
        <ListItemShapes {...props} />
      ) : template === 'content' ? (
        <TextShapes />
      ) : (
        <Shape {...{ width, height, circle, borderRadius, shimmerColors, reversed }} />
      )}
    </View>
  );
}

/**
 * `strips` takes the width that the leading shape leaves, and pushes the end content to the far
 * side.
 */
const styles = createStyles(() => ({
  listItem: { flexDirection: 'row', alignItems: 'center', paddingStart: Spacings.s5 },
  strips: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
