import { startTestEngine } from '@vop/engine';
import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { Maybe } from './Maybe.ts';
import { useSignedInstance } from './useSignedInstance.ts';

it('ignores a token that arrives after another business was chosen', async () => {
  const answers = new Map<string, (token: string) => void>();
  const getSignedInstance = ({ businessId }: { businessId: string }) =>
    new Promise((resolve) => answers.set(businessId, resolve));
  startTestEngine({ methods: { 'core.getSignedInstance': getSignedInstance } });

  const { result, rerender, act } = await renderHook((chosen?: Maybe<string>) => useSignedInstance(chosen!), {
    initialProps: Maybe.fromValue('first'),
  });
  await rerender(Maybe.fromValue('second'));
  await act(() => answers.get('second')?.('token of the second'));
  await act(() => answers.get('first')?.('token of the first'));
  expect(result.current.orElse('')).toBe('token of the second');
});
