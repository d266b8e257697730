/*
 * Shows a toast at the bottom that disappears by itself after three seconds.
 */
import { type Toast, toggleToast } from '@vop/ui-lib';

type Preset = (typeof Toast.presets)[keyof typeof Toast.presets];

export const showToast = (toast: { message: string; preset: Preset }) =>
  toggleToast({ visible: true, autoDismiss: 3000, position: 'bottom', ...toast });
