import type { PickerSelection } from '@vop/controls';
import type { PickerType } from './typedLists/typedLists.ts';

export const getItemTestId = (value: string | number, testID: string | undefined, isSelected: boolean) =>
  testID && `${testID}.${value}${isSelected ? '.selected' : ''}`;

interface Given {
  value?: PickerSelection;
  type?: PickerType;
  useNativePicker?: boolean;
}

/** The selection as the control takes it: of an untyped picker's items the whole record. */
export function getValue<Item extends object>(
  { value, type, useNativePicker }: Given,
  items: Readonly<Record<string, Item>>,
): PickerSelection | Item | undefined {
  if (type || useNativePicker || typeof value === 'object' || value === undefined) return value;
  return items[value] ?? value;
}

export const shouldShowSearch = ({ showSearch, type }: { showSearch?: boolean; type?: PickerType }) =>
  showSearch || type !== undefined;

export const shouldHoistSelected = ({ hoistSelectedItem, type }: { hoistSelectedItem?: boolean; type?: PickerType }) =>
  hoistSelectedItem ?? type !== undefined;
