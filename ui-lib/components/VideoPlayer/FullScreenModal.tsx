/*
 * Wraps the modal with full-screen defaults for presentation, orientation and animation, which the
 * caller's own properties can override because they are spread last.
 */
import { Constants, Modal, type ModalProps } from '@vop/controls';
import { StatusBar } from 'react-native';

export interface FullScreenModalProps extends ModalProps {
  /** Hides it while the modal is visible. Android only. */
  hideStatusBar?: boolean;
}

export const FullScreenModal = ({ hideStatusBar, children, ...modal }: FullScreenModalProps) => (
  <Modal
    presentationStyle="fullScreen"
    supportedOrientations={['landscape', 'portrait']}
    animationType="slide"
    {...modal}
  >
    {Constants.isAndroid && hideStatusBar && <StatusBar hidden />}
    {children}
  </Modal>
);
