import { asVopScreen } from '@vop/ui-lib';
import { withoutTopBarBorder } from '../../navigation.ts';
import { ComponentNames } from '../../screenNames.ts';
import { onMagicLinkFlowError, onMagicLinkFlowSuccess } from '../../services/magicLinks.ts';

/** Shows the business that the user is invited to, if the app has the invites module. */
function MagicLinkInvite({ componentId }: { componentId: string }) {
  const PlaceDetails = engine.moduleRegistry.component(ComponentNames.JOIN_PLACE_DETAILS);
  return (
    PlaceDetails && (
      <PlaceDetails
        componentId={componentId}
        onSuccessCallback={onMagicLinkFlowSuccess}
        onFailCallback={onMagicLinkFlowError()}
      />
    )
  );
}
MagicLinkInvite.options = withoutTopBarBorder;

export const MagicLinkInviteScreen = asVopScreen(MagicLinkInvite);
