/*
 * Wraps the toolkit's picker so that it offers either custom items or a built-in list.
 * `useTypedItems` supplies the children and, for a built-in list, the records behind them. The
 * view indexes the children by value and hands its row, search, hoisted-row and dialog renderers
 * to the control. Names load asynchronously, so a built-in picker can first render without rows.
 * `onOpen` and `onDismiss` keep `useOpeningAt` informed, because the list may be re-centered only
 * while it is closed.
 */
import {
  Assets,
  asBaseComponent,
  type BaseComponentType,
  Colors,
  Constants,
  type PickerModalProps,
  type RenderPickerItem,
  ThemeContext,
  Picker as ToolkitPicker,
  type PickerProps as ToolkitPickerProps,
  TouchableOpacity,
  Typography,
} from '@vop/controls';
import { keyBy } from 'es-toolkit';
import { type ReactNode, useContext, useMemo, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { Dividers } from '../../style/shadows.ts';
import type { ListItemProps } from '../List/listItemProps.ts';
import type { SearchInputHandle, SearchInputProps } from '../SearchInput/searchInputProps.ts';
import { PickerDialog, type PickerDialogProps } from './PickerDialog.tsx';
import { PickerListItem } from './PickerListItem.tsx';
import { PickerSearch } from './PickerSearch.tsx';
import { getValue, shouldHoistSelected, shouldShowSearch } from './pickerHelper.ts';
import { pickerStatics } from './pickerStatics.ts';
import type { PickerType } from './typedLists/typedLists.ts';
import { useOpeningAt } from './useOpeningAt.ts';
import { useTypedItems } from './useTypedItems.tsx';

export interface PickerProps extends Omit<ToolkitPickerProps, 'renderItem'> {
  /** A built-in list of countries, currencies, languages or time zones. The values are their codes. */
  type?: PickerType;
  /** Limits a built-in list to these values. */
  listFilter?: readonly string[];
  /**
   * Overrides the search field's defaults. With `autoFocus: false`, opening the picker doesn't
   * focus the field either.
   */
  searchProps?: SearchInputProps;
  /** Repeats the selected item above the list. */
  hoistSelectedItem?: boolean;
  /** Opens a dialog instead of a full screen. */
  useDialog?: boolean;
  /** With `mode` "MULTI", only `pannableHeaderProps` is used. */
  dialogProps?: PickerDialogProps;
  /**
   * Styles the list inside the dialog, so it has no effect without `useDialog`.
   */
  itemsContainerStyle?: StyleProp<ViewStyle>;
  /** `item` is a built-in list's record or a custom item. With `migrate`, it is only the custom item's value. */
  renderItem?(item: any, props: { isSelected: boolean; listItemProps?: ListItemProps }, label: string): ReactNode;
}

const TITLES = {
  country: 'Picker.DIALOG_COUNTRY_TITLE',
  currency: 'Picker.DIALOG_CURRENCY_TITLE',
  language: 'Picker.DIALOG_LANGUAGE_TITLE',
  timezone: 'Picker.DIALOG_TIMEZONE_TITLE',
} as const;

/** On Android, wheels are larger and use the theme's color. */
function wheelStyle(props: PickerProps, tint: string): Partial<ToolkitPickerProps> {
  // Comes first in both label styles below, so the caller's own style overrides it.
  const labelStyle = { ...Typography.body, color: tint };
  return {
    wheelPickerProps: {
      style: { width: 200, alignSelf: 'center' },
      color: tint,
      itemTextStyle: Typography.body,
      itemHeight: 55,
      ...props.wheelPickerProps,
    },
    selectLabelStyle: [labelStyle, props.selectLabelStyle],
    cancelLabelStyle: [labelStyle, props.cancelLabelStyle],
  };
}

/**
 * Takes out the props that this wrapper handles itself and passes the rest on as `control`.
 * `listFilter` and `hoistSelectedItem` are dropped here because the helpers read them from
 * `props`.
 */
function PickerView(props: PickerProps) {
  const {
    type,
    listFilter: _filter,
    searchProps,
    hoistSelectedItem: _hoist,
    useDialog,
    dialogProps,
    itemsContainerStyle,
    renderItem,
    value,
    getLabel,
    ...control
  } = props;
  const { mode, migrate = type !== undefined, useNativePicker, useCustomTheme } = props;
  const isMulti = mode === 'MULTI';
  const scope = useContext(ThemeContext);
  const search = useRef<SearchInputHandle>(null);
  const { children, records, labelOf, load } = useTypedItems(props);
  // If two items share a value, the later one wins.
  const items = useMemo(() => keyBy(ToolkitPicker.itemsOf(children), (item) => item.value), [children]);

  // Arrays and whole items leave this undefined, and then nothing is hoisted or centered.
  const selected = typeof value === 'string' || typeof value === 'number' ? value : undefined;
  const hoistsSelected = shouldHoistSelected(props);
  // `useOpeningAt` computes offsets from a single row height, and a hoisted row above the list
  // would shift them. Built-in lists hoist by default, so this needs `hoistSelectedItem` set to
  // false.
  const hasFixedHeight = type !== undefined && !hoistsSelected;
  // A value that isn't in the list gives -1, which `useOpeningAt` ignores. Object keys keep the
  // order of the children unless they look like integers.
  const opening = useOpeningAt(Object.keys(items).indexOf(String(selected)));

  const title = type && uiI18n.i18n(TITLES[type]);
  // The caller's entries come last and replace these defaults one by one.
  const topBarProps = {
    useCustomTheme,
    cancelIcon: useNativePicker ? undefined : Assets.icons.general.x,
    cancelLabel: uiI18n.i18n('Picker.DIALOG_CANCEL_LABEL'),
    doneLabel: useNativePicker || isMulti ? uiI18n.i18n('Picker.DIALOG_CONFIRM_LABEL') : undefined,
    titleStyle: Constants.isAndroid && useNativePicker ? Typography.mainBold : Typography.bodyBold,
    title,
    ...props.topBarProps,
  };

  // Draws both the list's rows and the hoisted one, so a custom `renderItem` applies to both.
  const renderRow: RenderPickerItem = (itemValue, { isSelected, listItemProps }, label) => {
    if (!renderItem) {
      const row = { value: itemValue, isSelected, listItemProps, label, hasFixedHeight };
      return <PickerListItem picker={props} {...row} />;
    }
    const item = type ? records?.[itemValue] : migrate ? itemValue : items[itemValue];
    return renderItem(item, { isSelected, listItemProps }, label);
  };

  function renderHoisted({ onCancel }: PickerModalProps) {
    // `records` isn't narrowed by `listFilter`, so a selected value that the filter leaves out is
    // still hoisted. Custom items have no records and take the label from the item.
    const record = selected === undefined ? undefined : records?.[selected];
    const label = record ? labelOf(record) : items[selected ?? '']?.label;
    if (selected === undefined || label === undefined) return null;
    return (
      // Pressing the item that is already selected only closes the picker.
      <TouchableOpacity role="button" aria-pressed onPress={onCancel} style={useDialog ? Dividers.d10 : Dividers.d20}>
        {renderRow(selected, { isSelected: true }, label)}
      </TouchableOpacity>
    );
  }

  // The ref lets `focusSearch` reach the field. It stays null while no search field is mounted,
  // and focusing then does nothing.
  const renderSearch = (modal: PickerModalProps) => <PickerSearch modal={modal} {...searchProps} ref={search} />;

  // Reads the raw props, so in a dialog even a built-in list gets these two parts only on request.
  const renderDialog = (modal: PickerModalProps) => (
    <PickerDialog {...{ modal, isMulti, topBarProps, dialogProps, itemsContainerStyle }}>
      {props.showSearch && renderSearch(modal)}
      {props.hoistSelectedItem && renderHoisted(modal)}
    </PickerDialog>
  );

  /** Built-in lists derive the label from their records. */
  const typedLabel = (values: string | string[]) =>
    [values]
      .flat()
      .flatMap((code) => records?.[code] ?? [])
      .map(getLabel ?? labelOf)
      .join(', ');

  const focusSearch = () => searchProps?.autoFocus !== false && search.current?.focus();

  // From here until dismissal, a changed selection no longer scrolls the list under the user's
  // finger.
  function onOpen() {
    opening.setOpen(true);
    if (Constants.isIOS) focusSearch();
  }

  // Loading again on each showing gives names that failed to load another chance. For custom
  // items, `load` returns at once.
  function onShow() {
    load();
    if (Constants.isAndroid) focusSearch();
  }

  // The list counts as closed before the caller's handler runs, so a value set there can center it
  // again.
  function onDismiss() {
    opening.setOpen(false);
    props.onDismiss?.();
  }

  // The order of the props matters. Those before `control` are defaults that the caller can
  // replace, while those after it are set here and merge in the caller's value where needed. In
  // `listProps`, the opening's `ref`, `getItemLayout` and `onLayout` come last because centering
  // depends on them.
  return (
    <ToolkitPicker
      showSearch={shouldShowSearch(props)}
      rightIconSource={Assets.icons.general.chevronDown}
      renderCustomSearch={renderSearch}
      {...control}
      placeholder={props.placeholder ?? title}
      {...(useNativePicker &&
        Constants.isAndroid &&
        wheelStyle(props, Colors.getColorTint(ThemeService.getThemeColor(props, scope), 30)))}
      migrate={migrate}
      value={getValue(props, items)}
      getLabel={type ? typedLabel : getLabel}
      renderItem={renderRow}
      renderListHeader={hoistsSelected ? renderHoisted : undefined}
      topBarProps={topBarProps}
      listProps={{ ...props.listProps, ...(hasFixedHeight && opening.listProps) }}
      renderCustomModal={useDialog ? renderDialog : props.renderCustomModal}
      onOpen={onOpen}
      onShow={onShow}
      onDismiss={onDismiss}
    >
      {children}
    </ToolkitPicker>
  );
}
PickerView.displayName = 'Picker';
PickerView.Item = ToolkitPicker.Item;
PickerView.itemsOf = ToolkitPicker.itemsOf;

/** Lets the user choose from custom items or from a built-in list. */
export const Picker = Object.defineProperties(
  asBaseComponent(PickerView),
  // Copies the getters themselves. Their values are still empty at this point.
  Object.getOwnPropertyDescriptors(pickerStatics),
) as BaseComponentType<typeof PickerView> & typeof pickerStatics;
