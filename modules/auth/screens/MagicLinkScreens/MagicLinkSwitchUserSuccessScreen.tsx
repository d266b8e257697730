import { View } from '@vop/ui-lib';
import { ScreenNames } from '../../screenNames.ts';

/** Says that a mail for another user is on its way, if the app has the invites module. */
export function MagicLinkSwitchUserSuccessScreen() {
  const MailSent = engine.moduleRegistry.component(ScreenNames.MAGIC_LINK_SWITCH_USER);
  return <View flex>{MailSent && <MailSent />}</View>;
}
