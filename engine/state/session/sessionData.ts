import { isEqual } from 'es-toolkit';
import type { AppForegroundState, HubKitState } from '../document/HubKitState.ts';
import { changeDocument, type DocumentChange } from './documentChanges.ts';

export interface SessionData {
  readonly document: HubKitState;
  /** Changes since the last request for the document. Its response may not include them yet. */
  readonly recentChanges: readonly DocumentChange[];
}

export type SessionEvent =
  | DocumentChange
  | { type: 'refreshStarted' }
  | { type: 'documentReceived'; document: HubKitState }
  | { type: 'appStateChanged'; to: AppForegroundState };

/** Keeps the same document object if nothing has changed, because others compare it by identity. */
const withDocument = (data: SessionData, document: HubKitState): SessionData =>
  isEqual(document, data.document) ? data : { ...data, document };

/** Applies an event. All changes of a session's document go through here. */
export function applyEvent(data: SessionData, event: SessionEvent): SessionData {
  switch (event.type) {
    case 'refreshStarted':
      return { ...data, recentChanges: [] };
    case 'documentReceived': {
      const { appForegroundState } = data.document;
      return withDocument(data, data.recentChanges.reduce(changeDocument, { ...event.document, appForegroundState }));
    }
    case 'appStateChanged':
      return withDocument(data, { ...data.document, appForegroundState: event.to });
    default:
      return withDocument(
        { ...data, recentChanges: [...data.recentChanges, event] },
        changeDocument(data.document, event),
      );
  }
}
