import { device, NativeModules } from '@vop/platform';
import type { AppKind } from './appKind.ts';

/** Information about the device and the build, shared by all engine services. */
export interface AppConfig {
  deviceInfo: {
    os: 'android' | 'ios';
    binaryVersion: string;
    /** Includes the build number. */
    appVersion: string;
    osVersion: string;
  };
  isInternal: boolean;
  isDev: boolean;
  isUnderE2ETest: boolean;
  isSimulator: boolean;
  model: string;
  bundleId: string;
  isTablet: boolean;
  brand: string;
  uniqueId: string;
  systemManufacturer: string;
  deviceCountry: string;
  timezone: string;
  safeAreaTopInset: number;
  safeAreaBottomInset: number;
  app: AppKind;
}

export function createAppConfig(app: AppKind): AppConfig {
  const data = NativeModules.RNDeviceData;
  return {
    deviceInfo: {
      os: device.os,
      binaryVersion: device.version,
      appVersion: `${device.version}.${device.buildNumber}`,
      osVersion: data.systemVersion,
    },
    isInternal: data.bundleId.toLowerCase().includes('dev'),
    isDev: false,
    isUnderE2ETest: false,
    isSimulator: data.isEmulator,
    model: data.model,
    bundleId: data.bundleId,
    isTablet: data.isTablet,
    brand: data.brand,
    uniqueId: data.uniqueId,
    systemManufacturer: data.systemManufacturer,
    deviceCountry: data.deviceCountry,
    timezone: data.timezone,
    safeAreaTopInset: data.safeAreaTopInset,
    safeAreaBottomInset: data.safeAreaBottomInset,
    app,
  };
}
