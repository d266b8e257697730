import { startTestEngine } from '@vop/engine';
import { phone } from '@vop/platform';
import { expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { Maybe } from './Maybe.ts';
import { useSignedInstance } from './useSignedInstance.ts';

const business = Maybe.fromValue('first');

it('ignores a token that arrives after another business was chosen', async () => {
  const responses = new Map<string, (token: string) => void>();
  const getSignedInstance = ({ businessId }: { businessId: string }) =>
    new Promise((resolve) => responses.set(businessId, resolve));
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });

  const { result, rerender, act } = await renderHook((chosen?: Maybe<string>) => useSignedInstance(chosen!), {
    initialProps: business,
  });
  await rerender(Maybe.fromValue('second'));
  await act(() => responses.get('second')?.('token of the second'));
  await act(() => responses.get('first')?.('token of the first'));
  expect(result.current.orElse('')).toBe('token of the second');
});

it('requests the token again when the connection returns, until it has one', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const getSignedInstance = vi.fn().mockRejectedValueOnce(new Error('no connection')).mockResolvedValue('token');
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });
  const { result } = await renderHook(() => useSignedInstance(business));
  await expect.poll(() => getSignedInstance.mock.calls).toHaveLength(1);
  expect(result.current.orElse('')).toBe('');
  for (const connection of ['none', 'wifi', 'none', 'wifi'] as const) {
    phone!.set({ connection });
    if (connection === 'wifi') await expect.poll(() => result.current.orElse('')).toBe('token');
  }
  expect(getSignedInstance).toHaveBeenCalledTimes(2);
});
