/*
 * Signs the user in with a login link while showing a loader. The attempt starts when the screen
 * mounts, and if it fails, the screen for requesting a new link is pushed on top. This screen
 * stays below it, so it remembers the failure and goes to the welcome screen when it appears
 * again.
 */
import { pushScreen } from '@vop/platform';
import { ConnectivityErrorType, type ConnectivityGuardProps, inBackground, useSubmit } from '@vop/sign-in-kit';
import { asVopScreen, LoaderScreen } from '@vop/ui-lib';
import { useEffect, useEffectEvent, useRef } from 'react';
import { setWelcomeScreenRoot, useComponentDidAppear, withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginWithMagicLink } from '../../services/magicLinks.ts';
import { authI18n } from '../../strings/index.ts';
import type { MagicLinkSendParams } from './MagicLinkSendScreen.tsx';

export interface MagicLinkLoginProps extends ConnectivityGuardProps {
  componentId: string;
  passportId: string;
  encryptedToken?: string;
}

/**
 * Turns an exception into a plain failure, so that a broken request also leads to the error screen
 * and not to an endless loader.
 */
async function logIn(passportId: string, signal: AbortSignal) {
  try {
    return (await loginWithMagicLink(passportId, signal)).success;
  } catch (error) {
    console.error('The sign-in was not finished:', error);
    return false;
  }
}

function MagicLinkLogin({ componentId, passportId, encryptedToken, requireConnectivity }: MagicLinkLoginProps) {
  const { run } = useSubmit(requireConnectivity, ConnectivityErrorType.LOGIN);
  const hasFailed = useRef(false);

  const openLink = useEffectEvent(() =>
    run(
      (signal) => logIn(passportId, signal),
      async (isSignedIn) => {
        // Nothing to do after a success, as this screen doesn't navigate then.
        if (isSignedIn) return;
        const params: MagicLinkSendParams = { passportId, encryptedToken, isMagicLinkError: true };
        await pushScreen(componentId, ScreenNames.MAGIC_LINK_SEND_SCREEN, params);
        // Set after the push, so the first appearance of this screen can't send the user to the
        // welcome screen. A ref is enough because nothing rendered depends on it.
        hasFailed.current = true;
      },
    ),
  );
  // Runs on mount only. The effect event still sees the current props.
  useEffect(() => void openLink(), []);

  // Don't keep showing the loader when the user comes back from the error screen.
  useComponentDidAppear(() => {
    if (hasFailed.current) inBackground(() => setWelcomeScreenRoot());
  }, componentId);

  return <LoaderScreen message={authI18n.i18n('MAGIC_LINK_LOGIN')} />;
}
MagicLinkLogin.options = withoutTopBarBorder;

export const MagicLinkLoginScreen = asVopScreen(withRequireConnectivity(MagicLinkLogin));
