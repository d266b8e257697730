import { type ReactElement, type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { Modal } from '../Modal.tsx';
import { ModalTopBar, type ModalTopBarProps } from '../ModalTopBar.tsx';
import { View } from '../View.tsx';

/** Props for custom modals and search rows. */
export interface PickerModalProps {
  visible: boolean;
  toggleModal(show: boolean): void;
  /** The rows. */
  children: ReactElement[];
  /** Filters the rows. */
  onSearchChange(text: string): void;
  /** Reports the selection and closes. */
  onDone(): void;
  /** Discards changes and closes. */
  onCancel(): void;
}

interface ListModalProps {
  modal: PickerModalProps;
  /** Read by screen readers. */
  name?: string;
  topBarProps?: ModalTopBarProps;
  onOpen?(): void;
  onShow?(): void;
  onDismiss?(): void;
  searchRow?: ReactNode;
  header?: ReactElement | null;
  listProps?: Partial<FlatListProps<ReactElement>>;
}

const renderRow = ({ item }: { item: ReactElement }) => item;

/** The full-screen list. */
export function PickerModal({
  modal,
  name,
  topBarProps,
  onOpen,
  onShow,
  onDismiss,
  searchRow,
  header,
  listProps,
}: ListModalProps) {
  const reportOpen = useEffectEvent(() => onOpen?.());
  useLayoutEffect(() => {
    if (modal.visible) reportOpen();
  }, [modal.visible]);

  return (
    <Modal
      visible={modal.visible}
      // Lists that load more rows on demand must not start before they are visible.
      isPrepared={modal.children.length > 0 && !listProps?.onEndReached}
      animationType="slide"
      onShow={onShow}
      onDismiss={onDismiss}
      onRequestClose={modal.onCancel}
      accessibilityLabel={name}
    >
      <View flex bg-white useSafeArea>
        <ModalTopBar {...topBarProps} onCancel={modal.onCancel} onDone={modal.onDone} />
        {searchRow}
        <FlatList
          data={modal.children}
          renderItem={renderRow}
          keyExtractor={(row) => String(row.key)}
          // The other rows render while the list slides in.
          initialNumToRender={4}
          // Before it opens, only renders the rows that will be visible, and one more.
          windowSize={modal.visible ? undefined : 1.25}
          ListHeaderComponent={header}
          keyboardShouldPersistTaps="always"
          {...listProps}
        />
      </View>
    </Modal>
  );
}
