/*
 * Shows real layouts through `screens` and checks what the listener reports about the visible
 * screen and open modals.
 */
import { layout, phone, screens } from '@vop/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { tearDown } from '../base/tearDown.ts';
import { ScreenVisibilityListener } from './ScreenVisibilityListener.ts';

let listener: ScreenVisibilityListener;

beforeEach(() => {
  listener = new ScreenVisibilityListener();
  listener.register();
  screens.setResolver((name) => screens.register(name, () => () => null));
});

afterEach(async () => {
  // Removes the subscriptions of this test's listener, since `beforeEach` registers a new one each
  // time.
  tearDown();
  screens.reset();
  await phone?.reset();
});

const show = (name: string, passProps?: object) => screens.setRoot(layout.stack([layout.screen(name, { passProps })]));

test('the screen behind the notification card still counts as visible', async () => {
  await show('test.Home', { x: 1 });
  await screens.showOverlay(layout.screen('core.InAppNotification'));
  // The card appeared last, yet the home screen and its props must still be reported.
  expect(listener.getVisibleScreen()).toMatchObject({ name: 'test.Home', passProps: { x: 1 } });
});

test('asks for a warning while a modal with a dismiss message is open', async () => {
  await show('test.Home');
  const modal = (name: string, passProps?: object) => layout.stack([layout.screen(name, { passProps })]);
  await screens.showModal(modal('test.Editor', { dismissMessage: 'Changes are lost' }));
  await screens.showModal(modal('test.Picker'));
  // The picker on top has no message, but the editor below it is still open, so its warning must
  // remain.
  expect(listener.shouldPresentModalDismissingWarning()).toBe(true);
  await screens.dismissAllModals();
  expect(listener.shouldPresentModalDismissingWarning()).toBe(false);
});
