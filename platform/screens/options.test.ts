/*
 * Checks how layers of options combine and how right buttons pass through their processors. Each
 * merge case lists its layers from first to last, then the expected result.
 */
import { expect, it } from 'vitest';
import { mergeOptions, processRightButtons } from './options.ts';

const [dismiss, search] = [{ id: 'dismiss' }, { id: 'search' }];
const getter = (() => 1) as never;

it.each([
  [
    'objects key by key, and the last value wins',
    [{ topBar: { title: { text: 'Old', color: 'red' }, visible: true } }, { topBar: { title: { text: 'New' } } }],
    { topBar: { title: { text: 'New', color: 'red' }, visible: true } },
  ],
  [
    'lists as a whole, even empty ones',
    [
      { topBar: { leftButtons: [dismiss], rightButtons: [dismiss, search] } },
      { topBar: { leftButtons: [], rightButtons: [search] } },
    ],
    { topBar: { leftButtons: [], rightButtons: [search] } },
  ],
  [
    'nothing from functions and undefined values',
    [{ bottomTab: { icon: 1, text: 'Home' } }, { bottomTab: { icon: getter, text: undefined } }, undefined],
    { bottomTab: { icon: 1, text: 'Home' } },
  ],
])('merges %s', (_name, layers, expected) => {
  // The last case also ends with an undefined layer, which has to count as empty.
  expect(mergeOptions(...layers)).toEqual(expected);
});

it('passes right buttons through all processors in order', () => {
  // Each processor appends its mark to the ids, so "search 1 2" proves that the second one
  // received the output of the first.
  const mark = (text: string) => (buttons: { id: string }[]) => buttons.map(({ id }) => ({ id: id + text }));
  const options = { topBar: { visible: true, rightButtons: [search] } };
  expect(processRightButtons(options, [mark(' 1'), mark(' 2')])).toEqual({
    topBar: { visible: true, rightButtons: [{ id: 'search 1 2' }] },
  });
  // Without right buttons there is nothing to process, and no list may be added.
  expect(processRightButtons({ topBar: {} }, [mark(' 1')])).toEqual({ topBar: {} });
});
