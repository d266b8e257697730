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
  encryptedToken?: string;
}

function MagicLinkLogin({ componentId, passportId, encryptedToken }: MagicLinkLoginProps) {
  useEffect(() => {
    const params: MagicLinkSendParams = { passportId, encryptedToken, isMagicLinkError: true };
    const offerNewLink = () => pushScreen(componentId, ScreenNames.MAGIC_LINK_SEND_SCREEN, params);
    inBackground(async () => {
      const isIn = await loginWithMagicLink(passportId).then(
        ({ success }) => success,
        (error) => {
          console.error('The sign-in was not finished:', error);
          return false;
        },
      );
      if (!isIn) await offerNewLink();
    });
  }, [componentId, passportId, encryptedToken]);

  return <LoaderScreen message={authI18n.i18n('MAGIC_LINK_LOGIN')} />;
}
MagicLinkLogin.options = withoutTopBarBorder;

export const MagicLinkLoginScreen = asVopScreen(MagicLinkLogin);
