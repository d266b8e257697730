import { isEqual } from 'es-toolkit';

/** A page of the editor, by its path below the editor's address, with what it keeps in the history. */
export interface EditorPage {
  path: string;
  state: unknown;
}

/** A logo, as far as it is, and the business that it is for. */
export interface Work {
  /** "" is none. */
  businessId: string;
  /** Up to the present one. */
  pages: EditorPage[];
}

export const newWork = (businessId = ''): Work => ({ businessId, pages: [] });

/** Whether the editor opens with an empty first question. */
export const isUntouched = ({ businessId, pages }: Work) =>
  !businessId && pages.every(({ path, state }) => !path && !state);

/** What the editor's pages are told of the business. */
export interface Introduction {
  companyName: string;
  instance: string;
}

export interface EditorState {
  /** The last work is being read, the list of businesses is open in place of the editor, or the editor is there. */
  phase: 'resuming' | 'choosing' | 'designing';
  work: Work;
  /** What the device keeps. Nothing is kept in its place before it has been read. */
  kept?: Work;
  /** How the web view in place has opened. Each one has a number of its own. */
  view: { number: number; pages: EditorPage[]; introduction?: Introduction };
  /** Whether somebody is at work in the pages: they must not load anew. */
  isAtWork: boolean;
  isPageShown: boolean;
  /** How many pages have opened without a fault. */
  pageLoads: number;
  url: string;
  canGoBack: boolean;
}

export type EditorEvent =
  | { type: 'restored'; work: Work; introduction?: Introduction }
  | { type: 'listOpened' }
  | { type: 'listClosed' }
  /** `isLost` when it is no longer the user's. */
  | { type: 'chosen'; businessId: string; isLost: boolean }
  | { type: 'introduced'; introduction: Introduction }
  | { type: 'requested'; url: string }
  | { type: 'moved'; url: string; canGoBack: boolean }
  | { type: 'pagesChanged'; pages: EditorPage[] }
  | { type: 'typed' }
  | { type: 'loaded' }
  | { type: 'failed' };

/** `isNew` when nothing is known to go on with. `url` is the editor's first page. */
export const startEditor = (isNew: boolean, url: string): EditorState => ({
  phase: isNew ? 'designing' : 'resuming',
  work: newWork(),
  view: { number: 0, pages: [] },
  isAtWork: false,
  isPageShown: isNew,
  pageLoads: 0,
  url,
  canGoBack: false,
});

/** A new web view goes on with this work. */
const open = (state: EditorState, work: Work, introduction?: Introduction): EditorState => ({
  ...state,
  phase: 'designing',
  work,
  view: { number: state.view.number + 1, pages: work.pages, introduction },
  isAtWork: work.pages.length > 1,
  isPageShown: false,
  canGoBack: false,
});

function restore(state: EditorState, work: Work, introduction?: Introduction): EditorState {
  const restored = { ...state, kept: work };
  if (state.phase === 'resuming') return open(restored, work, introduction);
  if (!isUntouched(work)) {
    const opened = open(restored, work, introduction);
    return state.phase === 'choosing' ? { ...opened, phase: 'choosing' } : opened;
  }
  // Somebody can have begun before the device had answered.
  return isUntouched(state.work) ? { ...restored, work } : restored;
}

export function reduceEditor(state: EditorState, event: EditorEvent): EditorState {
  const { phase, work, view } = state;
  switch (event.type) {
    case 'restored':
      return restore(state, event.work, event.introduction);
    case 'listOpened':
      return { ...state, phase: 'choosing', isPageShown: false, canGoBack: false };
    case 'listClosed':
      return phase === 'choosing' ? open(state, work, view.introduction) : state;
    case 'chosen':
      if (event.businessId !== work.businessId) return open(state, newWork(event.businessId));
      return open(state, work, event.isLost ? undefined : view.introduction);
    case 'introduced':
      if (state.isAtWork || isEqual(event.introduction, view.introduction)) return state;
      return { ...state, view: { ...view, pages: work.pages, introduction: event.introduction } };
    case 'requested':
      return { ...state, url: event.url };
    case 'moved':
      return { ...state, url: event.url, canGoBack: event.canGoBack };
    case 'pagesChanged':
      return isEqual(event.pages, work.pages) ? state : { ...state, work: { ...work, pages: event.pages } };
    case 'typed':
      return { ...state, isAtWork: true };
    case 'loaded':
      return { ...state, isPageShown: true, pageLoads: state.pageLoads + 1 };
    case 'failed':
      return { ...state, isPageShown: false };
  }
}
