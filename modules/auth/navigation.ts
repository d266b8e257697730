/*
 * Gathers the navigation steps and screen options that the sign-in screens share. Some functions
 * replace the whole root with a new stack, others push onto the stack of a given component. Where
 * an older sign-in module may be in use, the functions here choose the screen id and props that
 * fit it.
 */
import { type AppearedEvent, layout, type Options, type PropsOf, pushScreen, screens } from '@vop/platform';
import { type ConfirmationProps, isNewAuthModuleEnabled } from '@vop/sign-in-kit';
import { Colors } from '@vop/ui-lib';
import { useLayoutEffect } from 'react';
import { COMMONS_GOOGLE_CLIENT_ID } from './constants.ts';
import { ScreenNames } from './screenNames.ts';

// These are functions because the colors aren't loaded yet when the module loads. Screens can use them as `options`.

export const welcomeTopBarPrimary = (statusBar?: Options['statusBar']): Options => ({
  topBar: { visible: false },
  statusBar: { style: 'light', drawBehind: true, backgroundColor: Colors.primary, ...statusBar },
});

export const welcomeTopBarWhite = (): Options => ({
  topBar: { visible: false },
  statusBar: { style: 'dark', drawBehind: true, backgroundColor: Colors.white },
});

export const withoutTopBarBorder = (): Options => ({
  topBar: {
    visible: true,
    noBorder: true,
    elevation: 0,
    backButton: { color: 'black' },
    background: { color: Colors.white },
  },
  statusBar: { style: 'dark', backgroundColor: Colors.white },
});

export const setWelcomeScreenRoot = (passProps?: PropsOf<'vop.auth.WelcomeScreen'>, options?: Options): Promise<void> =>
  screens.setRoot(layout.stack([layout.screen(ScreenNames.WELCOME_SCREEN, { passProps, options })]));

/** Switches to the older sign-in module. */
export const setOldLoginRoot = (passProps?: PropsOf<'login.LoginRootScreen'>): Promise<void> => {
  // The caller's props are spread last, so a googleClientId passed in replaces the default one.
  const screen = layout.screen(ScreenNames.OLD_LOGIN_ROOT_SCREEN, {
    passProps: { googleClientId: COMMONS_GOOGLE_CLIENT_ID, ...passProps },
    options: { animation: { afterFirstRender: true } },
  });
  return screens.setRoot(layout.stack([screen], { id: 'loginStack' }));
};

export const toggleBackButtonVisibility = (componentId: string, visible: boolean) =>
  screens.mergeOptions(componentId, { topBar: { backButton: { visible } } });

/** Opens the screen where the user waits for the confirmation email, and continues after opening its link. */
export async function showEmailConfirmationSuccessScreen(
  componentId: string,
  email: ConfirmationProps['email'],
  verifyConfirmation: ConfirmationProps['verifyConfirmation'],
  onVerifySuccess: ConfirmationProps['onVerifySuccess'],
): Promise<void> {
  // These props suit both the new and the older screen, so callers needn't know which one opens.
  const props: ConfirmationProps = { verifyConfirmation, onVerifySuccess, email };
  if (isNewAuthModuleEnabled()) {
    // Tells the new screen that the email has already been sent; the older screen isn't given this
    // prop.
    await pushScreen(componentId, ScreenNames.CONFIRM_ACCOUNT_SCREEN, { ...props, isEmailSent: true });
  } else if (engine.moduleRegistry.hasComponent(ScreenNames.OLD_LOGIN_CONFIRM_ACCOUNT_SUCCESS)) {
    // Reached only if the older screen is registered. With neither screen available, the function
    // resolves without opening anything, so a resolved promise doesn't prove that a screen was
    // shown.
    await pushScreen(componentId, ScreenNames.OLD_LOGIN_CONFIRM_ACCOUNT_SUCCESS, props);
  }
}

/** Calls back whenever the screen appears. */
export function useComponentDidAppear(callback: (event: AppearedEvent) => void, componentId: string): void {
  // A layout effect subscribes right after the commit, earlier than a normal effect would. Callers
  // should keep the callback stable, for example with useCallback, because a new function on each
  // render removes the subscription and adds another one.
  useLayoutEffect(() => {
    const subscription = screens.onAppeared(callback, componentId);
    return () => subscription.remove();
  }, [callback, componentId]);
}
