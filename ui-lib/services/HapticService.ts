/*
 * Offers the platform's `haptic` as `triggerHaptic`, with names for two types.
 */
import { haptic } from '@vop/platform';

export const HapticService = {
  HapticType: { impactMedium: 'impactMedium', selection: 'selection' },
  triggerHaptic: haptic,
} as const;
