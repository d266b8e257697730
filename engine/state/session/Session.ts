import { getUserId } from '../document/documentReaders.ts';
import type { HubKitState } from '../document/HubKitState.ts';
import { type Knowledge, learn, type SessionEvent } from './knowledge.ts';

/** What was asked for in a session has come after its end, and concerns nobody any more. */
export class SessionOverError extends Error {
  override readonly name = 'SessionOverError';

  constructor() {
    super('The user has signed out');
  }
}

/** The time of one user in the app, or of nobody between two of them. */
export class Session {
  private known: Knowledge;
  private hasEnded = false;
  private refreshing?: Promise<void>;

  constructor(
    /** Sessions are numbered: a newer one has a higher number, in whatever window it began. */
    readonly number: number,
    document: HubKitState,
    private readonly services: {
      onChange(document: HubKitState, before: HubKitState): void;
      /** Hears of what the other windows have to know, unless it came from there. */
      publish(event: SessionEvent): void;
    },
  ) {
    this.known = { document, recentChanges: [] };
  }

  /** Not to be changed by anybody: `take` makes another one. */
  get document(): HubKitState {
    return this.known.document;
  }

  /** Nothing in the session of nobody. */
  get userId(): string | undefined {
    return getUserId(this.document);
  }

  get isOver(): boolean {
    return this.hasEnded;
  }

  end(): void {
    this.hasEnded = true;
  }

  take(event: SessionEvent): void {
    this.checkOpen();
    if (this.learn(event) || event.type === 'asked') this.services.publish(event);
  }

  /** Takes an event that another window has published. */
  hear(event: SessionEvent): void {
    // What this window has asked for itself may be older than the other's answer, and lack changes that it knows.
    if (event.type !== 'asked' || !this.refreshing) this.learn(event);
  }

  /** The outcome of a request. It fails if the session has ended in the meantime. */
  async during<T>(request: Promise<T>): Promise<T> {
    const [outcome] = await Promise.allSettled([request]);
    this.checkOpen();
    if (outcome.status === 'rejected') throw outcome.reason;
    return outcome.value;
  }

  /** Joins the refresh under way, if there is one. */
  refresh(refresh: () => Promise<void>): Promise<void> {
    this.refreshing ??= refresh().finally(() => {
      this.refreshing = undefined;
    });
    return this.refreshing;
  }

  /** Completes when no refresh is under way. The next one then knows of everything that the server has heard. */
  async settled(): Promise<void> {
    await this.refreshing?.catch(() => {});
  }

  /** Throws when the session is over. */
  checkOpen(): void {
    if (this.hasEnded) throw new SessionOverError();
  }

  /** Tells whether the event has changed the document. */
  private learn(event: SessionEvent): boolean {
    const before = this.document;
    this.known = learn(this.known, event);
    if (this.document === before) return false;
    this.services.onChange(this.document, before);
    return true;
  }
}
