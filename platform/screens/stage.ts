import { events } from './events.ts';
import { withTimeout } from './loadTimeout.ts';
import { type Move, moveBetween } from './motion.ts';
import { type ButtonProcessor, mergeOptions, processOptions } from './options.ts';
import { type Code, loadScreen } from './registry.ts';
import { emptyTree, type Pane, panesOf, type Screen, type Tree, visiblePane, withoutScreen } from './tree.ts';
import type { Options } from './types.ts';

export interface RenderedScreen extends Code {
  screen: Screen;
}
export interface RenderedPane extends Pane, RenderedScreen {}

/** What to render. `shown`, `next` and `active` are keys of screens. */
export interface Scene {
  /** Oldest first, so that no pane ever moves within the document. */
  panes: RenderedPane[];
  overlays: RenderedScreen[];
  /** The visible screen. */
  shown?: number;
  /** The screen that is moving into view. `move` is its animation. */
  next?: number;
  move?: Move;
  /** The visible screen, unless another one is about to replace it. Only the active screen responds to touches. */
  active?: number;
  /** Default options for all screens. */
  defaults: Options;
}

interface Waiter {
  /** The screen to wait for. If undefined, waits until nothing changes anymore. */
  key?: number;
  done(): void;
  fail(error: unknown): void;
}

let tree = emptyTree;
let scene: Scene = { panes: [], overlays: [], defaults: {} };
let shown: number | undefined;
let next: number | undefined;
let move: Move | undefined;
let defaults: Options = {};
let waiting: Waiter[] = [];
let scheduled = false;
/** The last screen whose appearance was reported. */
let lastAppeared: number | undefined;
/** The last root that was completely shown. Restored if the next one can't be loaded. */
let previousRoot = emptyTree.root;

const codes = new Map<number, Code | 'loading' | 'failed'>();
const appearedOverlays = new Set<number>();
const views = new Set<() => void>();
const processors: ButtonProcessor[] = [];

const currentScreens = () => [...panesOf(tree).map(({ screen }) => screen), ...tree.overlays];

function codeOf({ key }: Screen) {
  const code = codes.get(key);
  return typeof code === 'object' ? code : undefined;
}

/**
 * Updates in a microtask, because screens may merge options while React renders them. Also combines several commands
 * into one change.
 */
function schedule() {
  if (scheduled) return;
  scheduled = true;
  queueMicrotask(() => {
    scheduled = false;
    advance();
  });
}

/** Takes the next step from the visible state to the one that the tree describes. */
function advance() {
  const target = visiblePane(tree)?.screen;
  if (!target && next === undefined) shown = undefined;
  const starts = next === undefined && shown !== target?.key && target && codeOf(target);
  if (starts) next = target.key;
  const isInView = () => next === undefined && shown === target?.key;
  const settled = isInView() && (!target || lastAppeared === shown);

  const panes = panesToRender(settled);
  if (starts) {
    move = moveBetween(find(panes, shown), find(panes, next)!);
    // Without an animation, the screen is in place immediately.
    if (!move) putInView(target.key);
  }
  const overlays = tree.overlays.flatMap(overlayToRender);
  scene = { panes, overlays, shown, next, move, active: isInView() ? shown : undefined, defaults };

  loadMissing(target, settled);
  resolveWaiters(target, settled);
  if (settled) cleanUp();
  if (views.size) for (const update of views) update();
  else skipRendering();
}

/** Reports the previous screen as appeared when it returns, even if the one in between never became usable. */
function putInView(key: number) {
  shown = key;
  next = undefined;
  if (lastAppeared !== key) lastAppeared = undefined;
}

const find = <Rendered extends RenderedScreen>(rendered: Rendered[], key?: number) =>
  rendered.find(({ screen }) => screen.key === key);

/** Until the next screen is in place, keeps removed screens rendered, and doesn't render new covered ones yet. */
function panesToRender(settled: boolean): RenderedPane[] {
  const rendered = new Map(settled ? [] : scene.panes.map((pane) => [pane.screen.key, pane]));
  for (const pane of panesOf(tree)) {
    const { key, options } = pane.screen;
    const code = codeOf(pane.screen);
    if (!code || !(settled || rendered.has(key) || key === next)) continue;
    const merged = mergeOptions(defaults, pane.stack.options, code.options, options);
    rendered.set(key, { ...pane, component: code.component, options: merged });
  }
  return [...rendered.values()].sort((a, b) => a.screen.key - b.screen.key);
}

function overlayToRender(screen: Screen): RenderedScreen[] {
  const code = codeOf(screen);
  if (!code) return [];
  return [{ screen, component: code.component, options: mergeOptions(defaults, code.options, screen.options) }];
}

function cleanUp() {
  if (!tree.modals.length && waiting.every(({ key }) => key === undefined)) previousRoot = tree.root;
  const keys = new Set(currentScreens().map(({ key }) => key));
  for (const key of codes.keys()) if (!keys.has(key)) codes.delete(key);
}

/** Loads the screens that are needed now. Covered ones load once the visible one is in place. */
function loadMissing(target: Screen | undefined, settled: boolean) {
  for (const screen of currentScreens()) {
    const state = codes.get(screen.key);
    const wanted = screen === target || waiting.some(({ key }) => key === screen.key);
    if (state === undefined ? wanted || settled : wanted && state === 'failed') void load(screen);
  }
}

async function load({ key, name }: Screen) {
  codes.set(key, 'loading');
  const isAwaited = waiting.some((waiter) => waiter.key === key);
  try {
    const { component, options } = await (isAwaited ? withTimeout(loadScreen(name)) : loadScreen(name));
    if (codes.has(key)) codes.set(key, { component, options: processOptions(options, processors) });
  } catch (error) {
    if (codes.has(key)) fail(key, error);
  }
  schedule();
}

/**
 * Removes the screen, unless it is covered and no command waits for it. Then it loads again when it becomes visible.
 */
function fail(key: number, error: unknown) {
  codes.set(key, 'failed');
  const awaited = waiting.find((waiter) => waiter.key === key);
  waiting = waiting.filter((waiter) => waiter !== awaited);
  if (awaited) awaited.fail(error);
  else console.error(error);
  if (!awaited && visiblePane(tree)?.screen.key !== key) return;

  const { modals } = tree;
  stage.change(withoutScreen(tree, key, previousRoot));
  const closed = modals.find((modal) => !tree.modals.some((left) => left.key === modal.key));
  if (closed) events.command.emit('dismissModal', { componentId: closed.id });
}

function resolveWaiters(target: Screen | undefined, settled: boolean) {
  const isDone = ({ key }: Waiter) => {
    if (key === undefined) return settled;
    const screen = currentScreens().find((one) => one.key === key);
    if (!screen) return true;
    if (tree.overlays.includes(screen)) return appearedOverlays.has(key);
    return codeOf(screen) !== undefined && (settled || screen !== target);
  };
  const done = waiting.filter(isDone);
  waiting = waiting.filter((waiter) => !done.includes(waiter));
  for (const waiter of done) waiter.done();
}

/** In logic tests nothing renders, so loaded screens count as shown. */
function skipRendering() {
  if (next !== undefined) stage.arrived(next);
  for (const { screen } of [...scene.panes, ...scene.overlays]) stage.appeared(screen.key);
}

/** Stores the tree of screens that commands change, and updates what is visible. */
export const stage = {
  get tree() {
    return tree;
  },
  change(changed: Tree) {
    const { selected: previousIndex, stacks } = tree.root;
    const { selected: selectedIndex } = changed.root;
    // Replacing the root also replaces the tabs. That doesn't count as selecting another tab.
    const hasSameTabs = stacks[0]?.key === changed.root.stacks[0]?.key;
    tree = changed;
    schedule();
    if (hasSameTabs && selectedIndex !== previousIndex) events.tabSelected.emit({ selectedIndex, previousIndex });
  },
  setDefaults(options: Options) {
    defaults = stage.process(options);
    schedule();
  },
  addProcessor: (process: ButtonProcessor) => void processors.push(process),
  process: (options: Options) => processOptions(options, processors),

  /**
   * Resolves when the screen is in place, covered but loaded, or removed. Without a screen, when nothing moves anymore.
   */
  whenShown: (screen?: Screen) =>
    new Promise<void>((done, fail) => {
      waiting.push({ key: screen?.key, done, fail });
      schedule();
    }),
  /** Whether the screen has been removed but is still rendered. */
  isLeaving(id: string) {
    const keys = currentScreens().map(({ key }) => key);
    return scene.panes.some(({ screen }) => screen.id === id && !keys.includes(screen.key));
  },

  scene: () => scene,
  subscribe(update: () => void) {
    views.add(update);
    return () => void views.delete(update);
  },
  /** The view calls this when the next screen has finished moving into place. */
  arrived(key: number) {
    if (next !== key) return;
    putInView(key);
    schedule();
  },
  /** The view calls this when the screen has rendered and its effects have run. */
  appeared(key: number) {
    const overlay = find(scene.overlays, key);
    const rendered = overlay ?? find(scene.panes, key);
    const isNew = overlay ? !appearedOverlays.has(key) : scene.active === key && lastAppeared !== key;
    if (!rendered || !isNew) return;
    if (overlay) appearedOverlays.add(key);
    else lastAppeared = key;
    const { id, name, passProps } = rendered.screen;
    events.appeared.emit({ componentId: id, componentName: name, type: 'Component', passProps });
    schedule();
  },

  reset() {
    tree = emptyTree;
    previousRoot = emptyTree.root;
    defaults = {};
    shown = next = lastAppeared = undefined;
    codes.clear();
    appearedOverlays.clear();
    schedule();
  },
};
