import { Alert, createSharedRun, screens } from '@vop/platform';
import { Assets, createStyles, Image, showToast, Toast, TouchableOpacity } from '@vop/ui-lib';
import { delay, withTimeout } from 'es-toolkit';
import { deleteWorks, uploadLogos } from './editor/storedWork.ts';
import { logOut } from './engineBridge.ts';
import { showOverlay } from './navigationActions.ts';
import { ScreenNames } from './screenNames.ts';
import { sigilForgeI18n } from './strings/index.ts';

const { i18n } = sigilForgeI18n;

/** How long to wait for the last changes to be saved, in milliseconds. */
const SAVE_TIMEOUT = 2000;
/** How long to wait before showing a loader, in milliseconds. */
const LOADER_DELAY = 300;

async function withOverlay<T>(work: () => Promise<T>, message?: string): Promise<T> {
  const overlayId = await showOverlay({ screenName: ScreenNames.LOADER_OVERLAY, passProps: { message } });
  try {
    return await work();
  } finally {
    await screens.dismissOverlay(overlayId);
  }
}

/** Resolves to whether everything is saved. */
const saveLogos = () =>
  withTimeout(uploadLogos, SAVE_TIMEOUT).then(
    () => true,
    () => false,
  );

async function saveAndLogOut() {
  const userId = engine.state.user.id;
  try {
    // Saving may have been slow at first, and there may be newer changes.
    await saveLogos();
    await Promise.all([logOut(), deleteWorks(userId).catch(console.error)]);
  } catch (error) {
    console.error('The logout failed', error);
    showToast({ message: i18n('log-out-failed-toast'), preset: Toast.presets.FAILURE });
  }
}

const confirmLogOut = createSharedRun(async () => {
  const userId = engine.state.user.id;
  const saving = saveLogos();
  const isSaved = (await Promise.race([saving, delay(LOADER_DELAY)])) ?? (await withOverlay(() => saving));
  // The user may have signed out in another window.
  if (engine.state.user.id !== userId) return;
  Alert.alert(i18n('log-out-alert-title'), i18n(isSaved ? 'log-out-alert-message' : 'log-out-alert-unsaved-message'), [
    {
      text: i18n('log-out-alert-log-out'),
      style: 'destructive',
      onPress: () => void withOverlay(saveAndLogOut, i18n('log-out-overlay-message')).catch(console.error),
    },
    { text: i18n('log-out-alert-cancel'), style: 'cancel' },
  ]);
});

export function LogoutButton() {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={i18n('log-out-alert-log-out')}
      onPress={() => void confirmLogOut().catch(console.error)}
      style={styles.button}
    >
      <Image supportRTL source={Assets.icons.general.exit} />
    </TouchableOpacity>
  );
}

const styles = createStyles(() => ({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
}));
