/*
 * Holds the small rules by which the picker and its rows derive test ids, the control's value and
 * the defaults of built-in lists.
 */
import type { PickerSelection } from '@vop/controls';
import type { PickerType } from './typedLists/typedLists.ts';

/**
 * "picker" and "US" give "picker.US", or "picker.US.selected" for the selected row.
 */
export const getItemTestId = (value: string | number, testID: string | undefined, isSelected: boolean) =>
  testID && `${testID}.${value}${isSelected ? '.selected' : ''}`;

interface Given {
  value?: PickerSelection;
  type?: PickerType;
  useNativePicker?: boolean;
}

/** Converts the value to what the control expects: for custom items, the whole item. */
export function getValue<Item extends object>(
  { value, type, useNativePicker }: Given,
  items: Readonly<Record<string, Item>>,
): PickerSelection | Item | undefined {
  if (type || useNativePicker || typeof value === 'object' || value === undefined) return value;
  // A value without a matching item is passed on as it is.
  return items[value] ?? value;
}

export const shouldShowSearch = ({ showSearch, type }: { showSearch?: boolean; type?: PickerType }) =>
  showSearch || type !== undefined;

/**
 * An explicit false turns hoisting off, because only a missing value falls through to the check of
 * `type`.
 */
export const shouldHoistSelected = ({ hoistSelectedItem, type }: { hoistSelectedItem?: boolean; type?: PickerType }) =>
  hoistSelectedItem ?? type !== undefined;
