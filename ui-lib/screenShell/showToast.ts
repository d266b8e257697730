import type { ToastProps } from '@vop/controls';
import { toggleToast } from './GlobalUiStore.tsx';

/** The toast that all screens share: at the bottom, for three seconds. */
export const showToast = (toast: ToastProps) =>
  toggleToast({ visible: true, position: 'bottom', autoDismiss: 3000, ...toast });
