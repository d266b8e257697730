/*
 * Turns calls about loading, phases and interactions into events for a reporter. Start times are
 * kept in `LoadTimes`, `LoadingPhases` and a map of open interactions, and the matching end call
 * computes a duration from them. Every event begins as a copy of the logger's base fields, to
 * which the fields for that kind of event are added. The phase setting decides whether phases are
 * sent one by one or together with the event for the loaded app. Marks and measures are also set
 * through `PerfTiming` along the way.
 */
import { randomId } from '@vop/platform';
import { isEmptyObject } from 'es-toolkit';
import { type ArtifactData, analyzeNetwork, createDataItems, type Item } from './dataItems.ts';
import { env, getSessionId } from './hostRecord.ts';
import { LoadingPhases, type Phase, type PhaseOwner } from './LoadingPhases.ts';
import { LoadmonReporter } from './LoadmonReporter.ts';
import { LoadTimes } from './LoadTimes.ts';
import { PerfTiming } from './PerfTiming.ts';
import { type PresetType, presetLoader } from './presets.ts';

/** When loading phases are reported: when the next one starts, when they finish, or when the app has loaded. */
type PhasesConfig = 'SEND_ON_START' | 'SEND_ON_FINISH' | 'SEND_ON_APP_LOADED';

interface Hooks {
  startHook?(interaction: { name: string }): void;
  timeoutHook?(interaction: { name: string; timeout: number }): void;
  /**
   * The duration is '' if no start is known.
   */
  endHook?(interaction: { name: string; duration: number | ''; timeout?: number }): void;
}

type Timer = ReturnType<typeof setTimeout>;

export interface LoadmonOptions extends Hooks {
  appId?: string;
  widgetId?: string;
  sessionId?: string;
  isServerSide?: boolean;
  /** Not used here, but passed on to the host by `isDisableAutoLoadFinish`. */
  disableAutoLoadFinish?: boolean;
  phasesConfig?: PhasesConfig;
  /** Reports an interaction as timed out after this many milliseconds. */
  interactionTimeout?: number;
  /** Reports the app's load and its finished phases to the preset's persistent endpoint. */
  isPersistent?: boolean;
  /** Added to every event of the logger. */
  corrId?: string;
  presetType?: PresetType;
  /** Sent when the app has loaded. Only with the preset "DEFAULT". */
  customParams?: Item;
  artifactData?: ArtifactData;
}

/**
 * The start of an interaction that hasn't ended. The timeout is kept so that the end hook can
 * receive it.
 */
interface OpenInteraction {
  timestamp: number;
  timeout?: number;
}

interface WidgetOptions extends Pick<LoadmonOptions, 'appId' | 'widgetId' | keyof Hooks> {
  appName?: string;
  version?: string;
  /** Uses this logger's reporter. */
  useGlobalLogger?: boolean;
}

/** Measures and reports how long an app, its loading phases and its interactions take. */
export class LoadmonLogger {
  /**
   * Assigning a new id affects `getParam` and widget loggers created later, but not `items`, which
   * received the earlier string.
   */
  sessionId: string;
  readonly loadingPhases: LoadingPhases;
  readonly times: LoadTimes;
  private readonly phasesConfig: PhasesConfig;
  private readonly items: ReturnType<typeof createDataItems>;
  private readonly eventEndpoint: string;
  private readonly base: Item;
  /**
   * Ids of apps already reported as started. The logger's own app is listed under its name.
   */
  private readonly startedApps = new Set<string>();
  private readonly loadedApps = new Set<string>();
  private readonly interactions = new Map<string, OpenInteraction>();

  constructor(
    private readonly appName: string,
    private readonly appVersion: string,
    private readonly reporter: ReturnType<typeof LoadmonReporter.create>,
    private readonly options: LoadmonOptions = {},
  ) {
    const preset = presetLoader(options.presetType);
    this.sessionId = options.sessionId ?? getSessionId();
    this.phasesConfig = options.phasesConfig ?? 'SEND_ON_START';
    this.eventEndpoint = options.isPersistent ? preset.persistentEndpoint : preset.nonPersistentEndpoint;
    this.loadingPhases = new LoadingPhases(appName);
    this.times = new LoadTimes(appName);
    this.items = createDataItems(this.sessionId, preset);
    this.base = {
      ...this.items.appName(appName, options.isServerSide),
      corrId: options.corrId ?? randomId(),
      ...(options.artifactData && this.items.artifact(options.artifactData)),
    };
  }

  /** Fields of every event. */
  get dataSource(): Item {
    // Has to be a copy, because `report` assigns further fields to it. Otherwise the fields of one
    // event would leak into the next.
    return { ...this.base };
  }

  getAppName = () => this.appName;
  getAppVersion = () => this.appVersion;
  getReporter = () => this.reporter;
  getParam = (name: 'sessionId') => this[name];
  isDisableAutoLoadFinish = () => this.options.disableAutoLoadFinish ?? false;
  clearResourceTimings = PerfTiming.clearResourceTimings;

  /** Ignores further calls with the same app id. So does `appLoaded`. */
  appLoadStarted({ appId }: { appId?: string } = {}) {
    if (!addOnce(this.startedApps, appId ?? this.appName)) return undefined;
    PerfTiming.mark(`${this.appName} app-load-started`);
    // Has to run before `appLoaded`, which computes the duration from this start.
    this.times.setLoadStarted(appId);
    return this.report(this.eventEndpoint, this.items.biAppLoadStart(), this.appContext(appId));
  }

  appLoaded({ appId, customParams }: { appId?: string; customParams?: Item | string } = {}) {
    if (!addOnce(this.loadedApps, appId ?? this.appName)) return undefined;
    env().loadmon?.clearLoadTimeout?.();
    const [started, loaded] = [`${this.appName} app-load-started`, `${this.appName} app-loaded`];
    PerfTiming.mark(loaded);
    PerfTiming.measure(loaded, started, loaded);
    // The last phase has no successor whose start would report it, so the end of loading does.
    if (this.phasesConfig === 'SEND_ON_START') this.reportPhase(this.loadingPhases.getNextPhaseToReport());
    this.reportNetworkAnalysis();
    return this.report(
      this.eventEndpoint,
      this.items.biAppLoadFinish(),
      this.appContext(appId),
      this.items.duration(this.times.getAppLoadTime(appId), this.times.getLoadStartTime()),
      this.customParams(customParams),
      this.collectedPhases(appId),
    );
  }

  appLoadingPhaseStart(name: string, owner: PhaseOwner = {}) {
    const reportsPrevious = this.phasesConfig === 'SEND_ON_START';
    // Comes before the phase is saved, so that code parsing gets index 0 and is the previous phase
    // of the first one. If loading starts at 0 and the first phase at 10, code parsing is reported
    // with 10.
    if (reportsPrevious) this.loadingPhases.createCodeParsingPhaseIfNotExist(owner);
    this.loadingPhases.saveLoadingPhase(name, owner);
    const previous = reportsPrevious ? this.loadingPhases.getPhasePreviousTo(name, owner) : undefined;
    if (previous) {
      PerfTiming.mark(`${previous.name} finished`);
      this.reportPhase(previous);
    }
    PerfTiming.mark(`${name} started`);
  }

  appLoadingPhaseFinish(name: string, { widgetArray, ...owner }: PhaseOwner & { widgetArray?: unknown } = {}) {
    if (this.phasesConfig === 'SEND_ON_START') {
      throw new Error(
        'To use appLoadingPhaseFinish you must create the logger with the "phasesConfig: SEND_ON_FINISH or SEND_ON_APP_LOADED" param',
      );
    }
    PerfTiming.mark(`${name} finished`);
    // Only stores the duration, for `appLoaded` to send later. An unknown phase is ignored here,
    // whereas the other mode throws.
    if (this.phasesConfig === 'SEND_ON_APP_LOADED') {
      this.loadingPhases.endLoadingPhase(name, owner, widgetArray);
      return undefined;
    }
    const phase = this.loadingPhases.getAppLoadingPhaseData(name, owner);
    if (!phase) throw new Error(`Cannot report end of a phase that wasn't started. Phase ${name} doesn't exist`);
    const { isServerSide } = this.options;
    return this.report(
      this.eventEndpoint,
      this.items.loadingPhase(phase),
      this.items.biLoadPhase(),
      this.items.appContext({ ...owner, widgetArray, isServerSide }),
    );
  }

  /** Pass the returned `timeoutId` to `interactionEnded`. Otherwise the interaction is also reported as timed out. */
  interactionStarted(
    name: string,
    options: { timeOverride?: number; interactionTimeout?: number } & Pick<Hooks, 'startHook' | 'timeoutHook'> = {},
  ): { timeoutId?: Timer } {
    const timestamp = this.timeOf(options);
    // `??` keeps 0, so a call can pass 0 to switch off the logger's timeout for one interaction.
    const timeout = options.interactionTimeout ?? this.options.interactionTimeout;
    // A hook given with the call replaces the logger's hook; they don't both run.
    const { startHook, timeoutHook } = { ...this.options, ...options };
    PerfTiming.mark(`${name} started`);
    // A repeated start replaces the earlier time, but the earlier timer runs on until its own
    // `timeoutId` is cleared.
    this.interactions.set(name, { timestamp, timeout });
    this.report(undefined, { name }, this.items.biInteractionStart());
    startHook?.({ name });
    if (!timeout) return {};
    const reportTimeout = () => {
      this.report(undefined, { interactionName: name, errorType: 'timeout' }, this.items.biError());
      timeoutHook?.({ name, timeout });
    };
    return { timeoutId: setTimeout(reportTimeout, timeout) };
  }

  interactionEnded(name: string, options: { timeOverride?: number; timeoutId?: Timer } & Pick<Hooks, 'endHook'> = {}) {
    const end = this.timeOf(options);
    const open = this.interactions.get(name);
    // Measures only if this logger set the start mark itself. A start from the host record doesn't
    // show that.
    if (open) {
      PerfTiming.mark(`${name} ended`);
      PerfTiming.measure(`${name} duration`, `${name} started`, `${name} ended`);
    }
    // Does nothing if no id was passed.
    clearTimeout(options.timeoutId);
    // Falls back to a start that the host recorded for this app, for interactions that began
    // outside this logger.
    const start = open ?? env().loadmon?.apps[this.appName]?.interactions?.[name];
    const duration = start ? Math.floor(end - start.timestamp) : '';
    const endHook = options.endHook ?? this.options.endHook;
    endHook?.({ name, duration, timeout: open?.timeout });
    // Ending the same interaction again finds no start here, so unless the host has one, the
    // duration is ''.
    this.interactions.delete(name);
    this.report(undefined, { name }, { duration }, this.items.biInteractionEnd());
  }

  /** Reports everything loaded so far, after a second so that it doesn't delay the first screen. */
  reportNetworkAnalysis() {
    // Read now and not in the timer, so resources that load during the delay aren't included.
    const resources = PerfTiming.getResources();
    setTimeout(() => {
      // An error thrown in a timer would reach no caller, so it is logged here.
      try {
        const analysis = analyzeNetwork(resources);
        if (analysis) this.report(undefined, this.items.resource(), analysis);
      } catch (error) {
        console.error('[loadmon] Failed to report resource metrics', error);
      }
    }, 1000);
  }

  /** Creates a logger for a part of the app. */
  getLoggerForWidget({ appName, version, useGlobalLogger, ...options }: WidgetOptions): LoadmonLogger {
    const { isServerSide, isPersistent, customParams, presetType } = this.options;
    // A separate reporter still uses the same logger factory and this logger's preset.
    const reporter = useGlobalLogger
      ? this.reporter
      : LoadmonReporter.create({ biLoggerFactory: this.reporter.factory, preset: presetLoader(presetType) });
    // Shares the session, but gets its own `corrId`, phases and interactions. Phase settings and
    // timeouts aren't passed on.
    return new LoadmonLogger(appName ?? `${options.appId}_${options.widgetId}`, version ?? this.appVersion, reporter, {
      ...options,
      isServerSide,
      isPersistent,
      customParams,
      sessionId: this.sessionId,
    });
  }

  private report(endpoint: string | undefined, ...items: (Item | undefined)[]) {
    // Later items win over earlier ones and over the base fields, and undefined items are skipped.
    // Without an endpoint, the choice is left to the reporter.
    return this.reporter.report(Object.assign(this.dataSource, ...items), endpoint);
  }

  private reportPhase(phase: Phase | undefined) {
    if (phase) this.report(undefined, this.items.loadingPhasePrefixed(phase), this.items.biLoadPhase());
  }

  private appContext(appId?: string): Item {
    const { widgetId, isServerSide } = this.options;
    return {
      ...this.items.appContext({ appId: appId ?? this.options.appId, widgetId, isServerSide }),
      ...(appId && this.items.appName(appId)),
    };
  }

  private customParams(given: Item | string = {}): Item | undefined {
    // No preset counts as "DEFAULT".
    if ((this.options.presetType ?? 'DEFAULT') !== 'DEFAULT') return undefined;
    // Parameters from the call win over the logger's. Text must be valid JSON, or this throws.
    const params = { ...this.options.customParams, ...(typeof given === 'string' ? JSON.parse(given) : given) };
    return isEmptyObject(params) ? undefined : this.items.customParams(JSON.stringify(params));
  }

  private collectedPhases(appId?: string): Item | undefined {
    if (this.phasesConfig !== 'SEND_ON_APP_LOADED') return undefined;
    // Without an app id, the phases of all owners are included.
    const phases = this.loadingPhases.getPhases(appId);
    return phases.length > 0 ? this.items.loadingPhaseCollection(phases) : undefined;
  }

  private timeOf({ timeOverride }: { timeOverride?: number }): number {
    // A time of 0 counts as not given, both here and below, where the current time is used
    // instead.
    if (timeOverride && this.options.presetType !== 'MOBILE') {
      throw new Error('Overriding time parameter of interaction is not permitted');
    }
    return timeOverride || PerfTiming.now();
  }
}

/** Returns whether the key is new. */
function addOnce(keys: Set<string>, key: string): boolean {
  if (keys.has(key)) return false;
  keys.add(key);
  return true;
}
