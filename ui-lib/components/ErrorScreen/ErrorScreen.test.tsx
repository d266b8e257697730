/*
 * Checks in a browser what the error screen and the error section show with and without a
 * connection, and which callbacks they call. The connection is simulated state shared by all the
 * tests, so each one starts by being connected again. Changing it while a component is mounted
 * must update the text and the button.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { ErrorSection } from '../ErrorSection/ErrorSection.tsx';
import { ErrorScreen } from './ErrorScreen.tsx';

beforeEach(() => setConnected(true));

it('says that the phone is offline, and offers to refresh when the connection is back', async () => {
  setConnected(false);
  const [onConnectionChange, onCTA, onError] = [vi.fn(), vi.fn(), vi.fn()];
  // The callback is kept in a module variable and stays registered after this test.
  ErrorScreen.registerGlobalOnError(onError);
  const { getByText, getByRole, getByTestId } = await render(
    <ErrorScreen testID="error" reason="no answer" onCTA={onCTA} onConnectionChange={onConnectionChange} />,
  );
  await expect.element(getByText("You're offline. Screen will refresh once you're back online.")).toBeVisible();
  expect(getByRole('button').elements()).toEqual([]);

  setConnected(true);
  await expect.element(getByText(/Went Wrong\.\nRefresh/)).toBeVisible();
  // Only the change is reported, not the offline state at the start.
  expect(onConnectionChange.mock.calls).toEqual([[true]]);
  await getByTestId('error.cta').click();
  expect(onCTA).toHaveBeenCalledTimes(1);
  // One report, although the screen went from the offline state to the failure state. The text is
  // undefined because the built-in one was used, and `module` falls back to "unknown".
  expect(onError.mock.calls).toEqual([[undefined, 'no answer', 'unknown']]);
});

it('has no refresh button if the user lacks permission', async () => {
  const { container, getByRole } = await render(<ErrorScreen errorType={ErrorScreen.errorTypes.NO_PERMISSION} />);
  expect(container.textContent).toContain("You Aren't Able to View This Screen");
  expect(getByRole('button').elements()).toEqual([]);
});

it('an error section offers to refresh, but not while offline', async () => {
  const onPress = vi.fn();
  const { getByText, getByRole } = await render(<ErrorSection onPress={onPress} />);
  await expect.element(getByText(/Went Wrong\. Refresh/)).toBeVisible();
  await getByRole('button', { name: 'Refresh' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
  setConnected(false);
  await expect.element(getByText(/You're offline/)).toBeVisible();
  expect(getByRole('button').elements()).toEqual([]);
});
