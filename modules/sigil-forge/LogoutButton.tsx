/*
 * Asks the user to confirm, then logs out behind an overlay with a loader. A press opens the
 * alert, whose destructive button shows the overlay and starts the logout. The overlay is removed
 * whether the logout succeeds or fails.
 */
import { Alert, screens } from '@vop/platform';
import { Assets, createStyles, Image, showToast, Toast, TouchableOpacity } from '@vop/ui-lib';
import { logOut } from './engineBridge.ts';
import { showOverlay } from './navigationActions.ts';
import { ScreenNames } from './screenNames.ts';
import { sigilForgeI18n } from './strings/index.ts';

const { i18n } = sigilForgeI18n;

async function logOutWithOverlay() {
  const overlayId = await showOverlay({
    screenName: ScreenNames.LOADER_OVERLAY,
    passProps: { message: i18n('log-out-overlay-message') },
  });
  // The overlay has to be open by now, because its ID is needed to close it. If it can't be
  // opened, no logout is attempted.
  try {
    await logOut();
  } catch (error) {
    console.error('The logout failed', error);
    showToast({ message: i18n('log-out-failed-toast'), preset: Toast.presets.FAILURE });
  } finally {
    await screens.dismissOverlay(overlayId);
  }
}

const confirmLogOut = () =>
  Alert.alert(i18n('log-out-alert-title'), i18n('log-out-alert-message'), [
    {
      text: i18n('log-out-alert-log-out'),
      style: 'destructive',
      // A failed logout is already handled inside. What arrives here is a failure to open or
      // dismiss the overlay.
      onPress: () => void logOutWithOverlay().catch(console.error),
    },
    { text: i18n('log-out-alert-cancel'), style: 'cancel' },
  ]);

export function LogoutButton() {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={i18n('log-out-alert-log-out')}
      onPress={confirmLogOut}
      style={styles.button}
    >
      <Image supportRTL source={Assets.icons.general.exit} />
    </TouchableOpacity>
  );
}

const styles = createStyles(() => ({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
}));
