import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { setupUiLibrary } from '@vop/ui-lib';
import { beforeEach, expect, test, vi } from 'vitest';
import { authConfigService } from './authConfigService.ts';
import { getDefaultConfig } from './defaultConfig.ts';

const provider = vi.fn();

setupUiLibrary();
await loadStrings();

beforeEach(() => {
  authConfigService.config = undefined;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startTestEngine({ methods: { 'sigil-forge.authConfigProvider': provider } });
});

test('asks the app once and keeps its answer whole', async () => {
  const own = { socialLoginEnabled: false };
  provider.mockReset().mockResolvedValue(own);
  expect(() => authConfigService.requireConfig()).toThrow('Config does not exist');
  expect(await authConfigService.getConfigAsync()).toBe(own);
  await authConfigService.getConfigAsync();
  expect(provider).toHaveBeenCalledTimes(1);
  expect(authConfigService.requireConfig()).toBe(own);
});

test.each([
  { how: 'gives nothing', ask: async () => undefined },
  { how: 'fails', ask: () => Promise.reject(new Error('broken')) },
])('takes the default when the app $how', async ({ ask }) => {
  provider.mockImplementation(ask);
  expect(await authConfigService.getConfigAsync()).toBe(getDefaultConfig());
});
