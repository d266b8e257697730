import { InsetsContext, Modal as NativeModal } from '@vop/platform';
import type { ModalProps as NativeProps } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';

export type ModalProps = NativeProps;

/** Covers the whole screen, whatever the edges that the content around it keeps clear of. */
function ModalView({ visible = false, children, ...props }: ModalProps) {
  return (
    <NativeModal {...props} visible={visible}>
      <InsetsContext value={undefined}>{children}</InsetsContext>
    </NativeModal>
  );
}
ModalView.displayName = 'Modal';

export const Modal = asBaseComponent(ModalView);
