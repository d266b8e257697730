import { Constants, SafeAreaInsetsManager, Spacings } from '@vop/controls';
import type { device } from '@vop/platform';

type Insets = Partial<typeof device.insets>;

declare module '@vop/controls' {
  interface DeviceConstants {
    /** The side margin of content on tablet-sized screens. */
    getTabletMargins(): number;
    /** Empty until the device has reported them. */
    getSafeAreaInsets(): Insets;
    /** The height of the top bar without the status bar. */
    readonly topBarHeight: number;
  }
}

let insets: Insets = {};

function readInsets() {
  SafeAreaInsetsManager.getSafeAreaInsets().then(
    (answer) => {
      insets = answer;
    },
    (error: unknown) => console.error('Cannot read the safe area', error),
  );
}

const libraryConstants = {
  getTabletMargins() {
    if (Constants.screenWidth < 768) return 0;
    return Constants.screenWidth < 1024 ? Spacings.tabletPortrait : Spacings.tabletLandscape;
  },
  getSafeAreaInsets: () => insets,
  get topBarHeight() {
    return Constants.isIOS ? 44 : 56;
  },
};

export function extendConstants() {
  Object.defineProperties(Constants, Object.getOwnPropertyDescriptors(libraryConstants));
  readInsets();
  Constants.addDimensionsEventListener(readInsets);
}
