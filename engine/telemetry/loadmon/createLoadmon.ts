import { device, NativeModules } from '@vop/platform';
import { type AppConfig, getEngine } from '../../core/index.ts';
import { createBiLogger } from '../analytics/createBiLogger.ts';
import { getMobileAppId } from '../analytics/mobileAppId.ts';
import { create } from './create.ts';
import { DevSettings } from './DevSettings.ts';
import type { LoadmonLogger } from './LoadmonLogger.ts';
import type { BiLoggerFactory } from './LoadmonReporter.ts';
import { PurgoInstrumentsReporter } from './PurgoInstrumentsReporter.ts';

type AnalyticsLogger = ReturnType<BiLoggerFactory['logger']>;

/** The models that are reported by name. */
const devices = [
  'iPhone XR',
  'iPhone X',
  'iPhone 8 Plus',
  'iPhone 7',
  'iPhone 6s',
  'iPad (6th generation)',
  'SM-G960F',
  'SM-G950F',
  'SM-G975F',
  'SM-G973F',
  'SM-G960U',
  'Redmi Note 7',
];

let defaultAppConfig: AppConfig | undefined;

export function setDefaultAppConfig(appConfig: AppConfig): void {
  defaultAppConfig = appConfig;
}

/** By endpoint, for every load monitor of the process; each keeps the settings with which it was first asked for. */
const analyticsLoggers = new Map<string, AnalyticsLogger>();

/** A load monitor whose measurements leave as analytics events. None for an app without a name. */
export function createLoadmon(appName: string, isMobile = true, appConfig?: AppConfig): LoadmonLogger | undefined {
  const logger = create(appName, {
    biLoggerFactory: {
      logger({ endpoint }) {
        const known = analyticsLoggers.get(endpoint);
        if (known) return known;
        const made = createAnalyticsLogger(endpoint, isMobile, appConfig ?? defaultAppConfig);
        analyticsLoggers.set(endpoint, made);
        return made;
      },
    },
    phasesConfig: 'SEND_ON_FINISH',
    presetType: isMobile ? 'MOBILE' : 'DEFAULT',
  });
  if (logger && NativeModules.RNDeviceData.isEmulator) {
    new PurgoInstrumentsReporter({ appId: appName, appVersion: device.version }).hijack(logger);
  }
  return logger;
}

function createAnalyticsLogger(endpoint: string, isMobile: boolean, appConfig?: AppConfig): AnalyticsLogger {
  const isSilent = Boolean(appConfig?.isSimulator || appConfig?.isInternal);
  const logger = createBiLogger({
    src: 72,
    path: endpoint,
    defaults: isMobile ? mobileDefaults() : {},
    isTest: isSilent && !DevSettings.getDevSettingsItem('sendLoadmonEvents'),
    isUnderE2ETest: appConfig?.isUnderE2ETest,
  });
  return {
    // The engine state, which has the id, is built after the first measurements.
    log: (event) => logger.log({ ...event, installationId: getEngine()?.state.system.installationId || undefined }),
  };
}

const mobileDefaults = () => ({
  appVersion: device.version,
  osVersion: device.osVersion.split('.')[0] || 'unknown',
  deviceModel: devices.includes(device.model) ? device.model : 'other',
  osType: device.os,
  mobile_app_id: getMobileAppId(_engineGlobal.app),
});
