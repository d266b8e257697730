import { isFocusVisible } from '@vop/platform';
import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { draggable, useDrag } from '../foundation/useDrag.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export interface DrawerItem {
  label?: string;
  icon?: ImageSource;
  background?: string;
  onPress?(): void;
  /** For icons without a label. */
  accessibilityLabel?: string;
  testID?: string;
}

export interface DrawerProps extends ThemeProps {
  /** At the left side, or at the right side in right-to-left languages. */
  leftItem?: DrawerItem;
  rightItems?: DrawerItem[];
  itemsTextStyle?: StyleProp<TextStyle>;
  /** Has no effect in browsers. */
  useNativeAnimations?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The row's content. */
  children?: ReactNode;
}

type Side = 'left' | 'right';

/** The minimum speed of a short flick that opens or closes the drawer, in points per millisecond. */
const FLICK_SPEED = 0.3;

function ItemButton({
  item,
  textStyle,
  onPress,
}: {
  item: DrawerItem;
  textStyle: DrawerProps['itemsTextStyle'];
  onPress(): void;
}) {
  const { label, icon, background = Colors.primary, accessibilityLabel = label, testID } = item;
  const foreground = Colors.getReadable(background, Colors.white, Colors.grey10);
  return (
    <TouchableOpacity
      role="button"
      {...{ accessibilityLabel, testID, onPress }}
      backgroundColor={background}
      style={styles.item}
    >
      {icon !== undefined && <Image source={icon} tintColor={foreground} />}
      {label ? (
        <Text numberOfLines={2} style={[Typography.bodySmallBold, textStyle, styles.label, { color: foreground }]}>
          {label}
        </Text>
      ) : null}
    </TouchableOpacity>
  );
}

function DrawerView(props: DrawerProps) {
  const { leftItem, rightItems = [], itemsTextStyle, style, testID, children } = props;
  const forward = Constants.isRTL ? -1 : 1;
  const widths = useRef({ left: 0, right: 0 });
  const opened = useRef<Side>(undefined);
  /** Whether the row is open or being dragged. */
  const [isShifted, setShifted] = useState(false);
  const [shift] = useState(() => new Animated.Value(0));

  /** The row's offset in reading direction when a side is open. */
  const offsetOf = (side?: Side) => (side ? (side === 'left' ? widths.current.left : -widths.current.right) : 0);

  function open(side?: Side) {
    opened.current = side;
    setShifted(side !== undefined);
    Animated.timing(shift, { toValue: forward * offsetOf(side), duration: 200, useNativeDriver: false }).start();
  }

  const draggedOffset = (distance: number) =>
    Math.min(Math.max(offsetOf(opened.current) + forward * distance, offsetOf('right')), offsetOf('left'));
  const handlers = useDrag({
    axis: 'x',
    onMove(distance) {
      setShifted(true);
      shift.setValue(forward * draggedOffset(distance));
    },
    onEnd(distance, speed) {
      const offset = draggedOffset(distance);
      if (offset === 0) return open();
      const side = offset > 0 ? 'left' : 'right';
      const isFlicked = Math.abs(speed) > FLICK_SPEED;
      const opensFurther = forward * speed > 0 === offset > 0;
      open((isFlicked ? opensFurther : Math.abs(offset) > Math.abs(offsetOf(side)) / 2) ? side : undefined);
    },
  });

  const renderItems = (side: Side, items: DrawerItem[]) => (
    <View
      // Only for keyboard focus. A pressed button also has the focus, and gets it back when the user returns to the
      // app.
      onFocus={() => isFocusVisible() && open(side)}
      onBlur={() => open()}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => {
        widths.current[side] = nativeEvent.layout.width;
        if (opened.current === side) open(side);
      }}
      style={[styles.items, side === 'left' ? styles.start : styles.end]}
    >
      {items.map((item, index) => (
        <ItemButton
          // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
          key={index}
          item={item}
          textStyle={itemsTextStyle}
          onPress={() => {
            open(isFocusVisible() ? side : undefined);
            item.onPress?.();
          }}
        />
      ))}
    </View>
  );
  return (
    <View testID={testID} style={[styles.clip, style]}>
      {leftItem && renderItems('left', [leftItem])}
      <Animated.View
        {...handlers}
        style={[styles.row, { backgroundColor: Colors.white, transform: [{ translateX: shift }] }]}
      >
        {children}
        {/* While the drawer is open, pressing the row only closes it. */}
        {isShifted && <Pressable aria-hidden tabIndex={-1} onPress={() => open()} style={StyleSheet.absoluteFill} />}
      </Animated.View>
      {rightItems.length > 0 && renderItems('right', rightItems)}
    </View>
  );
}
DrawerView.displayName = 'Drawer';

/** A row that can be swiped aside to show buttons. */
export const Drawer = asBaseComponent(DrawerView);

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  // On top of all buttons, including those that follow it in tab order.
  row: { zIndex: 1, ...draggable.x },
  items: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  start: { start: 0 },
  end: { end: 0 },
  item: {
    minWidth: 72,
    maxWidth: 120,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    outlineOffset: -4,
  },
  label: { textAlign: 'center' },
});
