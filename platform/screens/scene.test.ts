/*
 * Plays one long story of navigation against `nextScene` and compares a short text picture of the
 * scene after every event. Events change the tree, the loaded code or the scene itself, and each
 * one builds on the state that the previous ones left, so their order matters.
 */
import { expect, test } from 'vitest';
import { layout } from './layout.ts';
import { emptyScene, nextScene, type Scene, withScreenInView } from './scene.ts';
import { emptyTree, replaceStack, type Screen, type Tree, toRoot, toScreen, toStack, withScreens } from './tree.ts';

const [a, b, c, d] = [layout.screen('A'), layout.screen('B'), layout.screen('C'), layout.screen('D')];
const code = { component: () => null, options: {} };

/** The rendered screens. The active one is in brackets, and the next one follows its animation. */
const look = ({ panes, active, next, transition }: Scene) =>
  panes
    .map(({ screen: { key, name } }) => {
      // While a screen is awaited or moving, none is active, and so no name is in brackets.
      if (key === active) return `[${name}]`;
      return key === next ? `${transition}:${name}` : name;
    })
    .join(' ');

test('takes one step at a time to the screens that the tree describes', () => {
  let scene = emptyScene;
  let tree = emptyTree;
  // One letter for each screen whose code is there; `load` only appends.
  let loaded = '';
  const load = (names: string) => () => {
    loaded += names;
  };
  const change = (changes: () => Partial<Tree>) => () => {
    tree = { ...tree, ...changes() };
  };
  const changeStack = (update: (screens: Screen[]) => Screen[]) => () => {
    const stack = tree.root.stacks[0]!;
    tree = replaceStack(tree, withScreens(stack, update(stack.screens)));
  };
  // Stands for the end of an animation, so it needs a scene that has a `next`.
  const arrive = () => {
    scene = withScreenInView(scene, scene.next!);
  };
  const appear = () => {
    scene = { ...scene, appeared: scene.active };
  };

  // Covered screens join only once the visible one has appeared: first "[B]", then "A [B]".
  // Removed ones stay just as long: B and C remain through the pop and the modal's entry, until D
  // has appeared. The modal opened during the pop waits for its end, because a running step is
  // never interrupted.
  const events: [name: string, event: () => void, expected: string][] = [
    ['a root with two screens', change(() => ({ root: toRoot(layout.stack([a, b])) })), ''],
    ['their code has loaded', load('AB'), '[B]'],
    ['the visible one has appeared', appear, 'A [B]'],
    ['another is pushed', changeStack((screens) => [...screens, toScreen(c)]), 'A B'],
    ['its code has loaded', load('CD'), 'A B push:C'],
    ['it is in place', arrive, 'A B [C]'],
    ['back to the first', changeStack(([first]) => [first!]), 'pop:A B C'],
    ['a modal opens meanwhile', change(() => ({ modals: [toStack(d)] })), 'pop:A B C'],
    ['the first is in place', arrive, 'A B C present:D'],
    ['the modal is in place', arrive, 'A B C [D]'],
    ['the modal has appeared', appear, 'A [D]'],
    ['the modal closes', change(() => ({ modals: [] })), 'dismiss:A D'],
    ['the first is in place again', arrive, '[A] D'],
    ['the first has appeared again', appear, '[A]'],
    ['the root is removed', change(() => ({ root: emptyTree.root })), ''],
  ];
  for (const [name, event, expected] of events) {
    event();
    // Runs after every event, even after `arrive`, which lets the waiting modal start at once.
    scene = nextScene(scene, tree, ({ name }) => (loaded.includes(name) ? code : undefined));
    expect(look(scene), name).toBe(expected);
  }
});
