/*
 * Keeps the latest link in memory and lets the current screen react to it. The listeners save an
 * arriving link first and then call the registered callback, which gets no arguments and has to
 * read the link through `getLinkInfo`. There is room for one link and one callback, and a newer
 * one replaces the older. Reading a link doesn't remove it; that takes `clearLinkInfo`.
 */
import type { ListenerDescriptor } from '@vop/engine';

/**
 * The values tell the variants of `LinkInfo` apart. `as const` keeps them as literal types,
 * without which checking `type` wouldn't narrow the union.
 */
export const LinkType = {
  INVITE: 'invite',
  INVITE_MAGIC_LINK: 'invite-magic-link',
  LOGIN_MAGIC_LINK: 'login-magic-link',
  REG_LOGIN_NO_INVITE_LINK: 'regular-login-no-link',
  SEGMENTED_CREATION_LINK: 'segmented-creation-link',
} as const;

export interface InviteLink {
  link: string;
  inviteId?: string;
  businessId?: string;
}

export interface LoginMagicLink {
  link?: string;
  /** Signs the user in. Can be used once. */
  passportId?: string;
  /** Required to request a new link. */
  encryptedToken?: string;
}

/** The link that a signed-out user has opened. */
export type LinkInfo =
  | ({ type: typeof LinkType.INVITE } & InviteLink)
  | { type: typeof LinkType.INVITE_MAGIC_LINK; link?: string }
  | ({ type: typeof LinkType.LOGIN_MAGIC_LINK } & LoginMagicLink)
  | { type: typeof LinkType.REG_LOGIN_NO_INVITE_LINK; link?: undefined }
  | { type: typeof LinkType.SEGMENTED_CREATION_LINK; link?: undefined; segment: string };

type Consumer = () => unknown;

/** Stores the latest link until a screen handles it. */
export function createPendingLinks() {
  // Kept separately from the callback, so a link that arrives while no screen is registered can
  // still be read later.
  let pending: LinkInfo | undefined;
  let consumer: Consumer | undefined;
  const save = (info: LinkInfo) => {
    pending = info;
  };

  return {
    getLinkInfo: () => pending,
    clearLinkInfo() {
      pending = undefined;
    },
    saveRegularLoginInfo: () => save({ type: LinkType.REG_LOGIN_NO_INVITE_LINK }),
    saveInviteLinkInfo: ({ link, inviteId, businessId }: InviteLink) =>
      save({ type: LinkType.INVITE, link, inviteId, businessId }),
    saveInviteMagicLinkInfo: ({ link }: { link?: string }) => save({ type: LinkType.INVITE_MAGIC_LINK, link }),
    saveLoginMagicLinkInfo: ({ link, passportId, encryptedToken }: LoginMagicLink) =>
      save({ type: LinkType.LOGIN_MAGIC_LINK, link, passportId, encryptedToken }),
    saveSegmentedCreationInfo: (segment: string) => save({ type: LinkType.SEGMENTED_CREATION_LINK, segment }),

    /** Sets the function that handles links. Returns a function that removes it. */
    setConsumeLinkCallback(callback?: Consumer) {
      consumer = callback;
      return () => {
        // Removes the callback only if it is still the current one. If screen A registers, then
        // screen B, and A closes last, the current callback is B's and stays. Without the
        // comparison, A would cut B off from new links.
        if (consumer === callback) consumer = undefined;
      };
    },
    /** Doesn't wait for the callback to finish. */
    callConsumeLinkCallback() {
      // `Promise.resolve` accepts plain results as well as promises, so a rejected promise ends up
      // in the log. Without a callback, nothing happens.
      Promise.resolve(consumer?.()).catch((error) => console.error('Failed to handle a pending link:', error));
    },
  };
}

/** Stores links that the invites module broadcasts. */
export const linkListeners = (links: ReturnType<typeof createPendingLinks>): ListenerDescriptor[] => [
  {
    id: 'invites.inviteArrived',
    callback(invite: Partial<InviteLink>) {
      const { link } = invite;
      // An invite without a link is stored as a regular login, which also replaces a link saved
      // earlier. Repeating `link` after the spread gives it the checked type, as it is optional in
      // `invite`.
      if (link) links.saveInviteLinkInfo({ ...invite, link });
      else links.saveRegularLoginInfo();
      // Has to come after saving, because the callback would otherwise find the previous link or
      // none.
      links.callConsumeLinkCallback();
    },
  },
  {
    id: 'invites.magicLinkInviteArrived',
    callback(invite: { link?: string }) {
      links.saveInviteMagicLinkInfo(invite);
      links.callConsumeLinkCallback();
    },
  },
  {
    id: 'invites.magicLinkArrived',
    callback(link: LoginMagicLink) {
      links.saveLoginMagicLinkInfo(link);
      links.callConsumeLinkCallback();
    },
  },
];
