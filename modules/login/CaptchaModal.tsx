/*
 * Shows the captcha page in a modal of its own and reports the outcome through a single callback,
 * with a token once solved and without one when cancelled. It keeps no state and is always
 * visible, so whoever renders it must remove it after the callback.
 */
import { Modal } from '@vop/platform';
import { CaptchaPage, captchaPages } from '@vop/sign-in-kit';
import { Button, Colors, createStyles, Spacings, View } from '@vop/ui-lib';
import { loginI18n } from './strings/index.ts';
import { loginTestIds } from './testIDs.ts';

const { i18n } = loginI18n;

/** Replaces a form until the user has solved the captcha or cancels. */
export function CaptchaModal({ onCaptchaResponse }: { onCaptchaResponse(token?: string): void }) {
  // Shared by the Cancel button and the system's request to close, so both report a missing token.
  const cancel = () => onCaptchaResponse();
  return (
    <Modal visible animationType="slide" onRequestClose={cancel}>
      <View flex useSafeArea style={styles.page}>
        <CaptchaPage
          testID={loginTestIds.CAPTCHA_SCREEN}
          url={captchaPages.standard}
          text={i18n('CAPTCHA_TEXT')}
          hasLogo
          onToken={onCaptchaResponse}
          header={<Button link label={i18n('CANCEL')} style={styles.cancel} onPress={cancel} />}
        />
      </View>
    </Modal>
  );
}

const styles = createStyles(() => ({
  page: { backgroundColor: Colors.white },
  cancel: { alignSelf: 'flex-start', margin: Spacings.s4 },
}));
