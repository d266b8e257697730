import { expect, it } from 'vitest';
import { createWebHistory } from './webHistory.ts';

it("recognizes the browser's position in the history by the page", () => {
  const history = createWebHistory();
  const page = (url: string, state: unknown = null) => ({ url, state });
  for (const url of ['a', 'b', 'a', 'c']) history.push(page(url));
  history.replace(page('c', { name: 'Fern' }));
  const moves = [page('a'), page('a'), page('c', { name: 'Fern' }), page('b'), page('a'), page('c')].map(
    history.moveTo,
  );
  // One step back, no step, one forward, two back, the nearer of two equal pages, and a new page that replaces the
  // rest.
  expect(moves).toEqual([-1, 0, 1, -2, -1, 1]);
  expect(history.pages()).toEqual([page('a'), page('c')]);
  history.goBack();
  expect([history.steps(), history.moveTo(page('a'))]).toEqual([0, 0]);
});

it('a page that stores its state while it is being left does not replace the previous one', () => {
  const history = createWebHistory();
  const [name, trade] = ['name', 'trade'].map((state) => ({ url: 'a', state }));
  history.push(name!);
  history.push(trade!);
  history.goBack();
  history.replace(trade!);
  expect([history.moveTo(name!), history.pages()]).toEqual([0, [name]]);
});
