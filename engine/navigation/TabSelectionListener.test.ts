/*
 * Checks that the listener follows the selected tab, logs a change with the tabs' `biLabel`
 * values, and rejects wrong use with clear errors.
 */
import { layout, phone, screens } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { tearDown } from '../base/tearDown.ts';
import { createTestServices } from '../testing/testServices.ts';
import { TabSelectionListener } from './TabSelectionListener.ts';

const tabs = [
  { id: 'home', screen: 'test.Home', biLabel: 'home-bi' },
  { id: 'chat', screen: 'test.Chat', biLabel: 'chat-bi' },
];

afterEach(async () => {
  tearDown();
  screens.reset();
  await phone?.reset();
});

test('logs a tab change and remembers the current tab', async () => {
  const { bi, events, breadcrumbs } = createTestServices();
  const listener = new TabSelectionListener({ bi });
  listener.register(tabs.slice(0, 1));
  // The second list has to replace the first: only it contains the chat tab, and a single event is
  // expected below.
  listener.register(tabs);
  screens.setResolver((name) => screens.register(name, () => () => null));
  const stacks = tabs.map(({ id, screen }) => layout.stack([layout.screen(screen)], { id }));
  await screens.setRoot(layout.tabs(stacks, { id: 'BottomTabs' }));
  expect(listener.getCurrentTabId()).toBe('home');

  screens.mergeOptions('BottomTabs', { bottomTabs: { selectedId: 'chat' } });
  // The selection reaches the listener some time after `mergeOptions`, hence the wait.
  await vi.waitFor(() => expect(listener.getCurrentTabId()).toBe('chat'));
  expect(events).toEqual([{ evid: 54, currentTab: 'home-bi', targetTab: 'chat-bi' }]);
  expect(breadcrumbs).toEqual([['Switching tab from home-bi to chat-bi']]);
});

test('throws if misused, and can still be registered afterwards', () => {
  const listener = new TabSelectionListener(createTestServices());
  // The cast gets a string past the type check, so that the check at run time is reached.
  expect(() => listener.register('home' as never)).toThrow('TabSelectionListener expects an Array');
  expect(() => listener.getCurrentTabId()).toThrow('Trying to get current tab before tabs have been registered');
  listener.register(tabs);
  // No tab has been selected yet, so the first one in the list counts as current.
  expect(listener.getCurrentTabId()).toBe('home');
});
