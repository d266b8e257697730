import { getUserId } from '../document/documentReaders.ts';
import type { HubKitState } from '../document/HubKitState.ts';
import { applyEvent, type SessionData, type SessionEvent } from './sessionData.ts';

/** Thrown if the user has signed out before a request of their session has finished. */
export class SessionOverError extends Error {
  override readonly name = 'SessionOverError';

  constructor() {
    super('The user has signed out');
  }
}

/** A user's session, or the time between two users. Discards whatever arrives after its end. */
export class Session {
  private data: SessionData;
  private readonly ending = new AbortController();
  private refreshing?: Promise<void>;

  constructor(
    /** Increases with every session, across all windows. */
    readonly number: number,
    document: HubKitState,
    private readonly services: {
      onChange(document: HubKitState, before: HubKitState): void;
      /** Gets events that must be sent to the other windows. */
      publish(event: SessionEvent): void;
    },
  ) {
    this.data = { document, recentChanges: [] };
  }

  /** Don't modify it. `apply` creates a new one. */
  get document(): HubKitState {
    return this.data.document;
  }

  /** Undefined if the user is signed out. */
  get userId(): string | undefined {
    return getUserId(this.document);
  }

  get isOver(): boolean {
    return this.signal.aborted;
  }

  /** Aborts the session's requests at its end. Otherwise a retry would be sent with the next user's cookie. */
  get signal(): AbortSignal {
    return this.ending.signal;
  }

  end(): void {
    this.ending.abort();
  }

  /** Applies an event from this window, and publishes it if it changes anything. */
  apply(event: SessionEvent): void {
    this.checkOpen();
    if (this.update(event) || event.type === 'refreshStarted') this.services.publish(event);
  }

  /** Applies an event from another window. */
  receive(event: SessionEvent): void {
    // `refreshStarted` discards the recent changes, but the response to this window's own refresh may lack them.
    if (event.type !== 'refreshStarted' || !this.refreshing) this.update(event);
  }

  /** Resolves with the request's result, or rejects if the session has ended by then. */
  async during<T>(request: Promise<T>): Promise<T> {
    const [outcome] = await Promise.allSettled([request]);
    this.checkOpen();
    if (outcome.status === 'rejected') throw outcome.reason;
    return outcome.value;
  }

  /** Joins a running refresh if there is one. */
  refresh(refresh: () => Promise<void>): Promise<void> {
    this.refreshing ??= refresh().finally(() => {
      this.refreshing = undefined;
    });
    return this.refreshing;
  }

  /** Waits for a running refresh. The next one will include everything that the server knows by now. */
  async settled(): Promise<void> {
    await this.refreshing?.catch(() => {});
  }

  /** Throws if the session has ended. */
  checkOpen(): void {
    if (this.isOver) throw new SessionOverError();
  }

  /** Returns whether the event has changed the document. */
  private update(event: SessionEvent): boolean {
    const before = this.document;
    this.data = applyEvent(this.data, event);
    if (this.document === before) return false;
    this.services.onChange(this.document, before);
    return true;
  }
}
