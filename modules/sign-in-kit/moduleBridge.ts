/*
 * Turns the sign-in's requests to other modules into engine calls that are addressed by string
 * ids. The declarations merge the argument and result types of those ids into the engine's
 * interfaces, so the calls are type-checked without importing the modules behind them. Some calls
 * go straight to `engine.invoke`; others first ask whether the method is registered and resolve
 * with undefined if it isn't. Calls whose result the sign-in doesn't need are mostly started
 * through `inBackground`.
 */
import type { DeepLinkRequest, EngineMethods } from '@vop/engine';
import { LoginType } from './constants.ts';
import { inBackground } from './inBackground.ts';
import type { MailRequestResult } from './usersServer/types.ts';

/** An invite from the invites module. The sign-in only reads these fields, but passes the whole record on. */
export interface InviteObject {
  businessId?: string;
  profilePrivacyStatus?: string;
  /**
   * Keeps fields that the sign-in doesn't know. They are typed as unknown, so they have to be
   * checked before use.
   */
  [field: string]: unknown;
}

/**
 * Login types that count as 'social' when an invite link is reported. A type outside this list is
 * reported as 'email'.
 */
const SOCIAL_ORIGINS: readonly LoginType[] = [LoginType.FACEBOOK, LoginType.GOOGLE];

/**
 * Merges with the interfaces of the engine package and exists for the type checker only. Declaring
 * a method here doesn't register it at runtime.
 */
declare module '@vop/engine' {
  interface EngineMethods {
    'login.sendEmailConfirmation'(account: { email: string }): Promise<MailRequestResult>;
    'vop.auth.requestIDFA'(): void;
  }
  interface MethodsOfOtherApps {
    'contacts.updateMemberPrivacySetting'(member: {
      businessId: string;
      memberId?: string;
      profilePrivacyStatus: string;
    }): unknown;
    'invites.consumeInviteLink'(link?: string): unknown;
    'invites.fetchInviteInfo'(invite: { inviteId?: string; businessId?: string }): Promise<object>;
    'invites.getInviteInfoForInviteId'(inviteId?: string): Promise<object>;
    'invites.handleInviteLinkArrived'(invite: {
      link?: string;
      origin?: string;
      magicLinkPlaceToOpen?: string;
      profilePrivacyStatus?: string;
    }): unknown;
    'invites.logBranchEvent'(name: string, params: object): unknown;
    'invites.onJoinPressed'(invite: InviteObject): unknown;
    'vop.creation.startCreationFlow'(): unknown;
    'vop.platform.home.openPlace'(unused: undefined, place: { businessId: string }): unknown;
  }
}

/**
 * `Id` ties the arguments to the chosen method, so a wrong argument list fails to compile. A
 * result of undefined can mean either that the method isn't registered or that it returned
 * nothing.
 */
const invokeIfAvailable = async <Id extends keyof EngineMethods>(id: Id, ...args: Parameters<EngineMethods[Id]>) =>
  engine.hasMethod(id) ? engine.invoke(id, ...args) : undefined;

/** Calls to other modules. They do nothing if the app doesn't have the module. */
export const moduleBridge = {
  handleDeepLink: async (link: DeepLinkRequest['link']) => engine.invoke('core.handleDeepLink', { link }),

  handleInviteLinkArrived: (loginType: LoginType, link: string, profilePrivacyStatus?: string) =>
    inBackground(() => {
      // For example, `LoginType.GOOGLE` is in the list and gives 'social', while a login type that
      // isn't listed gives 'email'.
      const origin = SOCIAL_ORIGINS.includes(loginType) ? 'social' : 'email';
      return engine.invoke('invites.handleInviteLinkArrived', { link, origin, profilePrivacyStatus });
    }),

  /** Opens the business that the user has joined through an emailed link. */
  openMagicLinkPlace: async (businessId: string, profilePrivacyStatus?: string) =>
    engine.invoke('invites.handleInviteLinkArrived', { magicLinkPlaceToOpen: businessId, profilePrivacyStatus }),

  joinPlace: async (invite: InviteObject) => engine.invoke('invites.onJoinPressed', invite),

  consumeInviteLink: (link?: string) => inBackground(() => invokeIfAvailable('invites.consumeInviteLink', link)),

  /** Runs in the next task, so that the current screen can finish first. */
  openPlaceOnHomePage: (businessId: string) =>
    void setTimeout(() => inBackground(() => engine.invoke('vop.platform.home.openPlace', undefined, { businessId }))),

  // Returns the promise itself instead of using `inBackground`, so a caller can wait for it and
  // sees its failure.
  logBranchEvent: (name: string, params: object) => invokeIfAvailable('invites.logBranchEvent', name, params),

  // Prefers the method that accepts both ids. The fallback looks the invite up by its own id
  // alone, so `businessId` has no effect there.
  fetchInviteInfo: async (inviteId?: string, businessId?: string) =>
    engine.hasMethod('invites.fetchInviteInfo')
      ? engine.invoke('invites.fetchInviteInfo', { inviteId, businessId })
      : engine.invoke('invites.getInviteInfoForInviteId', inviteId),

  oldLoginSendConfirmationEmail: (email: string) => invokeIfAvailable('login.sendEmailConfirmation', { email }),

  requestIDFA: () => inBackground(() => invokeIfAvailable('vop.auth.requestIDFA')),

  startCreationFlow: () => inBackground(() => invokeIfAvailable('vop.creation.startCreationFlow')),

  async updateMemberPrivacySettings(businessId: string, profilePrivacyStatus: string) {
    const { businesses } = engine.state;
    // The member id is only known for the user's businesses.
    if (!businesses.hasBusiness(businessId)) return;
    // May still be undefined for a known business. The privacy setting is then sent without a
    // member id, which the method's type allows.
    const memberId = businesses.map[businessId]?.siteMemberId;
    await invokeIfAvailable('contacts.updateMemberPrivacySetting', { businessId, memberId, profilePrivacyStatus });
  },
};
