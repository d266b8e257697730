import { type AppWindows, createListeners, createRerun } from '@vop/platform';
import { omit } from 'es-toolkit';
import { onTearDown } from '../../base/tearDown.ts';
import { getUserId } from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import { readDocument } from '../document/readDocument.ts';
import type { JsonStore } from '../storage/JsonKeyValueStore.ts';
import { formatMark, getSignedInUser, type Mark, readMark, SIGN_OUT_PENDING, SIGNED_OUT } from './mark.ts';
import { Session } from './Session.ts';
import type { SessionEvent } from './sessionData.ts';

const CURRENT_STATE = 'CURRENT_HUB_KIT_STATE';

interface Services {
  /** Must be encrypted, because the document contains the user's name, email address and businesses. */
  storage: Pick<JsonStore, 'get' | 'save'>;
  appWindows: Pick<AppWindows, 'mark' | 'isSignedOutOfServer' | 'broadcast' | 'onMessage' | 'inTurn'>;
}

/** The document together with its session's mark. */
interface StoredState extends HubKitState {
  mark?: string;
}

/** A message to the other windows: an event, with the number of its session. */
interface Message {
  number: number;
  event: SessionEvent;
}

const withoutUser = (document: HubKitState): HubKitState =>
  omit(document, ['userInfo', 'businesses', 'hasHiddenBusinesses']);

/**
 * The session to continue after a start. Either mark may be outdated, because a killed browser may have saved only one.
 */
function newestMark({ mark, isSignedOutOfServer }: Services['appWindows'], stored: Mark): Mark {
  const shared = readMark(mark);
  const newest = shared.holder && shared.number >= stored.number ? shared : stored;
  return isSignedOutOfServer && getSignedInUser(newest) ? { number: newest.number + 1, holder: SIGNED_OUT } : newest;
}

/** The part of the stored document that this session may use. The document may belong to an earlier session. */
function documentOfMark(mark: Mark, stored: HubKitState): HubKitState {
  const userId = getSignedInUser(mark);
  if (userId === getUserId(stored)) return stored;
  return userId ? { userInfo: { userId } } : withoutUser(stored);
}

/** Starts and ends sessions in all windows. */
export class Sessions {
  current: Session;
  private readonly changeListeners = createListeners<[document: HubKitState, before: HubKitState]>();
  private readonly endListeners = createListeners();
  private readonly takeoverListeners = createListeners();

  constructor(
    private readonly services: Services,
    number: number,
    document: HubKitState,
    /** Whether the last run may have ended before all data of a signed-out user was erased. */
    readonly hasLeftovers: boolean,
  ) {
    this.current = this.open(number, { ...document, appForegroundState: APP_FOREGROUND_STATE.ACTIVE });
  }

  /** Continues the last run's session. */
  static async restore(services: Services): Promise<Sessions> {
    const { appWindows, storage } = services;
    const { mark: storedMark, ...stored }: StoredState = readDocument(await storage.get(CURRENT_STATE)) ?? {};
    const mark = newestMark(appWindows, readMark(storedMark ?? getUserId(stored) ?? ''));
    const document = documentOfMark(mark, stored);
    const isOutdated = document !== stored;
    const hasLeftovers = !getUserId(document) && (isOutdated || mark.holder === SIGN_OUT_PENDING);
    const sessions = new Sessions(services, mark.number, document, hasLeftovers);
    // Write it again at every start, because cookies expire.
    if (mark.holder) appWindows.mark = formatMark(mark);
    if (isOutdated) sessions.save().catch(console.error);
    // Immediately, because other windows may send messages during the rest of the start.
    sessions.register();
    return sessions;
  }

  /** Calls the listener with each new document and the previous one. */
  onChange = this.changeListeners.add;
  /** For services that store data of the user: they must erase it. */
  onEnd = this.endListeners.add;
  /** The user has signed in or out in another window. */
  onTakeover = this.takeoverListeners.add;

  /** Applies a document from the server. If it belongs to another user, that user has signed in since. */
  applyServerDocument(document: HubKitState): void {
    if (getUserId(document) === this.current.userId) this.current.apply({ type: 'documentReceived', document });
    else this.begin(document, getUserId(document) ?? SIGNED_OUT);
  }

  /**
   * Signs the user out immediately in all windows, without waiting for the server. Once it resolves, the user stays
   * signed out even if the browser is killed.
   */
  end(): Promise<void> {
    this.begin(withoutUser(this.current.document), SIGN_OUT_PENDING);
    return this.save();
  }

  /** Makes all services erase the data of the signed-out user. */
  eraseUserData = this.endListeners.emit;

  /** Whether the server hasn't confirmed the last sign-out yet. */
  get isSignOutPending(): boolean {
    return readMark(this.services.appWindows.mark).holder === SIGN_OUT_PENDING;
  }

  /** Call this when the server has confirmed the sign-out, or when a user has signed in since. */
  confirmSignOut(): void {
    const { appWindows } = this.services;
    if (this.isSignOutPending) appWindows.mark = formatMark({ ...readMark(appWindows.mark), holder: SIGNED_OUT });
  }

  private register() {
    const messages = this.services.appWindows.onMessage((message) => this.receive(message as Message));
    onTearDown(() => {
      messages.remove();
      this.current.end();
    });
  }

  private begin(document: HubKitState, holder: string) {
    const { appWindows } = this.services;
    const number = Math.max(this.current.number, readMark(appWindows.mark).number) + 1;
    appWindows.mark = formatMark({ number, holder });
    this.replace(number, document);
    this.publish({ type: 'documentReceived', document });
  }

  private replace(number: number, document: HubKitState) {
    const former = this.current;
    former.end();
    const { appForegroundState } = former.document;
    this.current = this.open(number, { ...document, appForegroundState });
    if (former.userId) this.endListeners.emit();
    this.changeListeners.emit(this.current.document, former.document);
  }

  private open(number: number, document: HubKitState): Session {
    return new Session(number, document, { onChange: this.changeListeners.emit, publish: this.publish });
  }

  private publish = (event: SessionEvent) => {
    // Each window has its own app state: foreground or background.
    if (event.type === 'appStateChanged') return;
    if (event.type !== 'refreshStarted')
      this.save().catch((error) => console.error('The state is not on the device:', error));
    this.services.appWindows.broadcast({ number: this.current.number, event } satisfies Message);
  };

  /** Ignores messages from older sessions. */
  private receive = ({ number, event }: Message) => {
    const { userId } = this.current;
    // If two users sign in at the same time in different windows, both sessions can get the same number.
    const isOtherUser = event.type === 'documentReceived' && getUserId(event.document) !== userId;
    if (number === this.current.number && !isOtherUser) {
      this.current.receive(event);
    } else if (number >= this.current.number && event.type === 'documentReceived') {
      this.replace(number, event.document);
      if (this.current.userId !== userId) this.takeoverListeners.emit();
    }
  };

  /** Saves the latest document, unless another window has started a newer session. */
  private save = createRerun(() =>
    this.services.appWindows.inTurn('document', async () => {
      const { document, number, userId } = this.current;
      if (number < readMark(this.services.appWindows.mark).number) return;
      const holder = userId ?? (this.isSignOutPending ? SIGN_OUT_PENDING : SIGNED_OUT);
      const mark = formatMark({ number, holder });
      await this.services.storage.save(CURRENT_STATE, { ...document, mark } satisfies StoredState);
    }),
  );
}
