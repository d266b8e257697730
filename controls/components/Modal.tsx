import { InsetsContext, type ModalProps, Modal as NativeModal } from '@vop/platform';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';

export type { ModalProps };

/** Covers the whole screen, including the safe areas of the content around it. */
function ModalView({ visible = false, children, ...props }: ModalProps) {
  return (
    <NativeModal {...props} visible={visible}>
      <InsetsContext value={undefined}>{children}</InsetsContext>
    </NativeModal>
  );
}
ModalView.displayName = 'Modal';

export const Modal = asBaseComponent(ModalView);
