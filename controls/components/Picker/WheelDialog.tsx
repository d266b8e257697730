/*
 * Shows the picker's wheel, passed as children, in a dialog at the bottom with a top bar.
 * Dismissing the dialog counts as cancelling, so only the bar's done action reports a selection.
 */
import type { ReactNode } from 'react';
import { Dialog } from '../Dialog/Dialog.tsx';
import { ModalTopBar, type ModalTopBarProps } from '../ModalTopBar.tsx';
import type { PickerModalProps } from './PickerModal.tsx';

interface WheelDialogProps {
  modal: PickerModalProps;
  /** Read by screen readers. */
  name?: string;
  /**
   * Can't replace `onCancel` and `onDone`, which are set after these props are spread.
   */
  topBarProps?: ModalTopBarProps;
  children: ReactNode;
}

export function WheelDialog({ modal, name, topBarProps, children }: WheelDialogProps) {
  return (
    <Dialog
      useTemplate
      bottom
      center={false}
      useSafeArea
      visible={modal.visible}
      onDismiss={modal.onCancel}
      accessibilityLabel={name}
    >
      <ModalTopBar {...topBarProps} onCancel={modal.onCancel} onDone={modal.onDone} />
      {children}
    </Dialog>
  );
}
