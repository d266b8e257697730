/*
 * Clears a user's traces when a session ends. The handler closes the sheet and footer, resets the
 * signed instances, removes drafts and window entries, then starts two storage deletions that
 * nobody waits for; their errors only reach the console.
 */
import { windowStorage } from '@vop/platform';
import { dismissActionSheet, dismissFooter, removeFormDrafts } from '@vop/ui-lib';
import type { SignedInstanceResolver } from '../signedInstances/SignedInstanceResolver.ts';
import { resetHubKitStorage } from '../storage/moduleStorage.ts';
import type { PersistentDbStorage } from '../storage/PersistentDbStorage.ts';
import type { Sessions } from './Sessions.ts';

interface Services {
  persistentDbStorage: Pick<PersistentDbStorage, 'clearDbTables'>;
  sessions: Pick<Sessions, 'eraseUserData' | 'hasLeftovers' | 'onEnd'>;
  signedInstanceResolver: Pick<SignedInstanceResolver, 'resetResolver'>;
}

/** Deletes everything that belongs to the user whenever a session ends. */
export function eraseUserDataAtEnd({ persistentDbStorage, sessions, signedInstanceResolver }: Services): void {
  sessions.onEnd(() => {
    // All screens render these, including the login root.
    dismissActionSheet();
    dismissFooter();
    signedInstanceResolver.resetResolver();
    removeFormDrafts();
    windowStorage.removeAll('user.');
    Promise.all([resetHubKitStorage(), persistentDbStorage.clearDbTables()]).catch(console.error);
  });
  // Data may be left over from a session that ended earlier. The handler above is registered
  // before this check runs.
  if (sessions.hasLeftovers) sessions.eraseUserData();
}
