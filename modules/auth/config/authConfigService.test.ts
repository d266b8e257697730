/*
 * Tests where the sign-in configuration comes from: the app's provider method, or the default when
 * that gives nothing or fails. The provider is a mock registered under the id that the service
 * works out for the test engine's app.
 */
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
  // The service is a single shared object that keeps its configuration, so without this reset a
  // later test would get the earlier test's result.
  authConfigService.config = undefined;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startTestEngine({ methods: { 'sigil-forge.authConfigProvider': provider } });
});

test('asks the app once, and returns its config unchanged', async () => {
  const appConfig = { socialLoginEnabled: false };
  provider.mockReset().mockResolvedValue(appConfig);
  // Has to come before the first load, because afterwards requireConfig returns the stored object.
  expect(() => authConfigService.requireConfig()).toThrow('Config does not exist');
  expect(await authConfigService.getConfigAsync()).toBe(appConfig);
  await authConfigService.getConfigAsync();
  expect(provider).toHaveBeenCalledTimes(1);
  expect(authConfigService.requireConfig()).toBe(appConfig);
});

test.each([
  { how: 'returns undefined', provide: async () => undefined },
  { how: 'fails', provide: () => Promise.reject(new Error('broken')) },
])('uses the default config if the app $how', async ({ provide }) => {
  provider.mockImplementation(provide);
  // Comparing by identity works because getDefaultConfig builds its object only once.
  expect(await authConfigService.getConfigAsync()).toBe(getDefaultConfig());
});
