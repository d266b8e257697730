import { events } from './events.ts';
import { type Move, moveBetween } from './motion.ts';
import { type ButtonProcessor, mergeOptions, processOptions } from './options.ts';
import { withPatience } from './patience.ts';
import { type Code, loadScreen } from './registry.ts';
import { emptyTree, type Pane, panesOf, type Screen, type Tree, visiblePane, withoutScreen } from './tree.ts';
import type { Options } from './types.ts';

export interface DrawnScreen extends Code {
  screen: Screen;
}
export interface DrawnPane extends Pane, DrawnScreen {}

/** What there is to draw. `shown`, `next` and `active` are keys of screens. */
export interface Scene {
  /** The oldest first, so that none ever changes its place in the document. */
  panes: DrawnPane[];
  overlays: DrawnScreen[];
  /** The screen in view. */
  shown?: number;
  /** The screen that is on its way into view, and how it comes. */
  next?: number;
  move?: Move;
  /** The screen in view, unless another is to take its place: only this one takes touches. */
  active?: number;
  /** The default options. */
  defaults: Options;
}

interface Waiter {
  /** The screen to wait for. Without one, everything has to be in place. */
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
/** The last root that was in view and complete. It comes back when the next one cannot be loaded. */
let formerRoot = emptyTree.root;

const codes = new Map<number, Code | 'loading' | 'failed'>();
const appearedOverlays = new Set<number>();
const views = new Set<() => void>();
const processors: ButtonProcessor[] = [];

const living = () => [...panesOf(tree).map(({ screen }) => screen), ...tree.overlays];

function codeOf({ key }: Screen) {
  const code = codes.get(key);
  return typeof code === 'object' ? code : undefined;
}

/**
 * Drawing follows in a microtask: screens may merge options while React draws them, and commands given in one go lead
 * to one change of screens.
 */
function schedule() {
  if (scheduled) return;
  scheduled = true;
  queueMicrotask(() => {
    scheduled = false;
    advance();
  });
}

/** Takes the next step from what is in view towards what the tree says. */
function advance() {
  const target = visiblePane(tree)?.screen;
  if (!target && next === undefined) shown = undefined;
  const starts = next === undefined && shown !== target?.key && target && codeOf(target);
  if (starts) next = target.key;
  const isInView = () => next === undefined && shown === target?.key;
  const settled = isInView() && (!target || lastAppeared === shown);

  const panes = drawPanes(settled);
  if (starts) {
    move = moveBetween(find(panes, shown), find(panes, next)!);
    // Without an animation the screen takes its place at once.
    if (!move) takeView(target.key);
  }
  const overlays = tree.overlays.flatMap(drawOverlay);
  scene = { panes, overlays, shown, next, move, active: isInView() ? shown : undefined, defaults };

  loadMissing(target, settled);
  answerWaiters(target, settled);
  if (settled) tidy();
  if (views.size) for (const draw of views) draw();
  else passUndrawn();
}

/** Whoever was in view before appears anew, even if the next one has gone again before it could be used. */
function takeView(key: number) {
  shown = key;
  next = undefined;
  if (lastAppeared !== key) lastAppeared = undefined;
}

const find = <Drawn extends DrawnScreen>(drawn: Drawn[], key?: number) =>
  drawn.find(({ screen }) => screen.key === key);

/** Until the next screen is in place, those that left the tree stay drawn, and new covered ones are not drawn yet. */
function drawPanes(settled: boolean): DrawnPane[] {
  const drawn = new Map(settled ? [] : scene.panes.map((pane) => [pane.screen.key, pane]));
  for (const pane of panesOf(tree)) {
    const { key, options } = pane.screen;
    const code = codeOf(pane.screen);
    if (!code || !(settled || drawn.has(key) || key === next)) continue;
    const merged = mergeOptions(defaults, pane.stack.options, code.options, options);
    drawn.set(key, { ...pane, component: code.component, options: merged });
  }
  return [...drawn.values()].sort((a, b) => a.screen.key - b.screen.key);
}

function drawOverlay(screen: Screen): DrawnScreen[] {
  const code = codeOf(screen);
  if (!code) return [];
  return [{ screen, component: code.component, options: mergeOptions(defaults, code.options, screen.options) }];
}

function tidy() {
  if (!tree.modals.length && waiting.every(({ key }) => key === undefined)) formerRoot = tree.root;
  const keys = new Set(living().map(({ key }) => key));
  for (const key of codes.keys()) if (!keys.has(key)) codes.delete(key);
}

/** Loads the screens that are needed now; covered ones follow once the visible one is in place. */
function loadMissing(target: Screen | undefined, settled: boolean) {
  for (const screen of living()) {
    const state = codes.get(screen.key);
    const wanted = screen === target || waiting.some(({ key }) => key === screen.key);
    if (state === undefined ? wanted || settled : wanted && state === 'failed') void load(screen);
  }
}

async function load({ key, name }: Screen) {
  codes.set(key, 'loading');
  const isAwaited = waiting.some((waiter) => waiter.key === key);
  try {
    const { component, options } = await (isAwaited ? withPatience(loadScreen(name)) : loadScreen(name));
    if (codes.has(key)) codes.set(key, { component, options: processOptions(options, processors) });
  } catch (error) {
    if (codes.has(key)) fail(key, error);
  }
  schedule();
}

/** A covered screen that no command waits for stays, and is loaded again when it is to be seen. */
function fail(key: number, error: unknown) {
  codes.set(key, 'failed');
  const awaited = waiting.find((waiter) => waiter.key === key);
  waiting = waiting.filter((waiter) => waiter !== awaited);
  if (awaited) awaited.fail(error);
  else console.error(error);
  if (!awaited && visiblePane(tree)?.screen.key !== key) return;

  const { modals } = tree;
  stage.change(withoutScreen(tree, key, formerRoot));
  const closed = modals.find((modal) => !tree.modals.some((left) => left.key === modal.key));
  if (closed) events.command.emit('dismissModal', { componentId: closed.id });
}

function answerWaiters(target: Screen | undefined, settled: boolean) {
  const isDone = ({ key }: Waiter) => {
    if (key === undefined) return settled;
    const screen = living().find((one) => one.key === key);
    if (!screen) return true;
    if (tree.overlays.includes(screen)) return appearedOverlays.has(key);
    return codeOf(screen) !== undefined && (settled || screen !== target);
  };
  const done = waiting.filter(isDone);
  waiting = waiting.filter((waiter) => !done.includes(waiter));
  for (const waiter of done) waiter.done();
}

/** Without a page, as in tests of logic, a loaded screen counts as shown. */
function passUndrawn() {
  if (next !== undefined) stage.arrived(next);
  for (const { screen } of [...scene.panes, ...scene.overlays]) stage.appeared(screen.key);
}

/** Holds the tree that commands change, and brings its visible screen into view. */
export const stage = {
  get tree() {
    return tree;
  },
  change(changed: Tree) {
    const { selected: previousIndex, stacks } = tree.root;
    const { selected: selectedIndex } = changed.root;
    // A new root brings new tabs, which is no change from one tab to another.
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

  /** Completes when the screen is in place, or covered and loaded, or gone; without one, when nothing moves. */
  whenShown: (screen?: Screen) =>
    new Promise<void>((done, fail) => {
      waiting.push({ key: screen?.key, done, fail });
      schedule();
    }),
  /** Whether a screen of that id is still drawn though it has left the tree. */
  isLeaving(id: string) {
    const keys = living().map(({ key }) => key);
    return scene.panes.some(({ screen }) => screen.id === id && !keys.includes(screen.key));
  },

  scene: () => scene,
  subscribe(draw: () => void) {
    views.add(draw);
    return () => void views.delete(draw);
  },
  /** To be called by the view when it has brought the next screen into view. */
  arrived(key: number) {
    if (next !== key) return;
    takeView(key);
    schedule();
  },
  /** To be called by the view when the screen is drawn and its own effects have run. */
  appeared(key: number) {
    const overlay = find(scene.overlays, key);
    const drawn = overlay ?? find(scene.panes, key);
    const isNews = overlay ? !appearedOverlays.has(key) : scene.active === key && lastAppeared !== key;
    if (!drawn || !isNews) return;
    if (overlay) appearedOverlays.add(key);
    else lastAppeared = key;
    const { id, name, passProps } = drawn.screen;
    events.appeared.emit({ componentId: id, componentName: name, type: 'Component', passProps });
    schedule();
  },

  reset() {
    tree = emptyTree;
    formerRoot = emptyTree.root;
    defaults = {};
    shown = next = lastAppeared = undefined;
    codes.clear();
    appearedOverlays.clear();
    schedule();
  },
};
