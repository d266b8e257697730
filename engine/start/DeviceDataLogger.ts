/*
 * Collects screen, device, connection, locale and permission values and reports them as one
 * `deviceDescribed` event. The event is sent after three awaited answers, requested one after
 * another, so a rejection in one of them rejects `logDeviceData` and nothing is logged.
 */
import { device, NativeComponents, NativeModules } from '@vop/platform';
import type { NotificationRegistrationService } from '../navigation/push/NotificationRegistrationService.ts';
import type { NetworkConnectionListener } from '../state/network/NetworkConnectionListener.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';

interface Services {
  notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'>;
  networkConnectionListener: Pick<NetworkConnectionListener, 'isConnectedToWifi'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Logs information about the device at every launch. */
export class DeviceDataLogger {
  constructor(private readonly services: Services) {}

  logDeviceData = async (): Promise<void> => {
    const { bi, notificationRegistrationService, networkConnectionListener } = this.services;
    // These values are read before the first await, so they describe the moment of the call, even
    // if the connection changes while the answers below are pending.
    const facts = {
      screenHeight: Math.round(device.window.height),
      screenWidth: Math.round(device.window.width),
      isTablet: device.isTablet,
      deviceName: `${device.brand} ${device.model}`,
      deviceUniqueId: device.uniqueId,
      connectedWifi: networkConnectionListener.isConnectedToWifi,
      deviceLocale: NativeModules.RNDeviceData.deviceLocale,
    };
    const pushApproved = await notificationRegistrationService.isRegistered();
    // Other platforms contribute an empty object, which leaves the accessibility keys out of the
    // event instead of reporting them as false.
    const accessibility = device.os === 'ios' ? await NativeComponents.AccessibilityIOS.getInfo() : {};
    const cellularData = await NativeModules.CellularData.isCellularDataEnabled();
    engineEvents.deviceDescribed(bi, {
      ...facts,
      pushApproved,
      fontSize: String(Math.round(device.fontScale * 100) / 100),
      ...accessibility,
      cellularData,
    });
  };
}
