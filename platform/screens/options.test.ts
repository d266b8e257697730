import { expect, it } from 'vitest';
import { mergeOptions, processOptions } from './options.ts';

const [dismiss, search] = [{ id: 'dismiss' }, { id: 'search' }];
const getter = (() => 1) as never;

it.each([
  [
    'records key by key, the later wins',
    [{ topBar: { title: { text: 'Old', color: 'red' }, visible: true } }, { topBar: { title: { text: 'New' } } }],
    { topBar: { title: { text: 'New', color: 'red' }, visible: true } },
  ],
  [
    'lists whole, an empty one too',
    [
      { topBar: { leftButtons: [dismiss], rightButtons: [dismiss, search] } },
      { topBar: { leftButtons: [], rightButtons: [search] } },
    ],
    { topBar: { leftButtons: [], rightButtons: [search] } },
  ],
  [
    'nothing from what is not given',
    [{ bottomTab: { icon: 1, text: 'Home' } }, { bottomTab: { icon: getter, text: undefined } }, undefined],
    { bottomTab: { icon: 1, text: 'Home' } },
  ],
])('merges %s', (_name, layers, expected) => {
  expect(mergeOptions(...layers)).toEqual(expected);
});

it('hands right buttons to the processors one after another', () => {
  const mark = (text: string) => (buttons: { id: string }[]) => buttons.map(({ id }) => ({ id: id + text }));
  const options = { topBar: { visible: true, rightButtons: [search] } };
  expect(processOptions(options, [mark(' 1'), mark(' 2')])).toEqual({
    topBar: { visible: true, rightButtons: [{ id: 'search 1 2' }] },
  });
  expect(processOptions({ topBar: {} }, [mark(' 1')])).toEqual({ topBar: {} });
});
