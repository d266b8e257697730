/*
 * Looks up the text key, picture, text color and test ID for one way to log in, and renders the
 * sign-in kit's button with them. The caller chooses the type and may add a ref and a press
 * handler, which are passed on as they are.
 */
import { type LoginType, ProviderButton, type ProviderButtonProps, providerPictures } from '@vop/sign-in-kit';
import { Assets, Colors, Constants } from '@vop/ui-lib';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';

type ButtonType = Exclude<LoginType, 'signup_email'>;

/** A function, because colors and pictures aren't loaded yet when the module loads. */
const loginButtonInfo = () =>
  ({
    facebook: ['FW_FB_BTN_TEXT', providerPictures.facebook, '#3b5997', loginTestIds.FACEBOOK_BUTTON],
    google: ['FW_G_BTN_TEXT', providerPictures.google, '#f2564d', loginTestIds.GOOGLE_BUTTON],
    apple: ['FW_APPLE_BTN_TEXT', providerPictures.apple, Colors.dark10, loginTestIds.APPLE_BUTTON],
    email: ['FW_EMAIL_BTN_TEXT', Assets.icons.general.mail, Colors.primary, loginTestIds.EMAIL_BUTTON],
  }) as const;

export function LoginButton({ type, ...press }: { type: ButtonType } & Pick<ProviderButtonProps, 'ref' | 'onPress'>) {
  const [textKey, iconSource, textColor, testID] = loginButtonInfo()[type];
  // These two pictures keep their own colors. The others are tinted to match the label, so the
  // Apple icon gets `Colors.dark10`.
  const hasOwnColors = type === 'facebook' || type === 'google';
  return (
    <ProviderButton
      label={loginI18n.i18n(textKey)}
      iconSource={iconSource}
      iconStyle={hasOwnColors ? undefined : { tintColor: textColor }}
      textColor={textColor}
      testID={testID}
      size={Constants.isSmallScreen ? 'medium' : undefined}
      {...press}
    />
  );
}
