/*
 * Drives the recorder through app and switch changes and checks which screen events reach the
 * session recorder.
 */
import { sessionRecorder } from '@vop/platform';
import { expect, test, vi } from 'vitest';
import type { AppKind } from '../../base/appKind.ts';
import { State } from '../../state/model/State.ts';
import { MobileRecorder } from './MobileRecorder.ts';

function stateOf(app: AppKind, isOn: boolean) {
  const state = new State({ app, installationId: 'installation' });
  // The feature configuration holds strings, hence 'true' and 'false'.
  state.__onAppStateChange({ featureConfig: { 'specs.vhk.UseVopMobileRecorder': String(isOn) } });
  return state;
}

test('only records in the steward app, and only while it is switched on', () => {
  const event = vi.spyOn(sessionRecorder, 'event');
  const visit = (app: AppKind, isOn: boolean) => {
    MobileRecorder.updateRecordingState(stateOf(app, isOn));
    MobileRecorder.startScreen(`${app} ${isOn}`);
  };
  // The order matters: recording state lives in the module, so the last visit must stop what the
  // second one started.
  visit('sigilforge', true);
  visit('steward', true);
  visit('steward', false);
  expect(event.mock.calls).toEqual([['Start_Screen', { screenName: 'steward true' }]]);
});
