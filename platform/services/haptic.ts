/*
 * Vibrates briefly for a touch effect, where the browser supports it.
 */
import { hasPage } from '../base/host.ts';

const milliseconds = { impactMedium: 20, selection: 10 };

export function haptic(type: keyof typeof milliseconds) {
  if (hasPage()) navigator.vibrate?.(milliseconds[type]);
}
