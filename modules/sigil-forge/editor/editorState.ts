import { isEqual } from 'es-toolkit';

/** A page of the web editor: its path relative to the editor's URL, and its history state. */
export interface EditorPage {
  path: string;
  state: unknown;
}

/** A logo in progress, and the business that it is for. */
export interface Work {
  /** "" means no business. */
  businessId: string;
  /** Up to the current one. */
  pages: EditorPage[];
  /** Like `pages`, plus those that the user has gone back from. The last one has the latest version of the logo. */
  allPages: EditorPage[];
  /** When the user last changed the logo. 0 if never: it may still contain the name of the business. */
  at: number;
}

export const newWork = (businessId = ''): Work => ({ businessId, pages: [], allPages: [], at: 0 });

/** What the web editor needs to know about the business. */
export interface BusinessInfo {
  companyName: string;
  instance: string;
}

export interface EditorState {
  /** "resuming": loading the work. "choosing": the list of businesses is open. "designing": the editor is open. */
  phase: 'resuming' | 'choosing' | 'designing';
  work: Work;
  /** Whether the last work has been loaded. Nothing is saved before that, because it would replace the last work. */
  isWorkLoaded: boolean;
  /** What the current web view was opened with. `number` identifies it. */
  view: { number: number; pages: EditorPage[]; businessInfo?: BusinessInfo };
  /** Whether the user has changed anything since the web view opened. */
  isTouched: boolean;
  /** Whether the user has also done so since the app came to the foreground. Nothing replaces the logo then. */
  isInUse: boolean;
  isPageShown: boolean;
  /** How many pages have loaded successfully. */
  pageLoads: number;
  url: string;
  canGoBack: boolean;
}

export type EditorEvent =
  | { type: 'restored'; work: Work; businessInfo?: BusinessInfo }
  | { type: 'listOpened' }
  | { type: 'listClosed' }
  | { type: 'chosen'; businessId: string }
  | { type: 'businessInfoReceived'; businessInfo: BusinessInfo }
  | { type: 'requested'; url: string }
  | { type: 'moved'; url: string; canGoBack: boolean }
  | { type: 'pagesChanged'; pages: EditorPage[]; at: number }
  | { type: 'typed' }
  /** The app came to the foreground. */
  | { type: 'appOpened' }
  | { type: 'loaded' }
  | { type: 'failed' };

/** `isNew`: there is no known work to continue. `url`: the editor's first page. */
export const startEditor = (isNew: boolean, url: string): EditorState => ({
  phase: isNew ? 'designing' : 'resuming',
  work: newWork(),
  isWorkLoaded: false,
  view: { number: 0, pages: [] },
  isTouched: false,
  isInUse: false,
  isPageShown: isNew,
  pageLoads: 0,
  url,
  canGoBack: false,
});

/**
 * Continues the work in a new web view. This has no forward history, so the current page gets everything that was designed
 * on later pages.
 */
function open(state: EditorState, work: Work, businessInfo?: BusinessInfo): EditorState {
  const present = work.pages.at(-1);
  const pages = present ? [...work.pages.slice(0, -1), { ...present, state: work.allPages.at(-1)?.state }] : [];
  return {
    ...state,
    phase: 'designing',
    work: { ...work, pages, allPages: pages },
    view: { number: state.view.number + 1, pages, businessInfo },
    isTouched: false,
    isInUse: false,
    isPageShown: false,
    canGoBack: false,
  };
}

/** Shows the logo on the pages that are open already. */
const keepPages = (pages: EditorPage[], work: Work): Work => ({
  ...work,
  pages: pages.map(({ path }) => ({ path, state: work.allPages.at(-1)?.state })),
});

function restore(state: EditorState, loaded: Work, businessInfo = state.view.businessInfo): EditorState {
  const { phase, isWorkLoaded, isInUse, isPageShown } = state;
  // The user may have chosen another business in the meantime.
  if (isWorkLoaded && loaded.businessId !== state.work.businessId) return state;
  const restored = { ...state, isWorkLoaded: true };
  const { pages } = state.work;
  const work = isWorkLoaded && pages.length ? keepPages(pages, loaded) : loaded;
  if (phase === 'resuming') return open(restored, work, businessInfo);
  // The user may be changing the logo right now, or may have started the first one before the work was loaded.
  const isNewer = isWorkLoaded ? work.at > state.work.at && !isInUse : work.at > 0;
  if (!isNewer) return { ...restored, work: { ...state.work, businessId: work.businessId } };
  // Closes the web view before it loads the work again. Otherwise, its history entries would make Back seem to do nothing.
  if (isWorkLoaded && pages.length > 1) return { ...state, phase: 'resuming' };
  // The page stays shown, because the user may be about to press the button below it.
  return { ...open(restored, work, businessInfo), phase, isPageShown };
}

function followPages(state: EditorState, pages: EditorPage[], at: number): EditorState {
  const { work, view } = state;
  if (isEqual(pages, work.pages)) return state;
  // Only the user fills in an empty editor, perhaps before the app has loaded.
  const isFilledIn = !view.businessInfo && !view.pages.length && Boolean(pages[0]?.state);
  const isTouched = state.isTouched || isFilledIn || pages.length !== Math.max(work.pages.length, 1);
  const touched = { ...state, isTouched, isInUse: isTouched };
  const change = (allPages: EditorPage[]) => ({
    ...touched,
    work: { ...work, pages, allPages, at: Math.max(at, work.at + 1) },
  });
  if (isEqual(pages, work.allPages.slice(0, pages.length))) {
    // Going back from a new logo returns to the previous one.
    const newLogo = work.allPages.findIndex(({ path }, index) => index >= Math.max(pages.length, 1) && !path);
    return newLogo < 0 ? { ...touched, work: { ...work, pages } } : change(work.allPages.slice(0, newLogo));
  }
  // The editor also updates the history state when it opens, without a change by the user.
  if (!isTouched) return { ...state, work: { ...work, pages, allPages: work.at ? work.allPages : pages } };
  // Opening the next page doesn't change the logo yet.
  const isSame = isEqual(pages.at(-1)?.state, work.allPages.at(-1)?.state);
  return isSame ? { ...touched, work: { ...work, pages, allPages: pages } } : change(pages);
}

export function reduceEditor(state: EditorState, event: EditorEvent): EditorState {
  const { phase, work, view } = state;
  switch (event.type) {
    case 'restored':
      return restore(state, event.work, event.businessInfo);
    case 'listOpened':
      return { ...state, phase: 'choosing', isPageShown: false, canGoBack: false };
    case 'listClosed':
      return phase === 'choosing' ? open(state, work, view.businessInfo) : state;
    case 'chosen':
      if (event.businessId === work.businessId) return open(state, work, view.businessInfo);
      return {
        ...state,
        phase: 'resuming',
        work: newWork(event.businessId),
        isWorkLoaded: true,
        view: { ...view, businessInfo: undefined },
      };
    case 'businessInfoReceived':
      // Reloading the pages would interrupt the user.
      if (state.isInUse || work.pages.length > 1 || isEqual(event.businessInfo, view.businessInfo)) return state;
      return { ...state, view: { ...view, pages: work.pages, businessInfo: event.businessInfo } };
    case 'requested':
      return { ...state, url: event.url };
    case 'moved':
      return { ...state, url: event.url, canGoBack: event.canGoBack };
    case 'pagesChanged':
      return followPages(state, event.pages, event.at);
    case 'typed':
      return { ...state, isTouched: true, isInUse: true };
    case 'appOpened':
      return { ...state, isInUse: false };
    case 'loaded':
      return { ...state, isPageShown: true, pageLoads: state.pageLoads + 1 };
    case 'failed':
      return { ...state, isPageShown: false };
  }
}
