import type { AppConfig } from './appConfig.ts';
import { DevWarnings } from './DevWarnings.ts';

/** Settles, before anything else of the start, whether an end-to-end test runs the app. Only simulators are asked. */
export async function engineMocksInitializer(appConfig: AppConfig): Promise<void> {
  DevWarnings.setIsDev(appConfig.isDev);
  if (!appConfig.isSimulator) return;
  const { MockTools } = await import('./MockTools.ts');
  appConfig.isUnderE2ETest = Boolean(MockTools.getExtensionArgForKey('purgoSessionId'));
}
