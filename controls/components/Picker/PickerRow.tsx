/*
 * Renders one row of the picker's list and reports presses on it. The touchable handles the press
 * and the accessibility state, while `renderItem` or the plain default only draws the content
 * inside. The row is memoized and gets its press handler through a ref, so it can skip renders and
 * still call the current handler.
 */
import { memo, type ReactNode, type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../foundation/tokens.ts';
import checkmark from '../../pictures/checkmark.svg';
import { Image } from '../Image.tsx';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';
import type { PickerItemRecord, PickerValue } from './pickerItems.ts';

/** Renders a row. The picker handles presses. */
export type RenderPickerItem = (
  value: PickerValue,
  item: { isSelected: boolean; listItemProps?: object },
  label: string,
) => ReactNode;

interface PickerRowProps {
  item: PickerItemRecord;
  isSelected: boolean;
  /**
   * Read when the row is pressed, not when it renders. In mode "MULTI", the handler toggles the
   * item in the current draft, so a row that skipped a render would otherwise work on an outdated
   * draft.
   */
  press: RefObject<(item: PickerItemRecord) => void>;
  renderItem?: RenderPickerItem;
}

const renderPlainItem: RenderPickerItem = (_value, { isSelected }, label) => (
  <View row centerV spread style={styles.item}>
    <Text color={isSelected ? Colors.primary : undefined} style={styles.label}>
      {label}
    </Text>
    {isSelected && <Image source={checkmark} tintColor={Colors.primary} />}
  </View>
);

/**
 * Toggling one item only needs to render the row whose `isSelected` changed. A `renderItem`
 * created anew on each render defeats this.
 */
export const PickerRow = memo(function PickerRow(props: PickerRowProps) {
  const { item, isSelected, press, renderItem = renderPlainItem } = props;
  const { value, label, listItemProps } = item;
  return (
    <TouchableOpacity
      role="button"
      aria-pressed={isSelected}
      activeOpacity={1}
      activeBackgroundColor={Colors.grey80}
      onPress={() => press.current(item)}
    >
      {renderItem(value, { isSelected, listItemProps }, label)}
    </TouchableOpacity>
  );
});

/**
 * A minimum height lets rows with wrapped labels grow, and a label that shrinks leaves room for
 * the checkmark.
 */
const styles = StyleSheet.create({
  item: { minHeight: 56, paddingHorizontal: 20, paddingVertical: 8 },
  label: { flexShrink: 1 },
});
