/*
 * Connects load monitors to the analytics loggers. A monitor's reporter asks the factory here for
 * a logger by endpoint, which is created on the first request and then reused. Device data is
 * collected when that logger is created, while the installation id is read for each event. On
 * emulators, the monitor's calls are also mirrored to the profiler.
 */
import { device, NativeModules } from '@vop/platform';
import type { AppConfig } from '../../base/appConfig.ts';
import type { AppKind } from '../../base/appKind.ts';
import { createBiLogger } from '../analytics/createBiLogger.ts';
import { getMobileAppId } from '../analytics/mobileAppId.ts';
import type { ReportedState } from '../ReportedState.ts';
import { create } from './create.ts';
import { DevSettings } from './DevSettings.ts';
import type { LoadmonLogger } from './LoadmonLogger.ts';
import type { BiLoggerFactory } from './LoadmonReporter.ts';
import { PurgoInstrumentsReporter } from './PurgoInstrumentsReporter.ts';

type AnalyticsLogger = ReturnType<BiLoggerFactory['logger']>;

/** Device models that are reported by name. */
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

interface Options {
  app: AppKind;
  /** The default for `createLoadmon`. */
  appConfig: AppConfig;
  /** Returns undefined during the first measurements, before there is a state. */
  getState: () => ReportedState | undefined;
}

/** Creates a load monitor that sends measurements as analytics events. Returns undefined if the name is empty. */
export type CreateLoadmon = (appName: string, isMobile?: boolean, appConfig?: AppConfig) => LoadmonLogger | undefined;

export function createLoadmonFactory(options: Options): CreateLoadmon {
  /** By endpoint, shared by all load monitors. The first request determines a logger's settings. */
  const analyticsLoggers = new Map<string, AnalyticsLogger>();

  return (appName, isMobile = true, appConfig = options.appConfig) => {
    const logger = create(appName, {
      biLoggerFactory: {
        logger({ endpoint }) {
          const existing = analyticsLoggers.get(endpoint);
          if (existing) return existing;
          // The monitor's own `appConfig` takes precedence over the one in the factory's options.
          const created = createAnalyticsLogger(endpoint, isMobile, { ...options, appConfig });
          analyticsLoggers.set(endpoint, created);
          return created;
        },
      },
      phasesConfig: 'SEND_ON_FINISH',
      presetType: isMobile ? 'MOBILE' : 'DEFAULT',
    });
    if (logger && NativeModules.RNDeviceData.isEmulator) {
      // The profiler gets the name as it was passed in: `a.b` keeps its dot here, although the
      // logger itself uses `a-b`.
      new PurgoInstrumentsReporter({ appId: appName, appVersion: device.version }).hijack(logger);
    }
    return logger;
  };
}

function createAnalyticsLogger(endpoint: string, isMobile: boolean, options: Options): AnalyticsLogger {
  const { app, appConfig, getState } = options;
  // Events of a simulator or internal config are marked as tests unless the developer setting is
  // on. The setting is read once, when the logger is created, so a later change doesn't affect
  // existing loggers.
  const isSilent = appConfig.isSimulator || appConfig.isInternal;
  const logger = createBiLogger({
    src: 72,
    path: endpoint,
    defaults: isMobile ? mobileDefaults(app) : {},
    isTest: isSilent && !DevSettings.getDevSettingsItem('sendLoadmonEvents'),
    isUnderE2ETest: appConfig.isUnderE2ETest,
    getState,
  });
  return {
    // Events logged before there is a state go out without an id, and later ones from the same
    // logger carry it.
    log: (event) => logger.log({ ...event, installationId: getState()?.system.installationId || undefined }),
  };
}

/**
 * Keeps the values coarse: version `17.4.1` is reported as `17`, and a model that isn't in the
 * list as `other`.
 */
const mobileDefaults = (app: AppKind) => ({
  appVersion: device.version,
  osVersion: device.osVersion.split('.')[0] || 'unknown',
  deviceModel: devices.includes(device.model) ? device.model : 'other',
  osType: device.os,
  mobile_app_id: getMobileAppId(app),
});
