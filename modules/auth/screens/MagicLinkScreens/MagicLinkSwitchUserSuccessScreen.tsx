import { HostedComponent } from '@vop/sign-in-kit';
import { View } from '@vop/ui-lib';
import { ScreenNames } from '../../screenNames.ts';

/** Shows that an email for another user was sent, if the app has the invites module. */
export const MagicLinkSwitchUserSuccessScreen = () => (
  <View flex>
    <HostedComponent id={ScreenNames.MAGIC_LINK_SWITCH_USER} />
  </View>
);
