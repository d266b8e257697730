import type { ReactNode } from 'react';
import { Dialog } from '../Dialog/Dialog.tsx';
import { ModalTopBar, type ModalTopBarProps } from '../ModalTopBar.tsx';
import type { PickerModalProps } from './PickerModal.tsx';

interface WheelDialogProps {
  modal: PickerModalProps;
  /** For screen readers. */
  name?: string;
  topBarProps?: ModalTopBarProps;
  children: ReactNode;
}

/** A dialog at the bottom, for a choice that "Done" confirms. */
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
