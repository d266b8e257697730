import { type Transition, transitionBetween } from './motion.ts';
import { mergeOptions } from './options.ts';
import type { ScreenCode } from './registry.ts';
import { type Pane, panesOf, type Screen, type Tree, visiblePane } from './tree.ts';
import type { Options } from './types.ts';

export interface RenderedScreen extends ScreenCode {
  screen: Screen;
}
export interface RenderedPane extends Pane, RenderedScreen {}

/** What to render. `shown`, `next`, `active` and `appeared` are keys of screens. */
export interface Scene {
  /** Oldest first, so that no pane ever moves within the document. */
  panes: RenderedPane[];
  overlays: RenderedScreen[];
  /** The visible screen. */
  shown?: number;
  /** The screen that is moving into view. `transition` is its animation. */
  next?: number;
  transition?: Transition;
  /** The visible screen, unless another one is about to replace it. Only the active screen responds to touches. */
  active?: number;
  /** The last screen whose appearance was reported. */
  appeared?: number;
  /** Default options for all screens. */
  defaults: Options;
}

/** Returns a screen's code if it has loaded. */
type FindCode = (screen: Screen) => ScreenCode | undefined;

export const emptyScene: Scene = { panes: [], overlays: [], defaults: {} };

export const findScreen = <Rendered extends RenderedScreen>(rendered: Rendered[], key?: number) =>
  rendered.find(({ screen }) => screen.key === key);

/**
 * Forgets that the previous screen has appeared, so that it is reported again when it returns, even if this one never
 * became usable.
 */
export const withScreenInView = (scene: Scene, key: number): Scene => ({
  ...scene,
  shown: key,
  next: undefined,
  appeared: scene.appeared === key ? key : undefined,
});

/** Whether the scene shows what the tree describes, and nothing moves anymore. */
export function isSettled({ shown, next, appeared }: Scene, tree: Tree) {
  const target = visiblePane(tree)?.screen.key;
  return next === undefined && shown === target && (target === undefined || appeared === target);
}

/** Until the next screen is in place, keeps removed screens rendered, and doesn't render new covered ones yet. */
function panesToRender(scene: Scene, tree: Tree, codeOf: FindCode): RenderedPane[] {
  const settled = isSettled(scene, tree);
  const rendered = new Map(settled ? [] : scene.panes.map((pane) => [pane.screen.key, pane]));
  for (const pane of panesOf(tree)) {
    const { key, options } = pane.screen;
    const code = codeOf(pane.screen);
    if (!code || !(settled || rendered.has(key) || key === scene.next)) continue;
    const merged = mergeOptions(scene.defaults, pane.stack.options, code.options, options);
    rendered.set(key, { ...pane, component: code.component, options: merged });
  }
  return [...rendered.values()].sort((a, b) => a.screen.key - b.screen.key);
}

function overlaysToRender({ defaults }: Scene, { overlays }: Tree, codeOf: FindCode): RenderedScreen[] {
  return overlays.flatMap((screen) => {
    const code = codeOf(screen);
    if (!code) return [];
    return [{ screen, component: code.component, options: mergeOptions(defaults, code.options, screen.options) }];
  });
}

/** Takes the next step from the visible state to the one that the tree describes. */
export function nextScene(scene: Scene, tree: Tree, codeOf: FindCode): Scene {
  const target = visiblePane(tree)?.screen;
  const isMoving = scene.next !== undefined;
  const starts = !isMoving && target && target.key !== scene.shown && codeOf(target);
  let result = scene;
  if (starts) result = { ...scene, next: target.key };
  else if (!isMoving && !target) result = { ...scene, shown: undefined };

  const panes = panesToRender(result, tree, codeOf);
  if (starts) {
    const transition = transitionBetween(findScreen(panes, scene.shown), findScreen(panes, target.key)!);
    // Without an animation, the screen is in place immediately.
    result = transition ? { ...result, transition } : withScreenInView({ ...result, transition }, target.key);
  }
  const isInView = result.next === undefined && result.shown === target?.key;
  const overlays = overlaysToRender(scene, tree, codeOf);
  return { ...result, panes, overlays, active: isInView ? result.shown : undefined };
}
