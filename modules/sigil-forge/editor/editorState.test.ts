import { expect, it } from 'vitest';
import { type EditorEvent, newWork, reduceEditor, startEditor } from './editorState.ts';

const introduction = { companyName: 'Cedar & Clay', instance: 'token' };
const pages = [{ path: '', state: { name: 'Fern' } }];
const way = [...pages, { path: '/industry', state: { name: 'Fern' } }];
const logo = { businessId: 'shop', pages: way };

const after = (isNew: boolean, ...events: EditorEvent[]) => events.reduce(reduceEditor, startEditor(isNew, 'esh'));

const restored = (work = newWork()): EditorEvent => ({ type: 'restored', work });
const chosen = (businessId: string, isLost = false): EditorEvent => ({ type: 'chosen', businessId, isLost });
const introduced: EditorEvent = { type: 'introduced', introduction };
const typed: EditorEvent = { type: 'typed' };
const changed: EditorEvent = { type: 'pagesChanged', pages };
const listOpened: EditorEvent = { type: 'listOpened' };
const listClosed: EditorEvent = { type: 'listClosed' };
const wentOn: EditorEvent = { type: 'moved', url: 'esh/industry', canGoBack: true };

it.each<[string, ReturnType<typeof after>, object]>([
  ['waits for the last work', after(false), { phase: 'resuming' }],
  ['goes on with it', after(false, restored(logo)), { phase: 'designing', work: logo, view: { pages: way } }],
  ['goes on with it though a new one was expected', after(true, restored(logo)), { work: logo, view: { number: 1 } }],
  [
    'leaves alone what was begun before the device had answered',
    after(true, changed, restored()),
    {
      work: { pages },
      kept: newWork(),
      view: { number: 0 },
    },
  ],
  [
    'begins anew for another business',
    after(true, restored(logo), wentOn, listOpened, chosen('cafe')),
    {
      phase: 'designing',
      work: newWork('cafe'),
      view: { pages: [], introduction: undefined },
      canGoBack: false,
    },
  ],
  [
    'goes on for the same business',
    after(true, chosen('shop'), introduced, changed, listOpened, chosen('shop')),
    {
      work: { businessId: 'shop', pages },
      view: { pages, introduction },
    },
  ],
  [
    'goes on when the list closes without a choice',
    after(true, changed, listOpened, listClosed),
    {
      phase: 'designing',
      view: { pages },
    },
  ],
  [
    'tells the pages nothing of a business that is lost',
    after(true, chosen('shop'), introduced, chosen('shop', true)),
    {
      view: { introduction: undefined },
    },
  ],
  [
    'tells them of the business before somebody types',
    after(true, chosen('shop'), introduced),
    { view: { introduction } },
  ],
  ['but not afterwards', after(true, chosen('shop'), typed, introduced), { view: { introduction: undefined } }],
])('%s', (_, state, expected) => {
  expect(state).toMatchObject(expected);
});
