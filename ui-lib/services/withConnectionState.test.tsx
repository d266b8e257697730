/*
 * Follows one wrapped component from mounting to unmounting while the test plays the part of the
 * engine. It replaces the two connection functions, then pushes states through the registered
 * listeners and checks the text, the callback and the cleanup.
 */
import type { ConnectionStatus } from '@vop/platform';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { type ConnectionProps, withConnectionState } from './withConnectionState.tsx';

it('follows the connection, and assumes one while its state is unknown', async () => {
  let status: ConnectionStatus = { type: 'unknown', isConnected: false, isInternetReachable: false, details: null };
  const listeners = new Set<(status: ConnectionStatus) => void>();
  // Works because the wrapper looks both functions up on withConnectionState at each call instead
  // of keeping the originals.
  withConnectionState.fetchConnectionState = () => status;
  withConnectionState.registerConnectionListener = (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const change = (type: string, isConnected: boolean) => {
    // The new status must be stored before the listeners run, since the component reads it again
    // through fetchConnectionState and ignores the argument.
    status = { ...status, type, isConnected };
    for (const listener of listeners) listener(status);
  };

  const Plain = Object.assign(({ isConnected }: ConnectionProps) => <Text>{isConnected ? 'on' : 'off'}</Text>, {
    displayName: 'Plain',
    sizes: { BIG: 'big' },
  });
  const Connected = withConnectionState(Plain);
  const onConnectionChange = vi.fn();
  const { getByText, unmount } = await render(<Connected onConnectionChange={onConnectionChange} />);
  await expect.element(getByText('on')).toBeVisible();
  change('wifi', true);
  // Unknown already counted as connected, so going to wifi changes nothing and is not reported.
  expect(onConnectionChange).not.toHaveBeenCalled();
  change('none', false);
  await expect.element(getByText('off')).toBeVisible();
  change('wifi', true);
  await expect.element(getByText('on')).toBeVisible();
  expect(onConnectionChange.mock.calls).toEqual([[false], [true]]);
  expect([Connected.displayName, Connected.sizes.BIG]).toEqual(['Plain', 'big']);

  await unmount();
  expect(listeners.size).toBe(0);
});
