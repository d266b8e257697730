/*
 * Maps the kind of app to its mobile app id, which is fixed except for tailored apps, where the
 * native msid is appended.
 */
import { NativeComponents } from '@vop/platform';
import { type AppKind, getExhaustiveSelectFunction } from '../../base/appKind.ts';

export const getMobileAppId = (app: AppKind): string =>
  getExhaustiveSelectFunction(app)({
    commons: () => 'plazo',
    steward: () => 'keeper',
    workout: () => 'stamo',
    eateries: () => 'forko',
    tailored: () => `${app}_${NativeComponents.TailoredApps.getMsid()}`,
    sigilforge: () => 'sigilforge',
  });
