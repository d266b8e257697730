import { type HostScope, hostScope, randomId } from '@vop/platform';

interface AppEntry {
  startLoadTime?: number;
  /** Interactions that started before the app's logger existed. */
  interactions?: Record<string, { timestamp: number }>;
}

/** Data that all loggers share with each other and with the page that loads the app. */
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

/** An id for all loggers. Persists if the host has local storage. */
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
    // Without local storage, every process has a new id.
  }
}
