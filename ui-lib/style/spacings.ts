/*
 * Chooses the spacing scale for the current device and adds named distances to it.
 */
import { Constants } from '@vop/controls';

const NORMAL = { s1: 4, s2: 8, s3: 12, s4: 16, s5: 20, s6: 24, s7: 28, s8: 32, s9: 36, s10: 40 };
const SMALL_SCREEN = { s1: 4, s2: 8, s3: 10, s4: 14, s5: 16, s6: 20, s7: 24, s8: 28, s9: 32, s10: 36 };
const TABLET = { s1: 6, s2: 10, s3: 16, s4: 20, s5: 24, s6: 28, s7: 32, s8: 38, s9: 42, s10: 48 };

export function buildSpacings() {
  // A small screen takes precedence over a tablet. `page` and `innerCard` follow `s5`, so they are
  // 16, 24 or 20 depending on the scale.
  const scale = Constants.isSmallScreen ? SMALL_SCREEN : Constants.isTablet ? TABLET : NORMAL;
  return {
    ...scale,
    page: scale.s5,
    innerCard: scale.s5,
    betweenCards: scale.s3,
    // Side margins of content on tablets.
    tabletPortrait: 60,
    tabletLandscape: 160,
  };
}

export type SpacingScale = ReturnType<typeof buildSpacings>;
