import { EmailStatus } from '../constants.ts';
import { facebookService, googleService } from '../socialProviders/index.ts';
import type { UsersServerApi } from '../usersServer/api.ts';

/** Signs out of our services and the social networks. Resolves with whether our server has confirmed it. */
export async function signOut(api: Pick<UsersServerApi, 'logout'>): Promise<boolean> {
  const reply = await api.logout();
  for (const { logout } of [googleService, facebookService]) {
    try {
      await logout();
    } catch (error) {
      console.warn('Signing out of a social network failed:', error);
    }
  }
  return 'success' in reply && reply.success === true;
}

export interface SiteMember {
  businessId: string;
  businessTitle?: string;
  email: string;
  siteMemberInstanceId?: string;
  onDone?(): void;
}

export interface SiteMemberCheck extends SiteMember {
  /** If undefined, fetched from the users server. */
  emailStatus?: EmailStatus;
}

const MEMBER_STATUSES: readonly (EmailStatus | undefined)[] = [
  EmailStatus.ONLY_SITE_MEMBER,
  EmailStatus.VOP_AND_SITE_MEMBER,
];

/** Shows a warning if the address already belongs to a member of the business's site. Otherwise calls `onDone`. */
export async function warnSiteMember(
  api: Pick<UsersServerApi, 'getEmailStatus'>,
  { emailStatus, ...member }: SiteMemberCheck,
  showWarning: (member: SiteMember) => Promise<void>,
): Promise<void> {
  const status = emailStatus ?? (await api.getEmailStatus(member.email, member.businessId)).status;
  if (MEMBER_STATUSES.includes(status)) await showWarning(member);
  else member.onDone?.();
}
