import { isEqual } from 'es-toolkit';
import type { AppForegroundState, HubKitState } from '../document/HubKitState.ts';
import { changeDocument, type DocumentChange } from './documentChanges.ts';

/** What a session knows of its user. */
export interface Knowledge {
  readonly document: HubKitState;
  /** Made since the server was last asked for the document: its answer may not know of them yet. */
  readonly recentChanges: readonly DocumentChange[];
}

export type SessionEvent =
  | DocumentChange
  | { type: 'asked' }
  | { type: 'answered'; document: HubKitState }
  | { type: 'moved'; to: AppForegroundState };

/** The document stays the same one unless something in it has changed: others tell by that whether there is news. */
const withDocument = (known: Knowledge, document: HubKitState): Knowledge =>
  isEqual(document, known.document) ? known : { ...known, document };

/** All that can happen to a session's document goes through here, in whatever order it comes. */
export function learn(known: Knowledge, event: SessionEvent): Knowledge {
  switch (event.type) {
    case 'asked':
      return { ...known, recentChanges: [] };
    case 'answered': {
      const { appForegroundState } = known.document;
      return withDocument(known, known.recentChanges.reduce(changeDocument, { ...event.document, appForegroundState }));
    }
    case 'moved':
      return withDocument(known, { ...known.document, appForegroundState: event.to });
    default:
      return withDocument(
        { ...known, recentChanges: [...known.recentChanges, event] },
        changeDocument(known.document, event),
      );
  }
}
