/*
 * Shows a loader while the sign-in by magic link runs in an effect. If the sign-in fails, the send
 * screen is pushed with an error flag, and if it succeeds, this screen does nothing more.
 */
import { asVopScreen, LoaderScreen } from '@vop/ui-lib';
import { useEffect } from 'react';
import { pushScreen, withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { inBackground } from '../../services/inBackground.ts';
import { loginWithMagicLink } from '../../services/magicLinks.ts';
import { authI18n } from '../../strings/index.ts';
import type { MagicLinkSendParams } from './MagicLinkSendScreen.tsx';

interface MagicLinkLoginProps {
  componentId: string;
  passportId: string;
  /**
   * Plays no part in the sign-in itself and is handed on to the send screen after a failure.
   */
  encryptedToken?: string;
}

/**
 * Turns an exception into `false`, so a refusal and a broken request both end on the send screen.
 */
async function logIn(passportId: string) {
  try {
    return (await loginWithMagicLink(passportId)).success;
  } catch (error) {
    console.error('The sign-in was not finished:', error);
    return false;
  }
}

function MagicLinkLogin({ componentId, passportId, encryptedToken }: MagicLinkLoginProps) {
  useEffect(() => {
    inBackground(async () => {
      if (await logIn(passportId)) return;
      const params: MagicLinkSendParams = { passportId, encryptedToken, isMagicLinkError: true };
      await pushScreen(componentId, ScreenNames.MAGIC_LINK_SEND_SCREEN, params);
    });
  }, [componentId, passportId, encryptedToken]);

  return <LoaderScreen message={authI18n.i18n('MAGIC_LINK_LOGIN')} />;
}
MagicLinkLogin.options = withoutTopBarBorder;

export const MagicLinkLoginScreen = asVopScreen(MagicLinkLogin);
