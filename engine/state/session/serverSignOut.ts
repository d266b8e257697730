import { delay } from 'es-toolkit';
import type { AppKind } from '../../base/appKind.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { Sessions } from './Sessions.ts';

/** Milliseconds that a user who signs out waits for the server. */
const SIGN_OUT_TIMEOUT = 2000;

interface Services {
  sessions: Pick<Sessions, 'current' | 'isSignOutUnheard' | 'noteSignOutHeard'>;
  moduleRegistry: Pick<ModuleRegistry, 'invoke'>;
  app: AppKind;
}

/**
 * Ends on the server the session that has ended here. If the server cannot be reached, the next call tries again, unless
 * somebody has signed in since.
 */
export function createServerSignOut({ sessions, moduleRegistry, app }: Services): () => Promise<void> {
  const signOut = async () => {
    const session = sessions.current;
    const outcome = await moduleRegistry.invoke(app === 'commons' ? 'login.logout' : 'vop.auth.logout');
    // Only our own sign-ins say more than that they are done. A late answer does not tell of a newer session.
    if (outcome !== false && sessions.current === session) sessions.noteSignOutHeard();
  };
  return async () => {
    if (sessions.isSignOutUnheard) await Promise.race([signOut(), delay(SIGN_OUT_TIMEOUT)]);
  };
}
