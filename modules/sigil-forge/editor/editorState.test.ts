/*
 * Plays sequences of events through the reducer and checks the state at the end. `after` creates
 * the first state and applies the events in order, using the works and event helpers defined
 * below. The times 5, 8 and 9 decide which version of a logo counts as newer.
 */
import { expect, it } from 'vitest';
import { type EditorEvent, newWork, reduceEditor, startEditor } from './editorState.ts';

const businessInfo = { companyName: 'Cedar & Clay', instance: 'token' };
/**
 * An empty path is the editor's first page. When it appears again after other pages, the reducer
 * treats it as the start of a new logo.
 */
const name = { path: '', state: { name: 'Fern' } };
const trade = { path: '/industry', state: { name: 'Fern', trade: 'wellness' } };
/** The first page, with the logo as designed on the second. */
const both = { ...name, state: trade.state };
const logo = { businessId: 'shop', pages: [name, trade], allPages: [name, trade], at: 5 };
/**
 * Has a single page, unlike `logo`, so restoring it over `logo` shows whether the open pages are
 * kept.
 */
const newer = { ...logo, pages: [both], allPages: [both], at: 8 };
/**
 * What `newer` becomes when it replaces `logo`: both paths stay, and each page gets the latest
 * design. With two pages open, the first `restored` only closes the web view by going back to
 * "resuming", and the second opens the new one. That's why the rows send `newer` twice.
 */
const newerOnSamePage = { at: 8, pages: [both, trade], allPages: [both, trade] };

/**
 * With `isNew`, the editor is usable at once. Otherwise, it stays in "resuming" until a `restored`
 * event arrives.
 */
const after = (isNew: boolean, ...events: EditorEvent[]) => events.reduce(reduceEditor, startEditor(isNew, 'esh'));

/**
 * Without an argument, it reports that loading has finished and found nothing: no business, no
 * pages and time 0.
 */
const restored = (work = newWork()): EditorEvent => ({ type: 'restored', work });
const chosen = (businessId: string): EditorEvent => ({ type: 'chosen', businessId });
/**
 * The first event marks the work as loaded, the choice switches to "resuming", and the last event
 * opens view 1 for the business without any pages.
 */
const forShop = [restored(), chosen('shop'), restored(newWork('shop'))];
/**
 * Only has an effect while the user isn't changing the logo and at most one page is open, because
 * it reloads the editor.
 */
const infoReceived: EditorEvent = { type: 'businessInfoReceived', businessInfo };
/**
 * Makes the next page report count as a change, and keeps newer work from replacing the logo.
 */
const typed: EditorEvent = { type: 'typed' };
/**
 * Each report has time 9, but a change is stored at least 1 after the previous one. Work from time
 * 8 gets 9, work from time 9 gets 10, and so does a second change in the same row.
 */
const changed = (...pages: (typeof name)[]): EditorEvent => ({ type: 'pagesChanged', pages, at: 9 });
const listOpened: EditorEvent = { type: 'listOpened' };
/**
 * Only counts while the list is open. After another business was chosen, the editor must keep
 * waiting for its work, although the list closes then too.
 */
const listClosed: EditorEvent = { type: 'listClosed' };
/**
 * Allows newer work to replace the logo again, but doesn't forget that the user has typed. A page
 * report that arrives late is therefore still stored as a change.
 */
const appOpened: EditorEvent = { type: 'appOpened' };

// Each row has a title, the final state and the expected part of it. The states are computed while
// the table is built, so an exception in the reducer stops the whole file and not just one test.
it.each<[string, ReturnType<typeof after>, object]>([
  ['waits for the last work to load', after(false), { phase: 'resuming' }],
  [
    'continues with the last work',
    after(false, restored(logo)),
    { phase: 'designing', work: logo, view: { pages: logo.pages } },
  ],
  [
    'continues with the last work even if none was expected',
    after(true, restored(logo)),
    { work: logo, view: { number: 1 } },
  ],
  [
    'keeps what the user has started before the last work was loaded',
    after(true, changed(name), restored()),
    { work: { pages: [name], at: 9 }, isTouched: true, isWorkLoaded: true, view: { number: 0 } },
  ],
  [
    "keeps it for the last business if that doesn't have a logo yet",
    after(true, changed(name), restored(newWork('shop'))),
    { work: { businessId: 'shop', pages: [name], at: 9 }, view: { number: 0 } },
  ],
  [
    'loads the work for another business',
    after(true, restored(logo), listOpened, chosen('cafe'), listClosed),
    { phase: 'resuming', work: newWork('cafe') },
  ],
  [
    'ignores the work for the previous business',
    after(true, restored(logo), chosen('cafe'), restored(newer)),
    { phase: 'resuming', work: newWork('cafe') },
  ],
  [
    'continues if the user chooses the same business',
    after(true, ...forShop, infoReceived, changed(name), listOpened, chosen('shop')),
    { work: { businessId: 'shop', pages: [name] }, view: { pages: [name], businessInfo } },
  ],
  [
    'continues if the list closes without a choice',
    after(true, changed(name), listOpened, listClosed),
    { phase: 'designing', view: { pages: [name] } },
  ],
  ['passes on the business before the user types', after(true, ...forShop, infoReceived), { view: { businessInfo } }],
  [
    "doesn't pass on the business after the user has typed",
    after(true, ...forShop, typed, infoReceived),
    { view: { businessInfo: undefined } },
  ],

  [
    "doesn't treat opening a page as a change",
    after(false, restored(newer), changed(name)),
    { work: { at: 8, allPages: [both] } },
  ],
  [
    "doesn't treat a step forward as a change",
    after(false, restored(newer), changed(both, trade)),
    { work: { at: 8, allPages: [both, trade] } },
  ],
  ['stores the time of a change', after(false, restored(newer), typed, changed(name)), { work: { at: 9 } }],
  [
    'stores a change that the page reports after the user has left and returned',
    after(false, restored(newer), typed, appOpened, changed(name)),
    { work: { at: 9, allPages: [name] } },
  ],
  [
    'stores changes in their order',
    after(false, restored({ ...newer, at: 9 }), typed, changed(name)),
    { work: { at: 10 } },
  ],
  [
    'keeps later pages when the user goes back',
    after(false, restored(logo), changed(name)),
    { work: { ...logo, pages: [name] } },
  ],
  [
    'returns to the previous logo when the user goes back from a new one',
    after(false, restored(logo), changed(name, trade, { path: '', state: { name: '' } }), changed(name, trade)),
    { work: { ...logo, at: 10 } },
  ],
  [
    'reopens the page that the user has gone back to with the latest logo',
    after(false, restored(logo), changed(name), listOpened, listClosed),
    { work: { pages: [both], at: 5 }, view: { pages: [both] } },
  ],
  [
    'replaces the logo with a newer one, but stays on its page',
    after(false, restored(logo), restored(newer), restored(newer)),
    { phase: 'designing', work: newerOnSamePage, view: { pages: [both, trade] } },
  ],
  ['keeps the logo if the other one is older', after(false, restored(newer), restored(logo)), { work: newer }],
  [
    'keeps the logo while the user is working on it',
    after(false, restored(logo), typed, restored(newer)),
    { work: logo },
  ],
  [
    'replaces the logo when the user returns to the app',
    after(false, restored(logo), typed, appOpened, restored(newer), restored(newer)),
    { work: newerOnSamePage },
  ],
])('%s', (_, state, expected) => {
  // Compares only the fields that a row lists, but arrays must have the same length, so a surplus
  // page fails the test.
  expect(state).toMatchObject(expected);
});
