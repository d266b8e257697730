/*
 * Starts the hook with "shop" as the last choice, then changes that choice to "bakery" while the
 * refresh of the state is still pending. Once the refresh ends, the hook must either follow the
 * new choice or keep what was chosen in this window.
 */
import { startTestEngine } from '@vop/engine';
import { windowStorage } from '@vop/platform';
import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useChosenBusiness } from './useChosenBusiness.ts';

it.each([
  ['the business that another device has chosen last', undefined, 'bakery'],
  ['what the user chooses before the app knows about it', 'cafe', 'cafe'],
])('opens %s', async (_, chosen, expected) => {
  const stateWith = (sigilForgeBusiness: string) => ({
    businesses: { businesses: ['shop', 'bakery', 'cafe'].map((businessId) => ({ businessId })) },
    userInfo: { preferences: { userProps: { sigilForgeBusiness } } },
  });
  // Replaced when the hook asks for a refresh, so that the test decides when it ends.
  let respond = () => {};
  const { engineState } = startTestEngine({
    methods: {
      'core.refreshState': () => new Promise<void>((resolve) => (respond = resolve)),
      'core.updateUserProps': async () => {},
    },
  });
  engineState.__onAppStateChange(stateWith('shop'));
  // Without a remembered business the window counts as new, and only then does the hook refresh.
  windowStorage.removeAll('');

  const { result, act } = await renderHook(useChosenBusiness);
  expect(result.current.chosenBusiness.orElse('')).toBe('shop');
  if (chosen) await act(() => result.current.choose(chosen));
  engineState.__onAppStateChange(stateWith('bakery'));
  await act(async () => respond());
  expect(result.current.chosenBusiness.orElse('')).toBe(expected);
});
