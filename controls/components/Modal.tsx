import { InsetsContext, type ModalProps, Modal as NativeModal } from '@vop/platform';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';

export type { ModalProps };

/** Covers the whole screen, so its content needs `useSafeArea` even if a view around the modal has it. */
function ModalView({ visible = false, children, ...props }: ModalProps) {
  return (
    <NativeModal {...props} visible={visible}>
      <InsetsContext value={undefined}>{children}</InsetsContext>
    </NativeModal>
  );
}
ModalView.displayName = 'Modal';

export const Modal = asBaseComponent(ModalView);
