import { memo, type RefObject, useEffect, useId, useLayoutEffect, useRef } from 'react';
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
  /** Where no item has this value any more, the wheel shows its first, and reports that. */
  selectedValue?: WheelValue;
  /** Another item stands in the middle, also while the wheel still turns: whoever asks then gets what the user sees. */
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

/** Drawn again only when it gets into the middle or leaves it, since the wheel is drawn at every row that it passes. */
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

/** A list that turns under the thumb and stops with one row in the middle, which is the chosen one. */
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
  const report = useLatest(onChange);
  useEffect(() => {
    if (replacement !== undefined) report.current?.(replacement);
  }, [replacement, report]);

  /** The row in the middle. */
  const middle = useRef(0);
  /** On the way to the chosen row, and not moved by the user. */
  const isGuided = useRef(false);
  const isShown = useRef(false);

  useLayoutEffect(() => {
    // It is there already if the user has turned it there.
    if (isGuided.current || middle.current !== chosen) {
      isGuided.current = true;
      scroll.current?.scrollTo({ y: chosen * itemHeight, animated: isShown.current });
    }
    isShown.current = true;
  }, [chosen, itemHeight]);

  function onScroll({ nativeEvent }: ScrollEvent) {
    middle.current = Math.round(nativeEvent.contentOffset.y / itemHeight);
    if (middle.current === newest.current) isGuided.current = false;
    if (!isGuided.current) choose.current(middle.current);
  }
  const takeOver = () => {
    isGuided.current = false;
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
          // Every event, or the last ones of a movement come late.
          scrollEventThrottle={1}
          onScroll={onScroll}
          onTouchStart={takeOver}
          {...{ onWheel: takeOver }}
          style={styles.scroll}
          contentContainerStyle={{ paddingBottom: ROWS_ABOVE * itemHeight }}
        >
          {/* The wheel stops with any of its children at its top edge; with these that is also right for the first. */}
          {Array.from({ length: ROWS_ABOVE }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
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
