import { Constants, Modal, type ModalProps } from '@vop/controls';
import { StatusBar } from 'react-native';

export interface FullScreenModalProps extends ModalProps {
  /** On Android, as long as the modal is visible. */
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
