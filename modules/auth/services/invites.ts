import { pushScreen, screens, showModal } from '@vop/platform';
import {
  type InviteLink,
  type InviteObject,
  inBackground,
  isNewAuthModuleInvitesEnabled,
  LinkType,
  moduleBridge,
} from '@vop/sign-in-kit';
import { BiLogger } from '../bi.ts';
import { Intent, KEEPERS_GOOGLE_CLIENT_ID } from '../constants.ts';
import { setOldLoginRoot, setWelcomeScreenRoot, withoutTopBarBorder } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { authI18n } from '../strings/index.ts';
import { handleMagicLink, handleMagicLinkInvite } from './magicLinks.ts';
import { pendingLinks } from './pendingLinks.ts';
import { pushScreenWithIntent } from './pushScreenWithIntent.ts';

let latestInviteLink: string | undefined;

/** Shows the invite, whose "Join" button opens the sign-in. */
export async function handleInvite({ link, inviteId, businessId }: InviteLink, googleClientId?: string) {
  if (!inviteId && !businessId) {
    inBackground(() => setWelcomeScreenRoot({ link }));
    return;
  }
  latestInviteLink = link;
  const invite = await moduleBridge.fetchInviteInfo(inviteId, businessId);
  const onPress = (componentId: string, inviteObject: InviteObject) => {
    BiLogger.getStartedPressed({ origin: 'invite link' });
    return pushScreenWithIntent(Intent.INVITE, googleClientId, latestInviteLink)(componentId, inviteObject);
  };
  const customJoinProps = {
    origin: 'invite link',
    primaryCta: { label: authI18n.i18n('INVITE_CODE_JOIN'), onPress },
  };
  inBackground(() =>
    showModal(ScreenNames.JOIN_SCREEN, { ...invite, inviteId, businessId, asModal: true, customJoinProps }),
  );
}

/**
 * Handles the link that a signed-out user has opened. The welcome screen calls this when it first appears, and
 * registers it with `pendingLinks.setConsumeLinkCallback` while it is open.
 */
export async function consumePendingLink(componentId: string, googleClientId?: string): Promise<void> {
  const info = pendingLinks.getLinkInfo();
  if (!info) return;
  if (info.link && !isNewAuthModuleInvitesEnabled()) {
    // The older module stores the link itself, so there is no need to pass it on.
    await setOldLoginRoot();
    return;
  }
  if (info.type === LinkType.REG_LOGIN_NO_INVITE_LINK) return;

  // Must be first, otherwise the next welcome screen would handle the same link again.
  pendingLinks.clearLinkInfo();
  if (info.type === LinkType.INVITE) await handleInvite(info, googleClientId);
  if (info.type === LinkType.INVITE_MAGIC_LINK) await handleMagicLinkInvite(componentId);
  if (info.type === LinkType.LOGIN_MAGIC_LINK) await handleMagicLink(componentId, info);
  moduleBridge.consumeInviteLink(info.link);
}

/** Handles an external link that starts the creation of a certain kind of business. */
export const handleDeeplink = (segment: string): Promise<void> =>
  showModal(ScreenNames.SEGMENTED_CREATION_PRE_LOGIN_SCREEN, {
    segment,
    onMainCtaPress: (componentId: string) =>
      pushScreen(
        componentId,
        ScreenNames.AUTH_METHODS,
        {
          intent: Intent.START_CREATING,
          googleClientId: KEEPERS_GOOGLE_CLIENT_ID,
          ignorePostSignupNavigation: true,
        },
        withoutTopBarBorder(),
      ),
    onSecondaryCtaPress: screens.dismissModal,
  });
