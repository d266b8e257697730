/*
 * Checks that `RootChooser` turns a failure while choosing the root into an error screen with the
 * reason.
 */
import { expect, test, vi } from 'vitest';
import { RootChooser } from './RootChooser.ts';

test('shows an error screen if no module offers a tab', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const showErrorScreen = vi.fn();
  const { showRoot } = new RootChooser({
    navigator: { setRootIsSetOnce() {}, showErrorScreen, startLoginRoot: vi.fn(), startTabbedApp: vi.fn() },
    moduleManager: { getTabs: () => [] },
    moduleRegistry: { __notifyListeners() {} },
    tabSelectionListener: { register() {} },
    visitorModeUtils: { isVisitorModeEnabled: () => true },
    resolveBusiness: async () => true,
  });
  // Visitor mode is on, so the tabs are chosen whatever the empty state says.
  await showRoot({});
  expect(showErrorScreen.mock.calls[0]?.[0]).toBe('Error setting the root: Error: No module offers a tab for this app');
});
