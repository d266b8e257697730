import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import type { ScrollEvent } from '../../foundation/horizontalScroll.ts';
import { keyActions } from '../../foundation/keyboard.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import { useShownValue } from '../../foundation/useShownValue.ts';
import { GradientView } from '../GradientView.tsx';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';

export type WheelValue = string | number;

export interface WheelItem<Value extends WheelValue = WheelValue> {
  label: string;
  value: Value;
}

export interface WheelPickerProps {
  items: readonly WheelItem[];
  /** Without an item of this value the wheel shows its first. */
  selectedValue?: WheelValue;
  /** The user has moved the wheel, and it has come to rest. */
  onChange?(value: any): void;
  itemHeight?: number;
  itemTextStyle?: StyleProp<TextStyle>;
  /** Of the items' text. */
  color?: string | null;
  /** Stands beside the chosen row, for all of them: a unit. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** What the wheel chooses; by default the label says it. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const VISIBLE_ROWS = 5;
const ROWS_ABOVE = (VISIBLE_ROWS - 1) / 2;
/** Milliseconds without movement, after which the wheel is at rest. A scroll view tells its last place after 100. */
const REST = 150;

/** React Native's types lack the role. */
const listbox = (activeId: string): object => ({ role: 'listbox', 'aria-activedescendant': activeId });

/** A list that turns under the thumb and stops with one row in the middle, which is the chosen one. */
function WheelPickerView(props: WheelPickerProps) {
  const { items, selectedValue, onChange, itemHeight = 44, label, accessibilityLabel = label, testID } = props;
  const color = props.color ?? Colors.grey10;
  const id = useId();
  const scroll = useRef<ScrollView>(null);
  const given = Math.max(
    0,
    items.findIndex((item) => item.value === selectedValue),
  );
  const [chosen, setChosen] = useShownValue(given);

  function choose(index: number) {
    const next = Math.min(Math.max(index, 0), items.length - 1);
    const item = items[next];
    if (!item || next === chosen) return;
    setChosen(next);
    onChange?.(item.value);
  }

  const place = useRef(chosen);
  const isHeld = useRef(false);
  /** On the way to the chosen row, and not moved by the user. */
  const isGuided = useRef(false);
  const isShown = useRef(false);

  useLayoutEffect(() => {
    isGuided.current = Math.round(place.current) !== chosen;
    scroll.current?.scrollTo({ y: chosen * itemHeight, animated: isShown.current });
    isShown.current = true;
  }, [chosen, itemHeight]);

  const rest = useLatest(() => {
    if (!isHeld.current && !isGuided.current) choose(Math.round(place.current));
  });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  function awaitRest() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => rest.current(), REST);
  }

  function onScroll({ nativeEvent }: ScrollEvent) {
    place.current = nativeEvent.contentOffset.y / itemHeight;
    if (Math.round(place.current) === chosen) isGuided.current = false;
    awaitRest();
  }
  const hold = (held: boolean) => () => {
    isHeld.current = held;
    isGuided.current = false;
    awaitRest();
  };

  const keys = keyActions({
    ArrowDown: () => choose(chosen + 1),
    ArrowUp: () => choose(chosen - 1),
    PageDown: () => choose(chosen + VISIBLE_ROWS),
    PageUp: () => choose(chosen - VISIBLE_ROWS),
    Home: () => choose(0),
    End: () => choose(items.length - 1),
  });
  const fade = [Colors.rgba(Colors.white, 0.9), Colors.rgba(Colors.white, 0.5)];
  const edge = { height: ROWS_ABOVE * itemHeight, borderColor: Colors.grey60 };
  const textStyle = [Typography.body, { color }, props.itemTextStyle];
  return (
    <View style={[{ height: VISIBLE_ROWS * itemHeight }, styles.wheel, props.style]}>
      <View style={styles.row}>
        <ScrollView
          ref={scroll}
          tabIndex={0}
          {...keys}
          {...listbox(`${id}${chosen}`)}
          accessibilityLabel={accessibilityLabel}
          testID={testID}
          showsVerticalScrollIndicator={false}
          pagingEnabled
          snapToInterval={itemHeight}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onTouchStart={hold(true)}
          onTouchEnd={hold(false)}
          onTouchCancel={hold(false)}
          {...{ onWheel: hold(false) }}
          style={styles.scroll}
          contentContainerStyle={{ paddingBottom: ROWS_ABOVE * itemHeight }}
        >
          {/* The wheel stops with any of its children at its top edge; with these that is also right for the first. */}
          {Array.from({ length: ROWS_ABOVE }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
            <View key={`above${index}`} style={{ height: itemHeight }} />
          ))}
          {items.map((item, index) => (
            <TouchableOpacity
              key={item.value}
              nativeID={`${id}${index}`}
              role="option"
              aria-selected={index === chosen}
              tabIndex={-1}
              activeOpacity={1}
              onPress={() => choose(index)}
              style={[styles.item, { height: itemHeight }]}
            >
              <Text numberOfLines={1} style={textStyle}>
                {item.label}
              </Text>
            </TouchableOpacity>
          ))}
        </ScrollView>
        {label ? (
          <Text aria-hidden style={[Typography.bodySmallBold, { color }, props.labelStyle]}>
            {label}
          </Text>
        ) : null}
      </View>
      <GradientView pointerEvents="none" colors={fade} style={[styles.edge, styles.top, edge]} />
      <GradientView pointerEvents="none" colors={[...fade].reverse()} style={[styles.edge, styles.bottom, edge]} />
    </View>
  );
}
WheelPickerView.displayName = 'WheelPicker';

export const WheelPicker = asBaseComponent(WheelPickerView);

const styles = StyleSheet.create({
  wheel: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', height: '100%' },
  scroll: { height: '100%', minWidth: 64, flexGrow: 0, outlineOffset: -2 },
  item: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  edge: { position: 'absolute', start: 0, end: 0 },
  top: { top: 0, borderBottomWidth: 1 },
  bottom: { bottom: 0, borderTopWidth: 1 },
});
