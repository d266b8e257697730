/*
 * Describes the running app, its device and its build. The constructor fixes the kind of app, and
 * the facts are filled in afterwards from the app's configuration. The fields are read-only to
 * callers, so setting the facts goes through helpers that write by name.
 */
import type { AppConfig } from '../../base/appConfig.ts';
import {
  type AppKind,
  type ExhaustiveSelectFunction,
  getExhaustiveSelectFunction,
  getSelectFunction,
  type SelectFunction,
} from '../../base/appKind.ts';
import { copyFields } from './fields.ts';

/** The running app's kind, with functions that select values by kind. */
export interface RunningApp {
  readonly __value: AppKind;
  readonly select: SelectFunction;
  readonly exhaustiveSelect: ExhaustiveSelectFunction;
}

/**
 * Binds both select functions to one kind, so callers pass only the values to choose from.
 */
export const runningApp = (app: AppKind): RunningApp => ({
  __value: app,
  select: getSelectFunction(app),
  exhaustiveSelect: getExhaustiveSelectFunction(app),
});

/**
 * These are read from the configuration's deviceInfo, the build facts below from the configuration
 * itself. A new fact needs a field in the class and a name in the matching list.
 */
const DEVICE_FACTS = ['os', 'osVersion', 'appVersion', 'binaryVersion'] as const;
const BUILD_FACTS = [
  'isDev',
  'isSimulator',
  'isInternal',
  'isUnderE2ETest',
  'model',
  'bundleId',
  'isTablet',
  'brand',
  'uniqueId',
  'systemManufacturer',
  'deviceCountry',
  'timezone',
  'safeAreaTopInset',
  'safeAreaBottomInset',
] as const;

/** Information about the device and the build. Documents don't change it. */
export class System {
  readonly installationId: string = '';
  readonly isDev: boolean = false;
  readonly isSimulator: boolean = false;
  readonly isInternal: boolean = false;
  readonly isUnderE2ETest: boolean = false;
  readonly osVersion: string = '';
  readonly binaryVersion: string = '';
  readonly appVersion: string = '';
  readonly os: string = '';
  readonly model: string = '';
  readonly bundleId: string = '';
  readonly isTablet: boolean = false;
  readonly brand: string = '';
  readonly uniqueId: string = '';
  readonly systemManufacturer: string = '';
  readonly deviceCountry: string = '';
  readonly timezone: string = '';
  readonly safeAreaTopInset?: number;
  readonly safeAreaBottomInset?: number;
  readonly app: RunningApp;

  constructor(app: AppKind) {
    this.app = runningApp(app);
  }

  get isAndroid() {
    // The comparison is exact, so 'Android' with a capital wouldn't match.
    return this.os === 'android';
  }

  get isIos() {
    return this.os === 'ios';
  }

  /** Called once, when the engine state is created. */
  __setFacts(installationId: string, appConfig?: AppConfig) {
    // Without deviceInfo the whole configuration is ignored, including the build facts.
    const config: Partial<AppConfig> = appConfig?.deviceInfo ? appConfig : {};
    copyFields(DEVICE_FACTS, config.deviceInfo ?? {}, this);
    copyFields(BUILD_FACTS, config, this);
    Object.assign(this, { installationId });
    // Lets the state create the system and set its facts in one expression.
    return this;
  }
}
