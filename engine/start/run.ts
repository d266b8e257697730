import { setupUiLibrary } from '@vop/ui-lib';
import { type Hosts, setHosts } from '../base/hosts.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import { EngineLauncher } from './EngineLauncher.ts';

/** Prepares the engine for the first launch event. Call `screens.start` afterwards. */
export function run(definition: AppDefinition, hosts: Hosts): void {
  setHosts(hosts);
  setupUiLibrary(hosts);
  new EngineLauncher(definition).listenToNativeAppLaunch();
}
