import type * as RN from 'react-native';
import { device, forceRTL } from './device.ts';

/** The writing direction follows the forced flag alone, and at once. */
export const I18nManager: Pick<typeof RN.I18nManager, 'isRTL' | 'allowRTL' | 'forceRTL'> = {
  get isRTL() {
    return device.isRTL;
  },
  allowRTL() {},
  forceRTL,
};
