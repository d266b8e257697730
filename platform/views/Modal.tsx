import { useLayoutEffect, useRef } from 'react';
import { type ModalProps, Modal as WebModal } from 'react-native';
import { openModals } from '../device/BackHandler.ts';

/** React Native's modal. While it is visible, the back key asks it to close. */
export function Modal(props: ModalProps) {
  const { visible = true, onRequestClose } = props;
  const close = useRef(onRequestClose);
  useLayoutEffect(() => {
    close.current = onRequestClose;
  });
  useLayoutEffect(() => {
    if (!visible) return;
    const subscription = openModals.add(() => close.current?.({} as never));
    return () => subscription.remove();
  }, [visible]);
  return <WebModal {...props} />;
}
