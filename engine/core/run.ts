import { setupUiLibrary } from '@vop/ui-lib';
import type { AppDefinition } from './appDefinition.ts';
import { EngineLauncher } from './EngineLauncher.ts';
import { type Hosts, setHosts } from './hosts.ts';

/** Gets the engine ready for the first launch event. Call `screens.start` after it. */
export function run(definition: AppDefinition, hosts: Hosts): void {
  setHosts(hosts);
  setupUiLibrary(hosts);
  new EngineLauncher(definition).listenToNativeAppLaunch();
}
