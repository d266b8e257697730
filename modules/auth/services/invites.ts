import { pushScreen, showModal } from '@vop/platform';
import {
  type InviteLink,
  type InviteObject,
  inBackground,
  isNewAuthModuleInvitesEnabled,
  LinkType,
  moduleBridge,
} from '@vop/sign-in-kit';
import { Intent, KEEPERS_GOOGLE_CLIENT_ID } from '../constants.ts';
import { dismissModal, setOldLoginRoot, setWelcomeScreenRoot, withoutTopBarBorder } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { authI18n } from '../strings/index.ts';
import { BiLogger } from './BiLogger.ts';
import { handleMagicLink, handleMagicLinkInvite } from './magicLinks.ts';
import { pendingLinks } from './pendingLinks.ts';
import { pushScreenWithIntent } from './pushScreenWithIntent.ts';

let latestInviteLink: string | undefined;

/** Shows the invite. Its button "Join" leads on to the sign-in. */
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
 * Takes up the link with which a signed-out person came. The welcome screen runs it when it first appears, and leaves
 * it with `pendingLinks.setConsumeLinkCallback` for as long as it is there.
 */
export async function consumePendingLink(componentId: string, googleClientId?: string): Promise<void> {
  const info = pendingLinks.getLinkInfo();
  if (!info) return;
  if (info.link && !isNewAuthModuleInvitesEnabled()) {
    // The older module keeps the link itself, so it need not be passed on.
    await setOldLoginRoot();
    return;
  }
  if (info.type === LinkType.REG_LOGIN_NO_INVITE_LINK) return;

  // Before anything else, or the next welcome screen would take up the same link again.
  pendingLinks.clearLinkInfo();
  if (info.type === LinkType.INVITE) await handleInvite(info, googleClientId);
  if (info.type === LinkType.INVITE_MAGIC_LINK) await handleMagicLinkInvite(componentId);
  if (info.type === LinkType.LOGIN_MAGIC_LINK) await handleMagicLink(componentId, info);
  moduleBridge.consumeInviteLink(info.link);
}

/** Handles a link from outside that starts the creation of a business of one kind. */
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
    onSecondaryCtaPress: dismissModal,
  });
