/*
 * Runs the hook against a test engine whose token method each test supplies, to check late, failed
 * and slow answers. The engine is started before rendering, because the hook requests a token as
 * soon as it is mounted.
 */
import { startTestEngine } from '@vop/engine';
import { expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { Maybe } from './Maybe.ts';
import { useSignedInstance } from './useSignedInstance.ts';

it("never returns another business's token", async () => {
  const responses = new Map<string, (token: string) => void>();
  const getSignedInstance = ({ businessId }: { businessId: string }) =>
    new Promise((resolve) => responses.set(businessId, resolve));
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });

  const { result, rerender, act } = await renderHook((chosen?: Maybe<string>) => useSignedInstance(chosen!), {
    initialProps: Maybe.fromValue('first'),
  });
  await rerender(Maybe.fromValue('second'));
  await act(() => responses.get('second')?.('token of the second'));
  // The effect for "first" was cleaned up when "second" was chosen, so this late answer is dropped
  // instead of replacing the newer token.
  await act(() => responses.get('first')?.('token of the first'));
  expect(result.current.signedInstance.orElse('')).toBe('token of the second');
  // Nobody answers for "third". The stored result still belongs to "second", and its id no longer
  // matches.
  await rerender(Maybe.fromValue('third'));
  expect(result.current.signedInstance.orElse('')).toBe('');
});

it('reports a failure, and requests the token again if the same business is chosen again', async () => {
  const getSignedInstance = vi.fn().mockRejectedValueOnce(new Error('no connection')).mockResolvedValue('token');
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });
  const { result, rerender } = await renderHook((chosen?: Maybe<string>) => useSignedInstance(chosen!), {
    initialProps: Maybe.fromValue('first'),
  });
  await expect.poll(() => result.current.hasFailed).toBe(true);
  // A new `Maybe` around the same id. The effect compares by identity, so it runs again.
  await rerender(Maybe.fromValue('first'));
  await expect.poll(() => result.current).toMatchObject({ hasFailed: false, signedInstance: Maybe.Something('token') });
});

it('reports a failure if the token takes long, but still uses it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  let respond = (_token: string) => {};
  const getSignedInstance = () => new Promise<string>((resolve) => (respond = resolve));
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });
  // Created outside the render callback, since a new object on each render would restart the
  // request each time.
  const business = Maybe.fromValue('first');
  const { result, act } = await renderHook(() => useSignedInstance(business));
  expect(result.current.hasFailed).toBe(false);
  // Exactly the hook's `patience`, so its timer reports a result without a token.
  await act(() => vi.advanceTimersByTime(10_000));
  expect(result.current.hasFailed).toBe(true);
  await act(() => respond('token'));
  expect(result.current).toMatchObject({ hasFailed: false, signedInstance: Maybe.Something('token') });
  vi.useRealTimers();
});
