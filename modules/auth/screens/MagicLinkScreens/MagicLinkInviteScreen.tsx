import { HostedComponent } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { withoutTopBarBorder } from '../../navigation.ts';
import { ComponentNames } from '../../screenNames.ts';
import { onMagicLinkFlowError, onMagicLinkFlowSuccess } from '../../services/magicLinks.ts';

/** Shows the business that invites the user, if the app has the invites module. */
const MagicLinkInvite = ({ componentId }: { componentId: string }) => (
  <HostedComponent
    id={ComponentNames.JOIN_PLACE_DETAILS}
    with={{ componentId, onSuccessCallback: onMagicLinkFlowSuccess, onFailCallback: onMagicLinkFlowError() }}
  />
);
MagicLinkInvite.options = withoutTopBarBorder;

export const MagicLinkInviteScreen = asVopScreen(MagicLinkInvite);
