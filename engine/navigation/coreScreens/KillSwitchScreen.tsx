import { Linking } from '@vop/platform';
import { ErrorScreen } from '@vop/ui-lib';
import { coreI18n } from '../strings/coreI18n.ts';

/** Asks the user to update, because this version no longer works. */
export function createKillSwitchScreen(getStoreLink: () => string | undefined) {
  const openStore = () => {
    const url = getStoreLink();
    if (url) Linking.openURL(url).catch(console.error);
  };
  return () => (
    <ErrorScreen
      text={coreI18n.i18n('KILL_SWITCH_TITLE')}
      subtitle={coreI18n.i18n('KILL_SWITCH_SUBTITLE')}
      ctaText={coreI18n.i18n('KILL_SWITCH_CTA')}
      onCTA={openStore}
    />
  );
}
