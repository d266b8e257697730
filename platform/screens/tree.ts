import { newId } from './layout.ts';
import { mergeOptions } from './options.ts';
import type { Layout, Options } from './types.ts';

export interface Screen {
  /** Unique for every screen and stack, so that setting the same layout again creates new screens. */
  key: number;
  id: string;
  name: string;
  passProps: Record<string, unknown>;
  options: Options;
}

export interface Stack {
  key: number;
  id: string;
  options: Options;
  screens: Screen[];
}

/** A single stack, or tabs with one stack each. */
export interface Root {
  tabs?: { id: string; options: Options };
  stacks: Stack[];
  selected: number;
}

export interface Tree {
  root: Root;
  modals: Stack[];
  overlays: Screen[];
}

/** A screen with its stack and its root. `root` is undefined in modals. */
export interface Pane {
  screen: Screen;
  stack: Stack;
  root?: Root;
}

export const emptyTree: Tree = { root: { stacks: [], selected: 0 }, modals: [], overlays: [] };

let lastKey = 0;

export const toScreen = ({ id, data }: Layout): Screen => ({
  key: ++lastKey,
  id,
  name: data.name ?? '',
  passProps: data.passProps ?? {},
  options: data.options ?? {},
});

/** A screen's options for its tab apply to the whole stack. */
const withTabOptions = (stack: Stack, ...given: Options[]): Options =>
  mergeOptions(stack.options, ...given.map(({ bottomTab }) => ({ bottomTab })));

export const withScreens = (stack: Stack, screens: Screen[]): Stack => ({
  ...stack,
  screens,
  options: withTabOptions(stack, ...screens.filter((screen) => !stack.screens.includes(screen)).map((s) => s.options)),
});

/** Converts a layout to a stack. A single screen gets its own stack. */
export function toStack(layout: Layout): Stack {
  const { id, type, data, children } = layout;
  const isSingleScreen = type === 'screen';
  const stack: Stack = { key: ++lastKey, id, options: (isSingleScreen ? undefined : data.options) ?? {}, screens: [] };
  return withScreens(stack, (isSingleScreen ? [layout] : children).map(toScreen));
}

export function toRoot(layout: Layout): Root {
  if (layout.type !== 'tabs') return { stacks: [toStack(layout)], selected: 0 };
  const { id, data, children } = layout;
  const root = { tabs: { id, options: data.options ?? {} }, stacks: children.map(toStack), selected: 0 };
  return { ...root, selected: chosenTab(root, root.tabs.options) ?? 0 };
}

/** Returns the index of the tab that the options select, if any. */
export function chosenTab({ stacks }: Root, { bottomTabs = {} }: Options): number | undefined {
  const { selectedId, selectedIndex = stacks.findIndex(({ id }) => id === selectedId) } = bottomTabs;
  return stacks[selectedIndex] && selectedIndex;
}

export const stacksOf = ({ root, modals }: Tree) => [...root.stacks, ...modals];

export const panesOf = ({ root, modals }: Tree): Pane[] => [
  ...root.stacks.flatMap((stack) => stack.screens.map((screen) => ({ screen, stack, root }))),
  ...modals.flatMap((stack) => stack.screens.map((screen) => ({ screen, stack }))),
];

/** Returns the top screen of the top stack. */
export function visiblePane({ root, modals }: Tree): Pane | undefined {
  const modal = modals.at(-1);
  const stack = modal ?? root.stacks[root.selected];
  const screen = stack?.screens.at(-1);
  return stack && screen && { screen, stack, root: modal ? undefined : root };
}

const hasScreen = ({ screens }: Stack, id: string) => screens.some((screen) => screen.id === id);

/** `id` can be a stack's id or that of any screen in it. */
export const findStack = (stacks: Stack[], id: string) =>
  stacks.find((stack) => stack.id === id) ?? stacks.find((stack) => hasScreen(stack, id));

export function replaceStack(tree: Tree, next: Stack): Tree {
  const replace = (stacks: Stack[]) => stacks.map((stack) => (stack.key === next.key ? next : stack));
  return { ...tree, root: { ...tree.root, stacks: replace(tree.root.stacks) }, modals: replace(tree.modals) };
}

/** Replaces ids that are already in use. Otherwise two screens would receive each other's events. */
export function withFreeIds(tree: Tree, layout: Layout): Layout {
  const taken = new Set([
    tree.root.tabs?.id,
    ...stacksOf(tree).flatMap(({ id, screens }) => [id, ...screens.map((screen) => screen.id)]),
    ...tree.overlays.map(({ id }) => id),
  ]);
  const free = (part: Layout): Layout => {
    const id = taken.has(part.id) ? newId(part.type) : part.id;
    taken.add(id);
    return { ...part, id, children: part.children.map(free) };
  };
  return free(layout);
}

/** Merges options into the tabs, stack, screen or overlay with this id. Does nothing if there is none. */
export function withOptions(tree: Tree, id: string, options: Options): Tree {
  const { root, overlays } = tree;
  const merge = <Part extends { id: string; options: Options }>(part: Part): Part =>
    part.id === id ? { ...part, options: mergeOptions(part.options, options) } : part;
  if (root.tabs?.id === id) {
    return { ...tree, root: { ...root, tabs: merge(root.tabs), selected: chosenTab(root, options) ?? root.selected } };
  }
  const stack = findStack(stacksOf(tree), id);
  if (!stack) return { ...tree, overlays: overlays.map(merge) };
  if (!hasScreen(stack, id)) return replaceStack(tree, merge(stack));
  const screens = stack.screens.map(merge);
  return replaceStack(tree, { ...stack, screens, options: withTabOptions(stack, options) });
}

/** Removes a screen that can't be loaded. Also removes its modal if it is empty then, or restores the previous root. */
export function withoutScreen(tree: Tree, key: number, previousRoot: Root): Tree {
  const overlays = tree.overlays.filter((screen) => screen.key !== key);
  const stack = stacksOf(tree).find(({ screens }) => screens.some((screen) => screen.key === key));
  if (!stack) return { ...tree, overlays };
  const screens = stack.screens.filter((screen) => screen.key !== key);
  if (screens.length) return replaceStack(tree, { ...stack, screens });
  if (tree.modals.includes(stack)) return { ...tree, modals: tree.modals.filter((modal) => modal !== stack) };
  return { ...tree, root: previousRoot };
}
