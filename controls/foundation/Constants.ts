/*
 * Presents the state of the platform's device as constants, along with a way to hear about changes
 * in size or insets. The values are getters that read `device` at each access, so they stay
 * current after a rotation, but a copy kept by a caller doesn't. Only `isTablet` can be overridden
 * here.
 */
import { device } from '@vop/platform';

/** A design system can merge in and assign members of its own. */
export interface DeviceConstants {
  readonly isIOS: boolean;
  readonly isAndroid: boolean;
  isTablet: boolean;
  readonly isRTL: boolean;
  readonly isLandscape: boolean;
  readonly isSmallScreen: boolean;
  /** Whether this is an iPhone with a home indicator. */
  readonly isIphoneX: boolean;
  readonly screenWidth: number;
  readonly screenHeight: number;
  readonly windowWidth: number;
  readonly orientation: 'portrait' | 'landscape';
  readonly statusBarHeight: number;
  readonly accessibility: { readonly isScreenReaderEnabled: boolean };
  /** Calls the listener after the size or the insets of the screen have changed. */
  addDimensionsEventListener(listener: () => void): void;
  removeDimensionsEventListener(listener: () => void): void;
}

/**
 * Maps each listener to the function that ends its subscription.
 */
const listeners = new Map<() => void, () => void>();
/**
 * Compares by content, so a new object with the same numbers doesn't count as a change.
 */
const dimensions = () => JSON.stringify([device.window, device.insets]);
/**
 * Stays undefined until something is assigned to `Constants.isTablet`, and until then the device
 * decides.
 */
let isTablet: boolean | undefined;

export const Constants: DeviceConstants = {
  get isIOS() {
    return device.os === 'ios';
  },
  get isAndroid() {
    return device.os === 'android';
  },
  get isTablet() {
    return isTablet ?? device.isTablet;
  },
  set isTablet(value) {
    isTablet = value;
  },
  get isRTL() {
    return device.isRTL;
  },
  get isLandscape() {
    // A square window counts as portrait.
    return device.window.width > device.window.height;
  },
  get isSmallScreen() {
    return device.window.width < 350;
  },
  get isIphoneX() {
    return device.os === 'ios' && !device.isTablet && device.insets.bottom > 0;
  },
  get screenWidth() {
    return device.window.width;
  },
  get screenHeight() {
    return device.window.height;
  },
  get windowWidth() {
    return Constants.screenWidth;
  },
  get orientation() {
    return Constants.isLandscape ? 'landscape' : 'portrait';
  },
  get statusBarHeight() {
    return device.insets.top;
  },
  accessibility: {
    get isScreenReaderEnabled() {
      return device.screenReader;
    },
  },
  addDimensionsEventListener(listener) {
    let known = dimensions();
    // Adding a listener again replaces its subscription, so it still runs once per change and one
    // removal is enough.
    listeners.get(listener)?.();
    listeners.set(
      listener,
      device.subscribe(() => {
        const current = dimensions();
        if (current === known) return;
        // Updated before the call, so that a listener that throws isn't called again for the same
        // dimensions.
        known = current;
        listener();
      }),
    );
  },
  removeDimensionsEventListener(listener) {
    listeners.get(listener)?.();
    listeners.delete(listener);
  },
};

export const SafeAreaInsetsManager = {
  // Hands out a copy, so that assigning to the result leaves the device's insets alone.
  getSafeAreaInsets: () => Promise.resolve({ ...device.insets }),
};
