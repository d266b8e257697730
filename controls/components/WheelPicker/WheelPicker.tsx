import { memo, type RefObject, useEffect, useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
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
  /** If no item has this value, the wheel selects the first one and reports it. */
  selectedValue?: WheelValue;
  /**
   * Called for every item that reaches the middle, even while the wheel turns, so the caller always has the visible
   * value.
   */
  onChange?(value: any): void;
  itemHeight?: number;
  itemTextStyle?: StyleProp<TextStyle>;
  /** The color of the text. */
  color?: string | null;
  /** Shown next to the selected row, for example a unit. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Defaults to the label. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const VISIBLE_ROWS = 5;
const ROWS_ABOVE = (VISIBLE_ROWS - 1) / 2;

/** React Native's types lack the role. */
const listbox = (activeId: string): object => ({ role: 'listbox', 'aria-activedescendant': activeId });

interface RowProps {
  id: string;
  label: string;
  index: number;
  isChosen: boolean;
  height: number;
  color: string;
  textStyle: StyleProp<TextStyle>;
  choose: RefObject<(index: number) => void>;
}

/** Memoized, because the wheel renders again for every row that passes the middle. */
const Row = memo(function Row({ id, label, index, isChosen, height, color, textStyle, choose }: RowProps) {
  return (
    <TouchableOpacity
      nativeID={id}
      role="option"
      aria-selected={isChosen}
      tabIndex={-1}
      activeOpacity={1}
      onPress={() => choose.current(index)}
      style={[styles.item, { height }]}
    >
      <Text numberOfLines={1} style={[Typography.body, { color }, textStyle]}>
        {label}
      </Text>
    </TouchableOpacity>
  );
});

/** A scrolling list that stops with one row in the middle, which is the selected one. */
function WheelPickerView(props: WheelPickerProps) {
  const { items, selectedValue, onChange, itemHeight = 44, label, accessibilityLabel = label, testID } = props;
  const color = Colors.getReadable(Colors.white, props.color ?? Colors.grey10);
  const id = useId();
  const scroll = useRef<ScrollView>(null);
  const given = items.findIndex((item) => item.value === selectedValue);
  const [chosen, setChosen] = useShownValue(Math.max(0, given));
  const newest = useLatest(chosen);

  const choose = useLatest((index: number) => {
    const next = Math.min(Math.max(index, 0), items.length - 1);
    const item = items[next];
    if (!item || next === newest.current) return;
    newest.current = next;
    setChosen(next);
    onChange?.(item.value);
  });

  const replacement = given < 0 && selectedValue !== undefined ? items[0]?.value : undefined;
  const report = useEffectEvent((value: WheelValue) => onChange?.(value));
  useEffect(() => {
    if (replacement !== undefined) report(replacement);
  }, [replacement]);

  /** The row in the middle. */
  const middle = useRef(0);
  /** Whether the wheel is scrolling to the selected row by itself, not moved by the user. */
  const isScrollingToChosen = useRef(false);
  const isShown = useRef(false);

  useLayoutEffect(() => {
    // If the user has turned the wheel, it is already there.
    if (isScrollingToChosen.current || middle.current !== chosen) {
      isScrollingToChosen.current = true;
      scroll.current?.scrollTo({ y: chosen * itemHeight, animated: isShown.current });
    }
    isShown.current = true;
  }, [chosen, itemHeight]);

  function onScroll({ nativeEvent }: ScrollEvent) {
    middle.current = Math.round(nativeEvent.contentOffset.y / itemHeight);
    if (middle.current === newest.current) isScrollingToChosen.current = false;
    if (!isScrollingToChosen.current) choose.current(middle.current);
  }
  const takeOver = () => {
    isScrollingToChosen.current = false;
  };

  const keys = keyActions({
    ArrowDown: () => choose.current(newest.current + 1),
    ArrowUp: () => choose.current(newest.current - 1),
    PageDown: () => choose.current(newest.current + VISIBLE_ROWS),
    PageUp: () => choose.current(newest.current - VISIBLE_ROWS),
    Home: () => choose.current(0),
    End: () => choose.current(items.length - 1),
  });
  const fade = [Colors.rgba(Colors.white, 0.9), Colors.rgba(Colors.white, 0.5)];
  const edge = { height: ROWS_ABOVE * itemHeight, borderColor: Colors.grey60 };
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
          // Reports every scroll event. Throttling would delay the last ones.
          scrollEventThrottle={1}
          onScroll={onScroll}
          onTouchStart={takeOver}
          {...{ onWheel: takeOver }}
          style={styles.scroll}
          contentContainerStyle={{ paddingBottom: ROWS_ABOVE * itemHeight }}
        >
          {/* The wheel snaps its children to its top edge. These let the first items reach the middle. */}
          {Array.from({ length: ROWS_ABOVE }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same.
            <View key={`above${index}`} style={{ height: itemHeight }} />
          ))}
          {items.map((item, index) => (
            <Row
              key={item.value}
              id={`${id}${index}`}
              label={item.label}
              index={index}
              isChosen={index === chosen}
              height={itemHeight}
              color={color}
              textStyle={props.itemTextStyle}
              choose={choose}
            />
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
