import type { AppConfig } from '../base/appConfig.ts';
import { DevWarnings } from '../base/DevWarnings.ts';
import { getLaunchArgument } from './launchArguments.ts';

/** Settles, before anything else of the start, whether an end-to-end test runs the app. Only simulators are asked. */
export function engineMocksInitializer(appConfig: AppConfig): void {
  DevWarnings.setIsDev(appConfig.isDev);
  if (appConfig.isSimulator) appConfig.isUnderE2ETest = Boolean(getLaunchArgument('purgoSessionId'));
}
