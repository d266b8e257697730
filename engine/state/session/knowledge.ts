import { isEqual } from 'es-toolkit';
import type { AppForegroundState, HubKitState } from '../document/HubKitState.ts';
import { changeDocument, type DocumentChange } from './documentChanges.ts';

/** A session's data. */
export interface Knowledge {
  readonly document: HubKitState;
  /** Changes since the last request for the document. Its response may not include them yet. */
  readonly recentChanges: readonly DocumentChange[];
}

export type SessionEvent =
  | DocumentChange
  | { type: 'asked' }
  | { type: 'answered'; document: HubKitState }
  | { type: 'moved'; to: AppForegroundState };

/** Keeps the same document object if nothing has changed, because others compare it by identity. */
const withDocument = (known: Knowledge, document: HubKitState): Knowledge =>
  isEqual(document, known.document) ? known : { ...known, document };

/** Applies an event. All changes of a session's document go through here. */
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
