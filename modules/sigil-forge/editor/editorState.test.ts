import { expect, it } from 'vitest';
import { type EditorEvent, newWork, reduceEditor, startEditor } from './editorState.ts';

const introduction = { companyName: 'Cedar & Clay', instance: 'token' };
const name = { path: '', state: { name: 'Fern' } };
const trade = { path: '/industry', state: { name: 'Fern', trade: 'wellness' } };
/** The first page with what was designed on the second. */
const both = { ...name, state: trade.state };
const logo = { businessId: 'shop', pages: [name, trade], way: [name, trade], at: 5 };
const newer = { ...logo, pages: [both], way: [both], at: 8 };

const after = (isNew: boolean, ...events: EditorEvent[]) => events.reduce(reduceEditor, startEditor(isNew, 'esh'));

const restored = (work = newWork()): EditorEvent => ({ type: 'restored', work });
const chosen = (businessId: string, isLost = false): EditorEvent => ({ type: 'chosen', businessId, isLost });
const forShop = [restored(), chosen('shop'), restored(newWork('shop'))];
const introduced: EditorEvent = { type: 'introduced', introduction };
const typed: EditorEvent = { type: 'typed' };
const changed = (...pages: (typeof name)[]): EditorEvent => ({ type: 'pagesChanged', pages, at: 9 });
const listOpened: EditorEvent = { type: 'listOpened' };
const listClosed: EditorEvent = { type: 'listClosed' };
const appOpened: EditorEvent = { type: 'appOpened' };

it.each<[string, ReturnType<typeof after>, object]>([
  ['waits for the last work', after(false), { phase: 'resuming' }],
  ['goes on with it', after(false, restored(logo)), { phase: 'designing', work: logo, view: { pages: logo.pages } }],
  ['goes on with it though a new one was expected', after(true, restored(logo)), { work: logo, view: { number: 1 } }],
  [
    'leaves alone what was begun before the device had answered',
    after(true, changed(name), restored()),
    { work: { pages: [name] }, isRead: true, view: { number: 0 } },
  ],
  [
    'waits for what is designed for another business',
    after(true, restored(logo), listOpened, chosen('cafe'), listClosed),
    { phase: 'resuming', work: newWork('cafe') },
  ],
  [
    'goes on for the same business',
    after(true, ...forShop, introduced, changed(name), listOpened, chosen('shop')),
    { work: { businessId: 'shop', pages: [name] }, view: { pages: [name], introduction } },
  ],
  [
    'goes on when the list closes without a choice',
    after(true, changed(name), listOpened, listClosed),
    { phase: 'designing', view: { pages: [name] } },
  ],
  [
    'tells the pages nothing of a business that is lost',
    after(true, ...forShop, introduced, chosen('shop', true)),
    { view: { introduction: undefined } },
  ],
  ['tells them of the business before somebody types', after(true, ...forShop, introduced), { view: { introduction } }],
  ['but not afterwards', after(true, ...forShop, typed, introduced), { view: { introduction: undefined } }],

  ['takes no opened page for a change', after(false, restored(newer), changed(name)), { work: { at: 8, way: [both] } }],
  ['nor a step forward', after(false, restored(newer), changed(both, trade)), { work: { at: 8, way: [both, trade] } }],
  ['knows when something was designed', after(false, restored(newer), typed, changed(name)), { work: { at: 9 } }],
  [
    'keeps what was designed when somebody goes back',
    after(false, restored(logo), changed(name)),
    { work: { ...logo, pages: [name] } },
  ],
  [
    'has it on the page where somebody has gone back to, once that opens anew',
    after(false, restored(logo), changed(name), listOpened, listClosed),
    { work: { pages: [both], at: 5 }, view: { pages: [both] } },
  ],
  ['takes a newer logo', after(false, restored(logo), restored(newer)), { work: newer }],
  ['takes no older one', after(false, restored(newer), restored(logo)), { work: newer }],
  ['takes none while somebody is at work', after(false, restored(logo), typed, restored(newer)), { work: logo }],
  [
    'takes it when somebody comes back to the app',
    after(false, restored(logo), typed, appOpened, restored(newer)),
    { work: newer },
  ],
])('%s', (_, state, expected) => {
  expect(state).toMatchObject(expected);
});
