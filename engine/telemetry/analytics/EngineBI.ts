/*
 * Turns events from the engine and its modules into complete records and passes them to the logger
 * of their source. `log` checks an event and looks up its logger, while loggers made from an event
 * catalogue come in one step later; both paths meet in `send`, which builds the record, shows it
 * to the developer tools and awaits the logger. Breadcrumbs take a separate path to the error
 * reporter and the session recorder. Links are masked on both paths.
 */
import { createI18n } from '@vop/localization';
import { device, NativeComponents } from '@vop/platform';
import { mapValues } from 'es-toolkit';
import type { AppConfig } from '../../base/appConfig.ts';
import type { AppKind } from '../../base/appKind.ts';
import { DevToolsConnector } from '../../base/DevToolsConnector.ts';
import { maskLinks } from '../../base/mask.ts';
import { ErrorReporter } from '../errors/errorReporter.ts';
import type { EventFields, LoggerFactory } from '../event-catalogue/createCatalogue.ts';
import type { ReportedState } from '../ReportedState.ts';
import type { BiEvent } from './BiEvent.ts';
import { type BiLogger, createBiLogger } from './createBiLogger.ts';
import { MobileRecorder } from './MobileRecorder.ts';
import { getMobileAppId } from './mobileAppId.ts';
import { defined, missingField, restrictedFields, validSource } from './validators.ts';

/**
 * The session, the visitor mode, the user and the businesses are read again for each record, so
 * changes in them reach the next event.
 */
interface Services {
  engineState: ReportedState;
  appConfig: Pick<AppConfig, 'isUnderE2ETest'>;
  modulesAPIHelper: { getBISources(): Record<string, string> };
  sessionIDService: { sessionID(): string };
  app: AppKind;
  visitorModeUtils: { isInVisitorMode(): boolean };
}

/**
 * The `Logger` class is both what gets instantiated and the key under which the instance is
 * remembered.
 */
interface EventCatalogue<Logger> {
  getLoggerConf(): { src: number; endpoint: string };
  Logger: new (factory: LoggerFactory) => Logger;
}

const DEFAULT_SRC = 67;

/** Fields that the engine adds. Events must not contain them. */
const RESTRICTED_FIELDS = [
  'bundleVersion',
  'appVersion',
  'osVersion',
  'installationId',
  'roles',
  'ownerId',
  'uuid',
  'client_id',
  'osType',
  'member_id',
  'mobile_app_id',
];

const i18n = createI18n();

/** Many fields can contain links, and analytics must not contain their credentials. */
const maskFields = <Fields extends object>(fields: Fields): Fields =>
  mapValues(fields, (value) => (typeof value === 'string' ? maskLinks(value) : value)) as Fields;

/** The engine's analytics: `engine.bi` for every module. */
export class EngineBI {
  /** By source, including its name if it has one ("5:dashboard"). */
  readonly loggers: ReadonlyMap<string, BiLogger>;
  /**
   * Maps a source key to its endpoint, for example '67' to 'hubkit'. Kept for checking the `src`
   * of events.
   */
  private readonly sources: Record<string, string>;
  private readonly schemaLoggers = new Map<unknown, unknown>();

  constructor(private readonly services: Services) {
    this.sources = services.modulesAPIHelper.getBISources();
    // Creates the loggers up front, so a source without an endpoint makes the constructor throw
    // instead of failing at the first event.
    this.loggers = new Map(
      Object.entries(this.sources).map(([src, endpoint]) => [src, this.createLogger(src, endpoint)]),
    );
  }

  log = async (event: Partial<BiEvent> = {}): Promise<void> => {
    // `||` also replaces a `src` of 0 by the default. The result stays a string because the
    // loggers are keyed by strings.
    const source = String(event.src || DEFAULT_SRC);
    this.check(event, source);
    const logger = this.loggers.get(source);
    // The lookup needs the whole key, but the record carries only the number: '5:dashboard'
    // becomes 5. Without a logger the event is dropped, after `check` has reported it.
    if (logger) await this.send(logger, event, Number.parseInt(source, 10));
  };

  /** Always returns the same logger for a catalogue. */
  logger = <Logger>(catalogue: EventCatalogue<Logger>): Logger => {
    const known = this.schemaLoggers.get(catalogue.Logger) as Logger | undefined;
    if (known) return known;
    const { src, endpoint } = catalogue.getLoggerConf();
    const logger = new catalogue.Logger(this.createLoggerFactory(src, endpoint));
    // Stored only after construction succeeded, so a constructor that throws is tried again on the
    // next call.
    this.schemaLoggers.set(catalogue.Logger, logger);
    return logger;
  };

  /**
   * Masks once and gives both receivers the same masked values. Missing `data` stays undefined,
   * which the recorder replaces by an empty object.
   */
  captureBreadcrumb = (message: string, data?: object, category = 'unified_event'): void => {
    const breadcrumb = { message: maskLinks(message), data: data && maskFields(data), category };
    ErrorReporter.captureBreadcrumb(breadcrumb);
    MobileRecorder.event(breadcrumb.message, breadcrumb.data);
  };

  /** @deprecated */
  captureBreacdcrumb = (...breadcrumb: Parameters<EngineBI['captureBreadcrumb']>): void => {
    console.warn('captureBreacdcrumb is a typo, use captureBreadcrumb instead!');
    this.captureBreadcrumb(...breadcrumb);
  };

  /** Logs an error if the event is invalid. It is sent anyway if there is a logger for its source. */
  private check(event: Partial<BiEvent>, source: string) {
    // The validators report by throwing, so the first failure ends the checks and an event logs at
    // most one message here. The order matters: an unknown source is reported as such, not as a
    // missing logger.
    try {
      validSource(this.sources, event, `BI Module: ${source} is invalid src`);
      defined(this.loggers.get(source), 'BI logger was used before initialized');
      missingField(event, 'evid');
      restrictedFields(
        event,
        RESTRICTED_FIELDS,
        `BI Module: event ${event.evid} should not contain one of the defaults fields: ${RESTRICTED_FIELDS.join(', ')}`,
      );
    } catch (error) {
      console.error((error as Error).message);
    }
  }

  /** Never rejects, because callers don't wait for events. */
  private async send(logger: BiLogger, event: EventFields, src: number): Promise<void> {
    // Covers building the record as well as sending it, so a failure in either ends as a console
    // error.
    try {
      const record = this.createRecord(event, src);
      // The developer tools get the record before the logger merges its defaults, so fields such
      // as `osType` aren't in it yet.
      DevToolsConnector.sendBi(record);
      await logger.log(record);
    } catch (error) {
      console.error('Failed to send an analytics event:', error);
    }
  }

  private createRecord(event: Partial<BiEvent>, src: number): EventFields {
    const { engineState, visitorModeUtils, app, sessionIDService } = this.services;
    // Without an `msid`, or with an unknown one, the business fields become undefined, and the
    // logger leaves them out.
    const business = event.msid ? engineState.businesses.map[event.msid] : undefined;
    // The order decides who wins. An event can replace the fields above its spread, such as `ct`
    // or `msid`, but not `src` and `bsi` below it. That also swaps a named source like
    // '5:dashboard' for its number.
    return maskFields({
      uuid: engineState.user.id ?? '',
      visitor_id: visitorModeUtils.isInVisitorMode() ? engineState.system.installationId : undefined,
      msid: app === 'tailored' ? NativeComponents.TailoredApps.getMsid() : undefined,
      ct: Date.now(),
      ownerId: business?.ownerId,
      roles: business?.roles,
      member_id: business?.siteMemberId,
      ...event,
      src,
      bsi: sessionIDService.sessionID(),
    });
  }

  /** For the logger class of an event catalogue. */
  private createLoggerFactory(src: number, endpoint: string): LoggerFactory {
    // A logger of its own rather than one from `loggers`, so that changed defaults affect this
    // catalogue alone.
    const logger = this.createLogger(src, endpoint);
    return {
      // Goes straight to `send`, so the checks in `check` don't run for catalogue events.
      logger: () => ({ log: (event) => this.send(logger, event, src) }),
      // Leaves out `src`, because the catalogue's configuration has already fixed it.
      updateDefaults({ src: _src, ...defaults }) {
        // Throws before the defaults are touched, so a rejected update changes nothing.
        restrictedFields(
          defaults,
          RESTRICTED_FIELDS,
          `BI Module: default values should not contain one of the defaults fields: ${RESTRICTED_FIELDS.join(', ')}`,
        );
        logger.updateDefaults(defaults);
      },
    };
  }

  /**
   * The defaults are computed once per logger. Values that can change while the app runs belong in
   * `createRecord` instead.
   */
  private createLogger(src: number | string, endpoint: string): BiLogger {
    if (!src) throw new Error('Unable to create biLogger for src=undefined');
    if (!endpoint) throw new Error('Unable to create biLogger for endpoint=undefined');
    const { engineState, app, appConfig } = this.services;
    const { installationId, os } = engineState.system;
    return createBiLogger({
      src,
      path: endpoint,
      defaults: {
        installationId,
        client_id: installationId,
        osType: os,
        mobile_app_id: getMobileAppId(app),
        bundleVersion: device.version,
        appVersion: `${device.version}.${device.buildNumber}`,
        osVersion: device.osVersion,
        deviceModel: device.model,
        mobile_lng: i18n.getLocale(),
      },
      isTest: device.buildAgent,
      isUnderE2ETest: appConfig.isUnderE2ETest,
      // The logger calls this for each event it may send, so an experiment that is switched later
      // takes effect without a new logger.
      getState: () => engineState,
    });
  }
}
