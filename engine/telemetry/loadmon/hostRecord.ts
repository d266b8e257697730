import { type HostScope, hostScope, randomId } from '@vop/platform';

interface AppEntry {
  startLoadTime?: number;
  /** Interactions that began before the app's logger was there. */
  interactions?: Record<string, { timestamp: number }>;
}

/** What the loggers of a process share with each other, and with the page that loaded the app. */
interface LoadmonRecord {
  apps: Record<string, AppEntry>;
  sessionId?: string;
  clearLoadTimeout?(): void;
}

const SESSION_ID_STORAGE_KEY = 'loadmon.logger.sessionId';

export const env = hostScope as () => Omit<HostScope, 'loadmon'> & { loadmon?: LoadmonRecord };

export function initializeGlobal(appName: string): void {
  const scope = env();
  scope.loadmon ??= { apps: {} };
  scope.loadmon.apps ??= {};
  scope.loadmon.apps[appName] ??= {};
}

export const getLoadStartTime = (appName: string): number => env().loadmon?.apps[appName]?.startLoadTime ?? 0;

export function setLoadStartTime(appName: string, time: number): void {
  const app = env().loadmon?.apps[appName];
  if (app) app.startLoadTime = time;
}

/** One id for all loggers; where the host keeps a local storage, it outlives the process. */
export function getSessionId(): string {
  const { loadmon } = env();
  const id = loadmon?.sessionId || readStoredId() || randomId();
  if (loadmon) loadmon.sessionId = id;
  storeId(id);
  return id;
}

function readStoredId() {
  try {
    return env().localStorage?.getItem(SESSION_ID_STORAGE_KEY);
  } catch {
    return undefined;
  }
}

function storeId(id: string) {
  try {
    env().localStorage?.setItem(SESSION_ID_STORAGE_KEY, id);
  } catch {
    // A host that stores nothing starts each process with a new id.
  }
}
