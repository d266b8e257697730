import { type ReactElement, type ReactNode, type Ref, useMemo, useState } from 'react';
import type { FlatList, FlatListProps, StyleProp, TextStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { useInstantState } from '../../foundation/useInstantState.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import type { ModalTopBarProps } from '../ModalTopBar.tsx';
import { FieldButton, type FieldButtonProps } from '../TextField/FieldButton.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { WheelPicker, type WheelPickerProps } from '../WheelPicker/WheelPicker.tsx';
import { PickerModal, type PickerModalProps } from './PickerModal.tsx';
import { PickerRow, type RenderPickerItem } from './PickerRow.tsx';
import {
  filterItems,
  itemsOf,
  PickerItem,
  type PickerItemRecord,
  type PickerSelectedRecord,
  type PickerSelection,
  recordsOf,
  toggleItem,
} from './pickerItems.ts';
import { WheelDialog } from './WheelDialog.tsx';

export type { PickerModalProps, PickerSelection, RenderPickerItem };

export type PickerProps = Omit<FieldButtonProps, 'value' | 'onPress' | 'isOpen'> & {
  value?: PickerSelection;
  /** Gets the same kind of value as `value`. */
  onChange?(selection: any): void;
  /** "MULTI" allows several items. `value` is then a list, and `onChange` is called on "Done". */
  mode?: 'SINGLE' | 'MULTI';
  /** Uses an item's value instead of the whole item for `value` and `onChange`. */
  migrate?: boolean;
  /** `Picker.Item` elements. */
  children?: ReactNode;
  /** Returns the field's text for `value`. */
  getLabel?(value: any): string | undefined;
  /** Replaces the field. */
  renderPicker?(item: PickerSelectedRecord | undefined, label: string): ReactNode;
  renderItem?: RenderPickerItem;
  /** Called when the list starts to open. Focus a field here: any later, phones don't show the keyboard. */
  onOpen?(): void;
  /** Called when the list has opened. */
  onShow?(): void;
  /** Called when the list has closed, for any reason. */
  onDismiss?(): void;
  topBarProps?: ModalTopBarProps;
  showSearch?: boolean;
  /** Renders the search row if `showSearch` is true. */
  renderCustomSearch?(modal: PickerModalProps): ReactNode;
  /** Renders content above the rows that scrolls with them. */
  renderListHeader?(modal: PickerModalProps): ReactElement | null;
  listProps?: Partial<FlatListProps<ReactElement>> & { ref?: Ref<FlatList> };
  /** Replaces the whole modal. Also called while it is closed. */
  renderCustomModal?(modal: PickerModalProps): ReactNode;
  /** Shows a wheel in a dialog instead of the list. */
  useNativePicker?: boolean;
  /** Replaces the wheel in the dialog. */
  renderNativePicker?(modal: PickerModalProps): ReactNode;
  wheelPickerProps?: Partial<WheelPickerProps>;
  selectLabelStyle?: StyleProp<TextStyle>;
  cancelLabelStyle?: StyleProp<TextStyle>;
};

function PickerView(props: PickerProps) {
  const {
    value,
    onChange,
    mode,
    migrate,
    children,
    getLabel,
    renderPicker,
    renderItem,
    onOpen,
    onShow,
    onDismiss,
    topBarProps,
    showSearch,
    renderCustomSearch,
    renderListHeader,
    listProps,
    renderCustomModal,
    useNativePicker,
    renderNativePicker,
    wheelPickerProps,
    selectLabelStyle,
    cancelLabelStyle,
    ...field
  } = props;
  const isMulti = mode === 'MULTI';
  const items = useMemo(() => itemsOf(children), [children]);
  const given = recordsOf(value, items);

  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const [draft, setDraft, latestDraft] = useInstantState(given);

  function toggleModal(show: boolean) {
    if (show) setDraft(given);
    // Next time, the list is complete again.
    else setSearch('');
    setOpen(show);
  }

  function report(records: PickerSelectedRecord[]) {
    const selection = migrate ? records.map((record) => record.value) : records;
    toggleModal(false);
    onChange?.(isMulti ? selection : selection[0]);
  }

  const press = useLatest((item: PickerItemRecord) => (isMulti ? setDraft(toggleItem(draft, item)) : report([item])));
  const selected = new Set((isMulti && isOpen ? draft : given).map((record) => record.value));
  const modal: PickerModalProps = {
    visible: isOpen,
    toggleModal,
    children: filterItems(items, search).map((item) => (
      <PickerRow
        key={item.value}
        item={item}
        isSelected={selected.has(item.value)}
        press={press}
        renderItem={renderItem}
      />
    )),
    onSearchChange: setSearch,
    onDone: () => report(draft),
    onCancel: () => toggleModal(false),
  };

  const name = topBarProps?.title ?? field.accessibilityLabel ?? field.placeholder;
  function renderModal() {
    if (renderCustomModal) return renderCustomModal(modal);
    if (!useNativePicker) {
      const searchRow = showSearch && renderCustomSearch?.(modal);
      const header = renderListHeader?.(modal);
      return <PickerModal {...{ modal, name, topBarProps, onOpen, onShow, onDismiss, searchRow, header, listProps }} />;
    }
    // Wheels always show a selected item, so start with the first one.
    const orFirstItem = (records: PickerSelectedRecord[]) => (records.length > 0 ? records : items.slice(0, 1));
    return (
      <WheelDialog
        modal={{ ...modal, onDone: () => report(orFirstItem(latestDraft.current)) }}
        name={name}
        topBarProps={{ cancelLabelStyle, doneLabelStyle: selectLabelStyle, ...topBarProps }}
      >
        {renderNativePicker ? (
          renderNativePicker(modal)
        ) : (
          <WheelPicker
            accessibilityLabel={name}
            items={items}
            selectedValue={orFirstItem(draft)[0]?.value as PickerItemRecord['value']}
            onChange={(newValue: PickerItemRecord['value']) => setDraft(recordsOf(newValue, items))}
            {...wheelPickerProps}
          />
        )}
      </WheelDialog>
    );
  }

  const label = (getLabel ? getLabel(value) : given.map((record) => record.label).join(', ')) ?? '';
  const open = () => toggleModal(true);
  return (
    <>
      {renderPicker ? (
        <TouchableOpacity
          role="button"
          accessibilityLabel={field.accessibilityLabel}
          {...{ 'aria-haspopup': 'dialog', 'aria-expanded': isOpen }}
          disabled={field.editable === false}
          onPress={open}
          style={field.containerStyle}
          testID={field.testID}
        >
          {renderPicker(given[0], label)}
        </TouchableOpacity>
      ) : (
        <FieldButton {...field} value={label} isOpen={isOpen} onPress={open} />
      )}
      {renderModal()}
    </>
  );
}
PickerView.displayName = 'Picker';
PickerView.Item = PickerItem;
PickerView.itemsOf = itemsOf;

export const Picker = asBaseComponent(PickerView);
