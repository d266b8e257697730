import type { ReactElement, ReactNode } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { Modal } from '../Modal.tsx';
import { ModalTopBar, type ModalTopBarProps } from '../ModalTopBar.tsx';
import { View } from '../View.tsx';

/** For whatever stands in place of the picker's list, or of its search row. */
export interface PickerModalProps {
  visible: boolean;
  toggleModal(show: boolean): void;
  /** The rows. */
  children: ReactElement[];
  /** Leaves the rows whose label holds the text. */
  onSearchChange(text: string): void;
  /** Reports what has been chosen, and closes. */
  onDone(): void;
  /** Drops what has been chosen since the opening, and closes. */
  onCancel(): void;
}

interface ListModalProps {
  modal: PickerModalProps;
  /** For screen readers. */
  name?: string;
  topBarProps?: ModalTopBarProps;
  onShow?(): void;
  onDismiss?(): void;
  searchRow?: ReactNode;
  header?: ReactElement | null;
  listProps?: Partial<FlatListProps<ReactElement>>;
}

const renderRow = ({ item }: { item: ReactElement }) => item;

/** The list over the whole screen. */
export function PickerModal({
  modal,
  name,
  topBarProps,
  onShow,
  onDismiss,
  searchRow,
  header,
  listProps,
}: ListModalProps) {
  return (
    <Modal
      visible={modal.visible}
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
          // The others follow while the list slides in.
          initialNumToRender={4}
          ListHeaderComponent={header}
          keyboardShouldPersistTaps="always"
          {...listProps}
        />
      </View>
    </Modal>
  );
}
