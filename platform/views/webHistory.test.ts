import { expect, it } from 'vitest';
import { createWebHistory } from './webHistory.ts';

it('knows where the browser has gone by what lies there', () => {
  const way = createWebHistory();
  const page = (url: string, state: unknown = null) => ({ url, state });
  for (const url of ['a', 'b', 'a', 'c']) way.push(page(url));
  way.replace(page('c', { name: 'Fern' }));
  const moves = [page('a'), page('a'), page('c', { name: 'Fern' }), page('b'), page('a'), page('c')].map(way.moveTo);
  // One step back, none, one forward, two back, to the nearer of two equal pages, and to a new page that replaces the
  // rest.
  expect(moves).toEqual([-1, 0, 1, -2, -1, 1]);
  expect(way.pages()).toEqual([page('a'), page('c')]);
  way.goBack();
  expect([way.steps(), way.moveTo(page('a'))]).toEqual([0, 0]);
});
