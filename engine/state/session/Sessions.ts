import { type AppWindows, createListeners, createRerun } from '@vop/platform';
import { omit } from 'es-toolkit';
import { onTearDown } from '../../base/tearDown.ts';
import { getUserId } from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import { readDocument } from '../document/readDocument.ts';
import type { JsonStore } from '../storage/JsonKeyValueStore.ts';
import type { SessionEvent } from './knowledge.ts';
import { getSignedInUser, type Mark, NOBODY, readMark, SIGN_OUT_UNHEARD, writeMark } from './mark.ts';
import { Session } from './Session.ts';

const CURRENT_STATE = 'CURRENT_HUB_KIT_STATE';

interface Services {
  /** An encrypted area, since the document tells the user's name, address and businesses. */
  storage: Pick<JsonStore, 'get' | 'save'>;
  appWindows: Pick<AppWindows, 'mark' | 'isSignedOutOfServer' | 'broadcast' | 'onMessage' | 'inTurn'>;
}

/** The document with the mark of its session. */
interface StoredState extends HubKitState {
  mark?: string;
}

/** What a window tells the others: the number of the session, and what has happened in it. */
interface News {
  number: number;
  event: SessionEvent;
}

/** What stays when the user goes: facts of the device, and the switches that the server has set. */
const withoutUser = (document: HubKitState): HubKitState =>
  omit(document, ['userInfo', 'businesses', 'hasHiddenBusinesses']);

/** Whose session a start goes on with. Either mark may be older than the other: a browser that died has kept only one. */
function newestMark({ mark, isSignedOutOfServer }: Services['appWindows'], stored: Mark): Mark {
  const shared = readMark(mark);
  const newest = shared.holder && shared.number >= stored.number ? shared : stored;
  return isSignedOutOfServer && getSignedInUser(newest) ? { number: newest.number + 1, holder: NOBODY } : newest;
}

/** What a session may use of the stored document, which may be left from one that has ended. */
function documentOfMark(mark: Mark, stored: HubKitState): HubKitState {
  const userId = getSignedInUser(mark);
  if (userId === getUserId(stored)) return stored;
  return userId ? { userInfo: { userId } } : withoutUser(stored);
}

/** Begins and ends sessions, for all windows at once. */
export class Sessions {
  current: Session;
  /** Whether the last run may have ended before everything was erased that was kept of a user who has gone. */
  readonly hasLeftovers: boolean;
  private readonly changeListeners = createListeners<[document: HubKitState, before: HubKitState]>();
  private readonly endListeners = createListeners();
  private readonly takeoverListeners = createListeners();

  constructor(
    private readonly services: Services,
    { mark: storedMark, ...stored }: StoredState = {},
  ) {
    const { appWindows } = services;
    const mark = newestMark(appWindows, readMark(storedMark ?? getUserId(stored) ?? ''));
    const document = documentOfMark(mark, stored);
    this.current = this.open(mark.number, { ...document, appForegroundState: APP_FOREGROUND_STATE.ACTIVE });
    this.hasLeftovers = !this.current.userId && (document !== stored || mark.holder === SIGN_OUT_UNHEARD);
    // Anew at each start, since browsers forget it after a while.
    if (mark.holder) appWindows.mark = writeMark(mark);
    if (document !== stored) this.save().catch(console.error);
    const news = appWindows.onMessage((told) => this.hear(told as News));
    onTearDown(() => {
      news.remove();
      this.current.end();
    });
  }

  /** Starts with the session that the last run of the app has left. */
  static async restore(services: Services): Promise<Sessions> {
    return new Sessions(services, readDocument(await services.storage.get(CURRENT_STATE)));
  }

  /** The listener gets each new document, and the one before it. */
  onChange = this.changeListeners.add;
  /** For whoever keeps something of the user: it has to go. */
  onEnd = this.endListeners.add;
  /** The user has signed in or out in another window. */
  onTakeover = this.takeoverListeners.add;

  /** Takes in what the server has said. It may be the document of another user, who has signed in since. */
  answer(document: HubKitState): void {
    if (getUserId(document) === this.current.userId) this.current.take({ type: 'answered', document });
    else this.begin(document, getUserId(document) ?? NOBODY);
  }

  /**
   * Signs the user out at once, in every window, whatever becomes of the server. When it completes, no later start finds the
   * user signed in, even if the browser dies.
   */
  end(): Promise<void> {
    this.begin(withoutUser(this.current.document), SIGN_OUT_UNHEARD);
    return this.save();
  }

  /** Has everything erased that others keep of the user who has gone. */
  dropKept = this.endListeners.emit;

  /** The server may still take the last session for open: it has not confirmed the sign-out. */
  get isSignOutUnheard(): boolean {
    return readMark(this.services.appWindows.mark).holder === SIGN_OUT_UNHEARD;
  }

  /** Nothing is left to end on the server: it has heard of the sign-out, or somebody has signed in since. */
  noteSignOutHeard(): void {
    const { appWindows } = this.services;
    if (this.isSignOutUnheard) appWindows.mark = writeMark({ ...readMark(appWindows.mark), holder: NOBODY });
  }

  private begin(document: HubKitState, holder: string) {
    const { appWindows } = this.services;
    const number = Math.max(this.current.number, readMark(appWindows.mark).number) + 1;
    appWindows.mark = writeMark({ number, holder });
    this.replace(number, document);
    this.publish({ type: 'answered', document });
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
    // Each window comes and goes by itself.
    if (event.type === 'moved') return;
    if (event.type !== 'asked') this.save().catch((error) => console.error('The state is not on the device:', error));
    this.services.appWindows.broadcast({ number: this.current.number, event } satisfies News);
  };

  /** What comes from an older session than this window's is dropped. */
  private hear = ({ number, event }: News) => {
    const { userId } = this.current;
    // When two users sign in at the same moment, in two windows, both sessions can get the same number.
    const isOtherUser = event.type === 'answered' && getUserId(event.document) !== userId;
    if (number === this.current.number && !isOtherUser) {
      this.current.hear(event);
    } else if (number >= this.current.number && event.type === 'answered') {
      this.replace(number, event.document);
      if (this.current.userId !== userId) this.takeoverListeners.emit();
    }
  };

  /** Always writes the newest document, and nothing of a user who has signed out in another window. */
  private save = createRerun(() =>
    this.services.appWindows.inTurn('document', async () => {
      const { document, number, userId } = this.current;
      if (number < readMark(this.services.appWindows.mark).number) return;
      const holder = userId ?? (this.isSignOutUnheard ? SIGN_OUT_UNHEARD : NOBODY);
      const mark = writeMark({ number, holder });
      await this.services.storage.save(CURRENT_STATE, { ...document, mark } satisfies StoredState);
    }),
  );
}
