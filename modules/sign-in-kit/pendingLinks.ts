import type { ListenerDescriptor } from '@vop/engine';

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
  /** The id that signs the user in, once. */
  passportId?: string;
  /** The token that a request for a new link needs. */
  encryptedToken?: string;
}

/** The link with which a signed-out person came. */
export type LinkInfo =
  | ({ type: typeof LinkType.INVITE } & InviteLink)
  | { type: typeof LinkType.INVITE_MAGIC_LINK; link?: string }
  | ({ type: typeof LinkType.LOGIN_MAGIC_LINK } & LoginMagicLink)
  | { type: typeof LinkType.REG_LOGIN_NO_INVITE_LINK; link?: undefined }
  | { type: typeof LinkType.SEGMENTED_CREATION_LINK; link?: undefined; segment: string };

type Consumer = () => unknown;

/** Keeps the newest link until a screen takes it up. */
export function createPendingLinks() {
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

    /** Sets what a screen does with links. The screen calls the result when it closes, and gets no more links then. */
    setConsumeLinkCallback(callback?: Consumer) {
      consumer = callback;
      return () => {
        if (consumer === callback) consumer = undefined;
      };
    },
    /** Does not wait for the consumer to finish. */
    callConsumeLinkCallback() {
      Promise.resolve(consumer?.()).catch((error) => console.error('A pending link was not taken up:', error));
    },
  };
}

/** What the invites module announces, kept for the sign-in. */
export const linkListeners = (links: ReturnType<typeof createPendingLinks>): ListenerDescriptor[] => [
  {
    id: 'invites.inviteArrived',
    callback(invite: Partial<InviteLink>) {
      const { link } = invite;
      if (link) links.saveInviteLinkInfo({ ...invite, link });
      else links.saveRegularLoginInfo();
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
