import { type ReactElement, type ReactNode, useLayoutEffect } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useLatest } from '../../foundation/useLatest.ts';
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
  onOpen?(): void;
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
  onOpen,
  onShow,
  onDismiss,
  searchRow,
  header,
  listProps,
}: ListModalProps) {
  const opened = useLatest(onOpen);
  useLayoutEffect(() => {
    if (modal.visible) opened.current?.();
  }, [modal.visible, opened]);

  return (
    <Modal
      visible={modal.visible}
      // A list that loads more of its rows must not do so before somebody looks at it.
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
          // The others follow while the list slides in.
          initialNumToRender={4}
          // Before it opens, only the rows that will be in view, and the next one.
          windowSize={modal.visible ? undefined : 1.25}
          ListHeaderComponent={header}
          keyboardShouldPersistTaps="always"
          {...listProps}
        />
      </View>
    </Modal>
  );
}
