/*
 * Presses a button in a guarded screen, once online and once offline, and checks what becomes of
 * the action. The mocks and `results` are shared by both tests, so their order matters.
 */
import { loadStrings } from '@vop/localization';
import { asVopScreen, Button, setupUiLibrary, withConnectionState } from '@vop/ui-lib';
import { beforeAll, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ConnectivityErrorType, type ConnectivityGuardProps, createConnectivityGuard } from './connectivityGuard.tsx';

const logOfflineError = vi.fn();
const withRequireConnectivity = createConnectivityGuard({
  // Returns the key itself, so that the offline test can look for the toast by its key.
  i18n: (key) => key,
  showErrorAlert() {},
  logOfflineError,
});

const send = vi.fn(() => 'sent');
/**
 * Collects what `requireConnectivity` returns for each press.
 */
const results: unknown[] = [];
const Form = ({ requireConnectivity }: ConnectivityGuardProps) => (
  <Button label="Send" onPress={() => results.push(requireConnectivity(ConnectivityErrorType.SEND_LINK, send))} />
);
const Screen = asVopScreen(withRequireConnectivity(Form));

beforeAll(async () => {
  setupUiLibrary();
  await loadStrings();
});

async function press({ isConnected }: { isConnected: boolean }) {
  const type = isConnected ? 'wifi' : 'none';
  // Replaced before rendering, because the wrapper made by `asVopScreen` supplies `isConnected` to
  // the guard.
  withConnectionState.fetchConnectionState = () => ({ type, isConnected, isInternetReachable: true, details: null });
  const screen = await render(<Screen componentId="form" />);
  await screen.getByRole('button', { name: 'Send' }).click();
  return screen;
}

test('runs an action and returns its result', async () => {
  await press({ isConnected: true });
  // Holds only while this test runs first, since the offline press adds `undefined` to the same
  // array.
  expect(results).toEqual(['sent']);
  expect(logOfflineError).not.toHaveBeenCalled();
});

test('shows an error instead of running an action offline', async () => {
  // Forgets the call made by the online test, which would otherwise fail the check below.
  send.mockClear();
  const screen = await press({ isConnected: false });
  await expect.element(screen.getByText('OFFLINE_ERROR_CANNOT_SEND_LINK')).toBeVisible();
  expect(send).not.toHaveBeenCalled();
  expect(logOfflineError.mock.calls).toMatchObject([
    [{ errorDescription: 'failed to send link', errorReason: 'trying to send link while offline' }],
  ]);
});
