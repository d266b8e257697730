import type * as RN from 'react-native';
import { device, forceRTL } from './device.ts';

/** Only `forceRTL` sets the writing direction, and it applies immediately. */
export const I18nManager: Pick<typeof RN.I18nManager, 'isRTL' | 'allowRTL' | 'forceRTL'> = {
  get isRTL() {
    return device.isRTL;
  },
  allowRTL() {},
  forceRTL,
};
