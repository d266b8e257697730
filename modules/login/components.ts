/*
 * Registers the sign-in's screens with the engine by ID, loading their code only when it is
 * needed. Most entries get a generator from `lazy`. The entry for `LOGIN_ROOT` instead chooses
 * between the newer welcome screen and the older root screen when it is first asked for.
 */
import type { ComponentDescriptor } from '@vop/engine';
import { lazyScreen, type ScreenComponent } from '@vop/platform';
import {
  type ConfirmationProps,
  isNewAuthModuleEnabled,
  type OpenedWith,
  type SiteMember,
  type TwoFactorProps,
} from '@vop/sign-in-kit';
import { once } from 'es-toolkit';
import type { LoginRootProps } from './LoginRootScreen.tsx';
import { ScreenNames } from './screenNames.ts';
import type { VerifyPasswordProps } from './screens.tsx';

/** The module is rarely needed, so all of its screens are in one file. */
function lazy(name: keyof typeof import('./screens.tsx')): ComponentDescriptor['generator'] {
  // Created once per call of `lazy`, so the generator returns the same component each time. A new
  // component on each call would make React remount the screen.
  const screen = lazyScreen(async () => (await import('./screens.tsx'))[name]);
  return () => screen;
}

/**
 * Adds the props of these screens to the platform's types, keyed by screen ID. It has no effect at
 * run time.
 */
declare module '@vop/platform' {
  interface ScreenProps {
    'login.LoginRootScreen': OpenedWith<LoginRootProps>;
    'login.VerifySiteMemberPasswordModal': OpenedWith<VerifyPasswordProps>;
    'login.ConfirmAccountSuccessView': ConfirmationProps;
    'login.ConfirmAccountScreen': ConfirmationProps & { showSuccess?: boolean };
    'login.AlreadySiteMemberWarning': SiteMember;
    'login.TwoFactorVerification': TwoFactorProps;
  }
}

/**
 * Shared by two entries: the root screen under its own ID, and the fallback of `chooseRoot`.
 */
const rootScreen = lazy('LoginRootScreen');

/** Stays the same for the whole process, even if the experiment changes. */
const chooseRoot = once((): ScreenComponent => {
  const { moduleRegistry } = engine;
  // The experiment alone isn't enough, since the newer screen must also be registered. This is
  // checked on first use, not while this module loads.
  const isNew = isNewAuthModuleEnabled() && moduleRegistry.hasComponent(ScreenNames.NEW_WELCOME_SCREEN);
  return (isNew && moduleRegistry.component(ScreenNames.NEW_WELCOME_SCREEN)) || rootScreen();
});

export const components: ComponentDescriptor[] = [
  { id: ScreenNames.LOGIN_ROOT, generator: chooseRoot },
  { id: ScreenNames.LOGIN_ROOT_SCREEN, generator: rootScreen },
  { id: ScreenNames.VERIFY_SITE_MEMBER_PASSWORD, generator: lazy('VerifySiteMemberPasswordModal') },
  { id: ScreenNames.CONFIRM_ACCOUNT_SUCCESS, generator: lazy('ConfirmAccountSuccessScreen') },
  { id: ScreenNames.CONFIRM_ACCOUNT, generator: lazy('ConfirmAccountScreen') },
  { id: ScreenNames.PRIVACY_POLICY_DISCLAIMER, generator: lazy('PrivacyPolicyDisclaimer') },
  { id: ScreenNames.ALREADY_SITE_MEMBER_WARNING, generator: lazy('AlreadySiteMemberWarning') },
  { id: ScreenNames.TWO_FACTOR, generator: lazy('TwoFactorScreen') },
  // A development tool, which is empty in released apps.
  { id: ScreenNames.IMPERSONATION_QR, generator: () => () => null },
];
