import { type AppWindows, createListeners, createRerun } from '@vop/platform';
import { omit } from 'es-toolkit';
import { onTearDown } from '../../base/tearDown.ts';
import { getUserId } from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import { readDocument } from '../document/readDocument.ts';
import type { JsonStore } from '../storage/JsonKeyValueStore.ts';
import type { SessionEvent } from './knowledge.ts';
import { Session } from './Session.ts';
import { getSignedInUser, NOBODY, SIGN_OUT_UNHEARD } from './signedInUser.ts';

const CURRENT_STATE = 'CURRENT_HUB_KIT_STATE';

interface Services {
  /** An encrypted area, since the document tells the user's name, address and businesses. */
  storage: Pick<JsonStore, 'get' | 'save'>;
  appWindows: Pick<AppWindows, 'mark' | 'tell' | 'onNews' | 'inTurn'>;
}

/** What a window tells the others: whose session it is, and what has happened in it. */
interface News {
  userId?: string;
  event: SessionEvent;
}

/** What stays when the user goes: facts of the device, and the switches that the server has set. */
const withoutUser = (document: HubKitState): HubKitState =>
  omit(document, ['userInfo', 'businesses', 'hasHiddenBusinesses']);

/** What a start may use of the stored document, which may be left from a session that has ended. */
function documentOfMark(mark: string, stored: HubKitState): HubKitState {
  const userId = getSignedInUser(mark);
  if (!mark || userId === getUserId(stored)) return stored;
  return userId ? { userInfo: { userId } } : withoutUser(stored);
}

/**
 * Begins and ends sessions, for all windows at once: the mark that they share says whose session it is, and counts
 * before everything stored.
 */
export class Sessions {
  current: Session;
  /** Whether the last run has left a user whose session has ended since. */
  readonly hasLostUser: boolean;
  private readonly changeListeners = createListeners<[document: HubKitState, before: HubKitState]>();
  private readonly endListeners = createListeners();
  private readonly takeoverListeners = createListeners();

  constructor(
    private readonly services: Services,
    stored: HubKitState = {},
  ) {
    const { appWindows } = services;
    const document = documentOfMark(appWindows.mark, stored);
    this.current = this.open({ ...document, appForegroundState: APP_FOREGROUND_STATE.ACTIVE });
    this.hasLostUser = getUserId(stored) !== undefined && this.current.userId === undefined;
    // Anew at each start, since browsers forget it after a while.
    if (this.current.userId) appWindows.mark = this.current.userId;
    if (document !== stored) this.save().catch(console.error);
    const news = appWindows.onNews((told) => this.hear(told as News));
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

  /** Signs the user out at once, in every window and for every later start, whatever becomes of the server. */
  end(): void {
    this.begin(withoutUser(this.current.document), SIGN_OUT_UNHEARD);
  }

  /** Has everything erased that others keep of the user who has gone. */
  dropKept = this.endListeners.emit;

  /** The server may still take the last session for open: it has not confirmed the sign-out. */
  get isSignOutUnheard(): boolean {
    return this.services.appWindows.mark === SIGN_OUT_UNHEARD;
  }

  /** Nothing is left to end on the server: it has heard of the sign-out, or somebody has signed in since. */
  noteSignOutHeard(): void {
    if (this.isSignOutUnheard) this.services.appWindows.mark = NOBODY;
  }

  private begin(document: HubKitState, mark: string) {
    this.services.appWindows.mark = mark;
    this.replace(document);
    this.publish({ type: 'answered', document });
  }

  private replace(document: HubKitState) {
    const former = this.current;
    former.end();
    const { appForegroundState } = former.document;
    this.current = this.open({ ...document, appForegroundState });
    if (former.userId) this.endListeners.emit();
    this.changeListeners.emit(this.current.document, former.document);
  }

  private open(document: HubKitState): Session {
    return new Session(document, { onChange: this.changeListeners.emit, publish: this.publish });
  }

  private publish = (event: SessionEvent) => {
    // Each window comes and goes by itself.
    if (event.type === 'moved') return;
    if (event.type !== 'asked') this.save().catch((error) => console.error('The state is not on the device:', error));
    this.services.appWindows.tell({ userId: this.current.userId, event } satisfies News);
  };

  private hear = ({ userId, event }: News) => {
    if (userId === this.current.userId) {
      this.current.hear(event);
      // Otherwise the news is older than the session that another window has begun since.
    } else if (event.type === 'answered' && userId === getSignedInUser(this.services.appWindows.mark)) {
      this.replace(event.document);
      this.takeoverListeners.emit();
    }
  };

  /** Always writes the newest document, and nothing of a user who has signed out in another window. */
  private save = createRerun(() =>
    this.services.appWindows.inTurn('document', async () => {
      const { document, userId } = this.current;
      if (userId !== getSignedInUser(this.services.appWindows.mark)) return;
      await this.services.storage.save(CURRENT_STATE, document);
    }),
  );
}
