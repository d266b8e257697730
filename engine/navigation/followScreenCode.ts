import { Alert, layout, screens } from '@vop/platform';
import { onTearDown } from '../base/tearDown.ts';
import { LOADING_SCREEN } from './screenIds.ts';
import { coreI18n } from './strings/coreI18n.ts';

/** Shows a loader while the next screen's code is loading, and a message if that fails. */
export function followScreenCode(): void {
  let loader: Promise<string> | undefined;
  const slow = screens.onSlow((isSlow) => {
    if (isSlow) loader ??= screens.showOverlay(layout.screen(LOADING_SCREEN));
    else {
      loader?.then(screens.dismissOverlay).catch(console.error);
      loader = undefined;
    }
  });
  const missing = screens.onMissing(() =>
    Alert.alert(coreI18n.i18n('SCREEN_MISSING_TITLE'), coreI18n.i18n('SCREEN_MISSING_BODY')),
  );
  onTearDown(() => {
    slow.remove();
    missing.remove();
  });
}
