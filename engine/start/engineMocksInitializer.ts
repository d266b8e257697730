import type { AppConfig } from '../base/appConfig.ts';
import { DevWarnings } from '../base/DevWarnings.ts';
import { getLaunchArgument } from './launchArguments.ts';

/** Detects whether an end-to-end test runs the app. Must run first. Only checks on simulators. */
export function engineMocksInitializer(appConfig: AppConfig): void {
  DevWarnings.setIsDev(appConfig.isDev);
  if (appConfig.isSimulator) appConfig.isUnderE2ETest = Boolean(getLaunchArgument('purgoSessionId'));
}
