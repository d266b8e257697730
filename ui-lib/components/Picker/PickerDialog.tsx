/*
 * Shows the picker's rows in a dialog. The rows arrive as finished elements in `modal.children`,
 * and the children passed in stay above the list, so they don't scroll away with it. `modal`
 * controls the dialog: it decides the visibility, dismissing calls `onCancel`, and with multiple
 * selection a header button calls `onDone`.
 */
import {
  Button,
  type DialogProps,
  Fader,
  type PickerModalProps,
  type PickerProps,
  useScrollEnabler,
  useScrollReached,
} from '@vop/controls';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Dialog } from '../Dialog/Dialog.tsx';
import type { DialogHeaderProps } from '../Dialog/DialogHeader.tsx';

export interface PickerDialogProps extends Omit<DialogProps, 'visible' | 'onDismiss' | 'children'> {
  pannableHeaderProps?: DialogHeaderProps;
}

interface Props {
  modal: PickerModalProps;
  isMulti: boolean;
  topBarProps: PickerProps['topBarProps'];
  dialogProps?: PickerDialogProps;
  itemsContainerStyle?: StyleProp<ViewStyle>;
  /** Shown above the rows. */
  children: ReactNode;
}

const renderRow = ({ item }: { item: ReactElement }) => item;

export function PickerDialog({ modal, isMulti, topBarProps, dialogProps, itemsContainerStyle, children }: Props) {
  const { scrollEnabled, ...sizes } = useScrollEnabler();
  const { isScrollAtEnd, onScroll } = useScrollReached();
  // The label is normally set by the picker. The fallback covers a caller who cleared it.
  const doneButton = () => (
    <Button
      link
      useCustomTheme
      label={topBarProps?.doneLabel ?? uiI18n.i18n('Picker.DIALOG_CONFIRM_LABEL')}
      onPress={modal.onDone}
    />
  );
  // With multiple selection, the caller's header entries win over these. Replacing
  // `rightCustomElement` therefore also removes the button that calls `onDone`.
  const dialog: PickerDialogProps | undefined = isMulti
    ? {
        pannableHeaderProps: {
          title: topBarProps?.title,
          rightCustomElement: doneButton,
          ...dialogProps?.pannableHeaderProps,
        },
      }
    : dialogProps;
  // `visible` and `onDismiss` come after the spreads, so that the picker stays in control of them.
  // `keyboardShouldPersistTaps` lets a tap reach a row while the search keyboard is open.
  return (
    <Dialog
      useTemplate
      accessibilityLabel={dialog?.pannableHeaderProps?.title ?? topBarProps?.title}
      {...dialog}
      {...Dialog.getPannableHeaderProps(dialog ?? {}, (header) => <Dialog.Header {...header} />)}
      visible={modal.visible}
      onDismiss={modal.onCancel}
    >
      {children}
      <View style={styles.list}>
        <FlatList
          {...sizes}
          data={modal.children}
          renderItem={renderRow}
          keyExtractor={(row) => String(row.key)}
          scrollEnabled={scrollEnabled}
          onScroll={onScroll}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="always"
          style={itemsContainerStyle}
        />
        <Fader visible={scrollEnabled && !isScrollAtEnd} />
      </View>
    </Dialog>
  );
}

/**
 * Lets the list shrink to the space left in the dialog, so that it scrolls instead of overflowing.
 */
const styles = StyleSheet.create({ list: { flexShrink: 1 } });
