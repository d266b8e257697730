import { expect, it } from 'vitest';
import { createUrlHistory } from './urlHistory.ts';

it("recognizes the browser's position in the history by the URL", () => {
  const history = createUrlHistory();
  for (const url of ['a', 'b', 'a', 'c']) history.push(url);
  history.replace('d');
  // One step back, no step, one forward, two back, the nearer of two equal pages, and a new page that replaces the
  // rest.
  expect(['a', 'a', 'd', 'b', 'a', 'c'].map(history.moveTo)).toEqual([-1, 0, 1, -2, -1, 1]);
  expect([history.current(), history.stepsBack(), history.moveTo('d')]).toEqual(['c', 1, 1]);
  history.goBack();
  expect([history.stepsBack(), history.moveTo('c')]).toEqual([1, 0]);
});
