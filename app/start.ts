/*
 * Derives the settings from the page's location, builds the app definition from them, and passes
 * both on. The phone platform is set up first, then the engine runs the definition, and only then
 * does the root screen start.
 */
import { run } from '@vop/engine';
import { screens, startPhone } from '@vop/platform';
import { appDefinition } from './definition.ts';
import { hosts } from './hosts.ts';

/** Starts the app. All services have the same origin as the page. */
export function start(location: { origin: string; hostname: string }): void {
  const settings = hosts(location);
  const definition = appDefinition(settings);
  startPhone({
    kind: definition.app,
    bundleId: 'com.vop.sigilforge',
    version: '1.0.0',
    buildNumber: '1',
    providers: settings.providers,
    mailApp: settings.mailApp,
    googleClientId: { android: 'sigil-forge.apps.example.com', ios: 'sigil-forge-ios.apps.example.com' },
  });
  run(definition, settings);
  screens.start('root');
}
