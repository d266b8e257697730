/*
 * Draws one row from its props and keeps no state. Countries get a flag on the left. A selected
 * row is tinted, with a checkmark for single selection, while multiple selection puts a checkbox
 * on every row. The checkbox merely displays the state, since touches go to the picker around the
 * row.
 */
import { Assets, Checkbox, Colors } from '@vop/controls';
import { View } from 'react-native';
import { ListItem } from '../List/ListItem.tsx';
import { ITEM_SIZES, type ListItemProps, SEPARATOR_MODES } from '../List/listItemProps.ts';
import { CountryFlag } from './CountryFlag.tsx';
import { getItemTestId } from './pickerHelper.ts';
import { pickerStatics } from './pickerStatics.ts';
import type { PickerType } from './typedLists/typedLists.ts';

interface PickerListItemProps {
  /**
   * The part of the picker's props that a row depends on.
   */
  picker: {
    type?: PickerType;
    mode?: string;
    useDialog?: boolean;
    useCustomTheme?: boolean;
    testID?: string;
  };
  value: string | number;
  label: string;
  isSelected: boolean;
  /** Doesn't let rows grow with long labels. */
  hasFixedHeight: boolean;
  /**
   * Can change the size, title or test id, but not the colors, the checkmark or the right element,
   * which are set after it.
   */
  listItemProps?: ListItemProps;
}

/** The default row. */
export function PickerListItem(props: PickerListItemProps) {
  const { picker, value, label, isSelected, hasFixedHeight, listItemProps } = props;
  const isMulti = picker.mode === 'MULTI';
  const isCountry = picker.type === 'country';
  // Flags are stored by alpha-3 code while rows carry alpha-2 codes, so "US" is looked up as
  // "USA". An unknown code gives undefined.
  const flag = isCountry ? Assets.icons.flags[pickerStatics.getAlpha3CountryValue(value) as string] : undefined;
  const color = isSelected ? Colors.primary : undefined;
  return (
    // The picker around it handles presses and accessibility.
    <View pointerEvents="none">
      <ListItem
        useCustomTheme={picker.useCustomTheme}
        itemSize={ITEM_SIZES.SMALL}
        minItemSize={!hasFixedHeight}
        leftCustomElement={isCountry ? <CountryFlag source={flag} /> : undefined}
        separatorMode={picker.useDialog ? SEPARATOR_MODES.NONE : SEPARATOR_MODES.FULL}
        title={label}
        titleLines={2}
        testID={getItemTestId(value, picker.testID, isSelected)}
        {...listItemProps}
        titleColor={color}
        iconColor={color}
        showCheckmark={(!isMulti && isSelected) || undefined}
        rightCustomElement={
          isMulti && (
            <View {...{ inert: true }}>
              <Checkbox value={isSelected} useCustomTheme={picker.useCustomTheme} />
            </View>
          )
        }
      />
    </View>
  );
}
