import { randomId } from '@vop/platform';
import { parseJson } from './JsonKeyValueStore.ts';
import type { PersistenceService } from './PersistenceService.ts';

const STORAGE_KEY = 'SESSION_ID_SERVICE_PERSISTENT_SESSION_KEY';
const MINUTE = 60_000;
const SESSION_MINUTES = 30;

interface SessionInfo {
  sessionID: string;
  /** When the session started. */
  timestamp: number;
}

/** Rounds to whole minutes, so sessions end half a minute early. Sessions also end at midnight. */
const isValid = ({ timestamp }: SessionInfo, now: number) =>
  Math.round((now - timestamp) / MINUTE) < SESSION_MINUTES &&
  new Date(now).toDateString() === new Date(timestamp).toDateString();

/** Provides the id of the analytics session. */
export class SessionIDService {
  private session?: SessionInfo;

  constructor(private readonly persistenceService: PersistenceService) {}

  static async newSessionIDService({ persistenceService }: { persistenceService: PersistenceService }) {
    const service = new SessionIDService(persistenceService);
    await service.restore();
    return service;
  }

  sessionInfo = (): SessionInfo => {
    const now = Date.now();
    return this.session && isValid(this.session, now) ? this.session : this.startSession(now);
  };

  sessionID = (): string => this.sessionInfo().sessionID;

  private async restore() {
    // The value is a JSON string within JSON.
    const stored = await this.persistenceService.getItem<unknown>(STORAGE_KEY);
    if (typeof stored === 'string') this.session = (parseJson(stored) as SessionInfo | null) ?? undefined;
    this.sessionInfo();
  }

  private startSession(now: number): SessionInfo {
    this.session = { sessionID: randomId(), timestamp: now };
    // If storing fails, the session simply ends with the process.
    this.persistenceService.asyncWrite(STORAGE_KEY, JSON.stringify(this.session)).catch(() => {});
    return this.session;
  }
}
