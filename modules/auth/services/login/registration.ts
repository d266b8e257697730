import { moduleBridge } from '@vop/sign-in-kit';
import { isLogBranchRegistrationDelayedEnabled } from '../../experiments.ts';
import { storage } from '../storage.ts';

const OWED = 'log_branch_delayed';

const send = (accountId?: string) =>
  moduleBridge.logBranchEvent('COMPLETE_REGISTRATION', { overrideIdentity: accountId });

/** Reports a new account, to learn which link or advertisement led to it; or notes that the report is still owed. */
export async function attributeRegistration(accountId?: string): Promise<void> {
  if (isLogBranchRegistrationDelayedEnabled()) await storage.saveGlobal(OWED, true);
  else await send(accountId);
}

/** Sends the report that is still owed, once. */
export async function reportRegistrationEventDelayed(userId: string): Promise<void> {
  if (!isLogBranchRegistrationDelayedEnabled() || !(await storage.loadGlobal<boolean>(OWED))?.value) return;
  storage.saveGlobal(OWED, false).catch((error) => console.warn('The registration may be reported twice:', error));
  await send(userId);
}
