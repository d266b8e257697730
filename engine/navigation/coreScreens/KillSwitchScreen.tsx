import { Linking } from '@vop/platform';
import { ErrorScreen } from '@vop/ui-lib';
import { coreI18n } from '../strings/index.ts';

function openStore() {
  const address = engine.apps.getAppStoreLink(engine.state.system.app.__value);
  if (address) Linking.openURL(address).catch(console.error);
}

/** Asks for the update without which this version no longer works. */
export function KillSwitchScreen() {
  return (
    <ErrorScreen
      text={coreI18n.i18n('KILL_SWITCH_TITLE')}
      subtitle={coreI18n.i18n('KILL_SWITCH_SUBTITLE')}
      ctaText={coreI18n.i18n('KILL_SWITCH_CTA')}
      onCTA={openStore}
    />
  );
}
