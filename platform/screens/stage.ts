import { events } from './events.ts';
import { withTimeout } from './loadTimeout.ts';
import { type ButtonProcessor, processRightButtons } from './options.ts';
import { loadScreen, type ScreenCode } from './registry.ts';
import { emptyScene, findScreen, isSettled, nextScene, withScreenInView } from './scene.ts';
import { emptyTree, panesOf, type Screen, type Tree, visiblePane, withoutScreen } from './tree.ts';
import type { Options } from './types.ts';

interface Waiter {
  /** The screen to wait for. If undefined, waits until nothing changes anymore. */
  key?: number;
  done(): void;
  fail(error: unknown): void;
}

let tree = emptyTree;
let scene = emptyScene;
/** The scene as it was last rendered. */
let renderedScene = scene;
let waiting: Waiter[] = [];
let scheduled = false;
/** The last root that was completely shown. Restored if the next one can't be loaded. */
let previousRoot = emptyTree.root;

const codes = new Map<number, ScreenCode | 'loading' | 'failed'>();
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

function advance() {
  const target = visiblePane(tree)?.screen;
  scene = nextScene(scene, tree, codeOf);
  renderedScene = scene;
  const settled = isSettled(scene, tree);

  loadMissing(target, settled);
  resolveWaiters(target, settled);
  if (settled) cleanUp();
  if (views.size) for (const update of views) update();
  else skipRendering();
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

async function load(screen: Screen) {
  const { key, name } = screen;
  codes.set(key, 'loading');
  const isAwaited = waiting.some((waiter) => waiter.key === key);
  try {
    const code = loadScreen(name);
    const { component, options } = await (isAwaited ? withTimeout(code, stage.whenShown(screen)) : code);
    if (codes.has(key)) codes.set(key, { component, options: processRightButtons(options, processors) });
  } catch (error) {
    if (codes.has(key)) fail(key, error);
  }
  schedule();
}

/** Removes the screen. A covered one that no command waits for stays, and loads again when it becomes visible. */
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

/** In Node.js there is no view, so loaded screens count as shown. */
function skipRendering() {
  if (scene.next !== undefined) stage.arrived(scene.next);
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
    scene = { ...scene, defaults: stage.processOptions(options) };
    schedule();
  },
  addProcessor: (process: ButtonProcessor) => void processors.push(process),
  processOptions: (options: Options) => processRightButtons(options, processors),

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

  scene: () => renderedScene,
  subscribe(update: () => void) {
    views.add(update);
    return () => void views.delete(update);
  },
  /** The view calls this when the next screen has finished moving into place. */
  arrived(key: number) {
    if (scene.next !== key) return;
    scene = withScreenInView(scene, key);
    schedule();
  },
  /** The view calls this when the screen has rendered and its effects have run. */
  appeared(key: number) {
    const overlay = findScreen(scene.overlays, key);
    const rendered = overlay ?? findScreen(scene.panes, key);
    const isNew = overlay ? !appearedOverlays.has(key) : scene.active === key && scene.appeared !== key;
    if (!rendered || !isNew) return;
    if (overlay) appearedOverlays.add(key);
    else scene = { ...scene, appeared: key };
    const { id, name, passProps } = rendered.screen;
    events.appeared.emit({ componentId: id, componentName: name, type: 'Component', passProps });
    schedule();
  },

  reset() {
    tree = emptyTree;
    previousRoot = emptyTree.root;
    scene = emptyScene;
    codes.clear();
    appearedOverlays.clear();
    schedule();
  },
};
