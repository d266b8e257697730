import type { ToastProps } from '@vop/controls';
import { toggleToast } from './GlobalUiStore.tsx';

/** Shows the shared toast, by default at the bottom for three seconds. */
export const showToast = (toast: ToastProps) =>
  toggleToast({ visible: true, position: 'bottom', autoDismiss: 3000, ...toast });
