import { moduleBridge } from '@vop/sign-in-kit';
import { isLogBranchRegistrationDelayedEnabled } from '../../experiments.ts';
import { storage } from '../storage.ts';

const PENDING_KEY = 'log_branch_delayed';

const send = (accountId?: string) =>
  moduleBridge.logBranchEvent('COMPLETE_REGISTRATION', { overrideIdentity: accountId });

/** Reports a new account for marketing attribution. If reports are delayed, only stores that one is pending. */
export async function attributeRegistration(accountId?: string): Promise<void> {
  if (isLogBranchRegistrationDelayedEnabled()) await storage.saveGlobal(PENDING_KEY, true);
  else await send(accountId);
}

/** Sends the pending report, if there is one. */
export async function reportRegistrationEventDelayed(userId: string): Promise<void> {
  if (!isLogBranchRegistrationDelayedEnabled() || !(await storage.loadGlobal<boolean>(PENDING_KEY))?.value) return;
  storage
    .saveGlobal(PENDING_KEY, false)
    .catch((error) => console.warn('The registration may be reported twice:', error));
  await send(userId);
}
