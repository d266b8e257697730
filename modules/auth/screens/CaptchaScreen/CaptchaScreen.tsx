/*
 * Shows the captcha page in a modal and hands its token to the caller through `onCaptchaResponse`.
 * A token from the page and the back key both go through `returnToken`, which reports and then
 * closes the modal. The top bar's button has its own subscription, which reports that there is no
 * token.
 */
import { screens } from '@vop/platform';
import { CaptchaPage, useBackKey } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { useLayoutEffect } from 'react';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { getCaptchaUrl } from '../../constants.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { authI18n } from '../../strings/index.ts';

export interface CaptchaProps {
  componentId: string;
  /** Called with the token, or with undefined if the user closes the screen or the token is unreadable. */
  onCaptchaResponse(token?: string): void;
}

function Captcha({ componentId, onCaptchaResponse }: CaptchaProps) {
  const { appConfig } = useAuthConfig();

  useLayoutEffect(() => {
    // Called without arguments, so that the caller can't mistake the event of the button for a
    // token.
    const subscription = screens.onButtonPressed(componentId, () => onCaptchaResponse());
    return () => subscription.remove();
  }, [componentId, onCaptchaResponse]);

  const returnToken = (token?: string) => {
    // Reported before the modal closes, so the caller gets the token even if the dismissal fails,
    // which is just logged.
    onCaptchaResponse(token);
    screens.dismissModal(componentId).catch(console.error);
  };
  useBackKey(returnToken);

  return (
    <CaptchaPage
      url={getCaptchaUrl()}
      text={authI18n.i18n('CAPTCHA_TEXT')}
      hasLogo={appConfig?.captchaScreen.showLogo}
      onToken={returnToken}
    />
  );
}
Captcha.options = withoutTopBarBorder;

export const CaptchaScreen = asVopScreen(Captcha);
