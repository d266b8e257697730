import { delay } from 'es-toolkit';
import type { AppKind } from '../../base/appKind.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { Sessions } from './Sessions.ts';

/** How long signing out waits for the server, in milliseconds. */
const SIGN_OUT_TIMEOUT = 2000;

interface Services {
  sessions: Pick<Sessions, 'current' | 'isSignOutPending' | 'confirmSignOut'>;
  moduleRegistry: Pick<ModuleRegistry, 'invoke'>;
  app: AppKind;
}

/** Signs out on the server as well. If that fails, the next call tries again, unless a user has signed in since. */
export function createServerSignOut({ sessions, moduleRegistry, app }: Services): () => Promise<void> {
  const signOut = async () => {
    const session = sessions.current;
    const outcome = await moduleRegistry.invoke(app === 'commons' ? 'login.logout' : 'vop.auth.logout');
    // Only our own sign-in modules return false on failure. Ignores a late response if there is a newer session.
    if (outcome !== false && sessions.current === session) sessions.confirmSignOut();
  };
  return async () => {
    if (sessions.isSignOutPending) await Promise.race([signOut(), delay(SIGN_OUT_TIMEOUT)]);
  };
}
