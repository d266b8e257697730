import { HostedComponent } from '@vop/sign-in-kit';
import { View } from '@vop/ui-lib';
import { ScreenNames } from '../../screenNames.ts';

/** Says that a mail for another user is on its way, if the app has the invites module. */
export const MagicLinkSwitchUserSuccessScreen = () => (
  <View flex>
    <HostedComponent id={ScreenNames.MAGIC_LINK_SWITCH_USER} />
  </View>
);
