/*
 * Checks that the launch arguments of the app decide whether it counts as being under an
 * end-to-end test. Each case fakes the device and its arguments, reads them through `MockTools`,
 * and lets `engineMocksInitializer` set the flag on a new app config.
 */
import { phone, screens } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { createAppConfig } from '../base/appConfig.ts';
import { engineMocksInitializer } from '../start/engineMocksInitializer.ts';
import { MockTools } from './MockTools.ts';

afterEach(async () => {
  vi.restoreAllMocks();
  await phone!.reset();
});

// Android passes an object, where the name works with or without a hyphen. iOS passes a flat list,
// where the name without a hyphen isn't enough.
test.each([
  { os: 'android', args: { purgoSessionId: 'a' }, isUnderE2ETest: true },
  { os: 'android', args: { '-purgoSessionId': 'a' }, isUnderE2ETest: true },
  { os: 'android', args: { '-purgoSessionId': 'a' }, isEmulator: false, isUnderE2ETest: false },
  { os: 'android', args: {}, isUnderE2ETest: false },
  { os: 'ios', args: ['-other', 'purgoSessionId', '-purgoSessionId', 'a'], isUnderE2ETest: true },
  { os: 'ios', args: ['purgoSessionId'], isUnderE2ETest: false },
] as const)(
  'detects end-to-end tests on $os with $args, simulator: $isEmulator',
  async ({ os, args, isEmulator = true, isUnderE2ETest }) => {
    phone!.set({ os, isEmulator });
    vi.spyOn(screens, 'getLaunchArgs').mockResolvedValue(args as never);
    await MockTools.extractLaunchArgs();
    const appConfig = createAppConfig('sigilforge');
    engineMocksInitializer(appConfig);
    expect(appConfig.isUnderE2ETest).toBe(isUnderE2ETest);
  },
);
