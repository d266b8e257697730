/*
 * Implements the commands and listeners through which the app controls its screens. A command
 * looks up its target in `stage.tree`, prepares the layout, builds a changed tree and hands it
 * over with the event to report, all before its first await. It then waits until the stage has the
 * screen in place. The stage holds the shared state; here live only the layout processors, the
 * back key listener and whether the view has been mounted.
 */
import { createElement } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { hasPage } from '../base/host.ts';
import { beginStart } from '../base/idle.ts';
import { device } from '../device/device.ts';
import { cancelDialogs } from '../services/dialog.ts';
import { AppScreens } from './AppScreens.tsx';
import { applyCommand, closeModal, closeModals, goBack, popTo, swipeBack } from './actions.ts';
import { BackHandler, pressBackKey } from './BackHandler.ts';
import { connectBackButton } from './browserBack.ts';
import { events, guarded } from './events.ts';
import { preloadScreens } from './lazyScreen.ts';
import { isPrerenderedScreenEnough } from './prerenderedScreens.ts';
import { register, setResolver } from './registry.ts';
import { stage } from './stage.ts';
import { takeOverScreens } from './takeOverScreens.ts';
import {
  emptyTree,
  findStack,
  replaceStack,
  type Screen,
  type Stack,
  stacksOf,
  toRoot,
  toScreen,
  toStack,
  withFreeIds,
  withOptions,
  withScreens,
} from './tree.ts';
import type { Command, Layout, Screens } from './types.ts';

/**
 * Run in the order they were added, each on the result of the one before.
 */
const layoutProcessors: ((layout: Layout, command: Command) => Layout)[] = [];
/**
 * Limits mounting to once. A further call of `start` only emits the launch event.
 */
let started = false;

/** Added before all other listeners, so it's called last. */
let backKey = BackHandler.addEventListener('hardwareBackPress', goBack);

/**
 * Descends through all children and copies each layout on the way, so the caller's objects keep
 * their options. A layout without options stays without them.
 */
const processAllOptions = (layout: Layout): Layout => ({
  ...layout,
  data: { ...layout.data, options: layout.data.options && stage.processOptions(layout.data.options) },
  children: layout.children.map(processAllOptions),
});

/** Runs the processors, and replaces ids that are already in use. */
function prepareLayout(layout: Layout, command: Command, tree = stage.tree): Layout {
  // Layout processors go first, so options and ids that they add are also processed and checked.
  const processed = layoutProcessors.reduce((result, process) => process(result, command), layout);
  return withFreeIds(tree, processAllOptions(processed));
}

/**
 * Takes the id of a stack or of a screen on it, in the root as well as in modals.
 */
function stackOf(id: string): Stack {
  const stack = findStack(stacksOf(stage.tree), id);
  if (!stack) throw new Error(`No stack contains "${id}"`);
  return stack;
}

/**
 * Reports if the screen can't be loaded. The previous screen stays visible then, so the user would not notice
 * otherwise.
 */
async function whenOpened(screen?: Screen) {
  try {
    await stage.whenShown(screen);
  } catch (error) {
    // `takeOverScreens` also listens for this, to stop waiting for a screen that won't come. The
    // error is thrown on, so the command still rejects.
    events.missing.emit();
    throw error;
  }
}

export const screens: Screens = {
  start(elementId) {
    if (!started && hasPage()) {
      started = true;
      // Android sends the press through the back key listeners. Elsewhere it acts as a swipe, and
      // leaves the app if there is nothing to swipe back to.
      connectBackButton(() => {
        if (device.os === 'android') pressBackKey();
        else if (!swipeBack()) BackHandler.exitApp();
      });
      const element = document.getElementById(elementId)!;
      // Has to precede the first render, because it adds a listener that must not miss the first
      // screen that appears.
      takeOverScreens(element);
      const root = createRoot(element);
      flushSync(() => root.render(createElement(AppScreens)));
      const endStart = beginStart();
      events.appeared.add(() => {
        endStart();
        void preloadScreens();
      });
    }
    // Outside the condition, so it is also emitted without a page.
    events.launched.emit();
  },
  register,
  setResolver,
  getLaunchArgs: async () => (device.os === 'ios' ? [] : {}),

  setDefaultOptions: stage.setDefaults,

  async setRoot(layout) {
    // Dialogs and modals belong to the old screens. They may be open if the user has signed out in another window.
    cancelDialogs();
    closeModals();
    // Ids are checked against a tree without the old root, so the new one may reuse them. Those of
    // overlays stay taken, as overlays survive the change.
    const prepared = prepareLayout(layout, 'setRoot', { ...stage.tree, root: emptyTree.root });
    const root = toRoot(prepared);
    applyCommand({ ...stage.tree, root }, 'setRoot', { layout: prepared });
    // Waits only for the top screen of the selected tab. Other tabs may still be loading when this
    // resolves.
    await stage.whenShown(root.stacks[root.selected]?.screens.at(-1));
  },

  async setStackRoot(stackId, children) {
    const stack = stackOf(stackId);
    const { id } = stack;
    // Serves only to check ids: the stack gives up its own and those of its screens. Replacing A B
    // with A F thus keeps the id "a" instead of assigning a new one.
    const emptied = replaceStack(stage.tree, { ...stack, id: '', screens: [] });
    const prepared = prepareLayout({ type: 'stack', id, data: {}, children }, 'setStackRoot', emptied);
    const placed = prepared.children.map(toScreen);
    const tree = replaceStack(stage.tree, withScreens(stack, placed));
    applyCommand(tree, 'setStackRoot', { componentId: id, layout: prepared });
    await whenOpened(placed.at(-1));
  },

  // Nothing is awaited before the tree changes, so pushes in a row build on each other even if the
  // caller doesn't wait between them.
  async push(id, layout) {
    const stack = stackOf(id);
    const prepared = prepareLayout(layout, 'push');
    const screen = toScreen(prepared);
    const tree = replaceStack(stage.tree, withScreens(stack, [...stack.screens, screen]));
    applyCommand(tree, 'push', { componentId: id, layout: prepared });
    await whenOpened(screen);
  },

  async popToRoot(stackId) {
    popTo(stackOf(stackId), 1);
    await stage.whenShown();
  },

  async showModal(layout) {
    const prepared = prepareLayout(layout, 'showModal');
    const modal = toStack(prepared);
    applyCommand({ ...stage.tree, modals: [...stage.tree.modals, modal] }, 'showModal', { layout: prepared });
    await whenOpened(modal.screens.at(-1));
  },

  async dismissModal(componentId) {
    const modal = findStack(stage.tree.modals, componentId);
    if (modal) closeModal(modal);
    // A repeated call no longer finds the modal, but still waits while it is leaving. An unknown
    // id resolves without waiting.
    if (modal || stage.isLeaving(componentId)) await stage.whenShown();
  },

  async dismissAllModals() {
    closeModals();
    await stage.whenShown();
  },

  async showOverlay(layout) {
    // Overlays skip the layout processors and report no command. The id may have been replaced if
    // it was in use, which is why the final one is returned.
    const screen = toScreen(withFreeIds(stage.tree, processAllOptions(layout)));
    stage.change({ ...stage.tree, overlays: [...stage.tree.overlays, screen] });
    await stage.whenShown(screen);
    return screen.id;
  },

  async dismissOverlay(componentId) {
    stage.change({ ...stage.tree, overlays: stage.tree.overlays.filter(({ id }) => id !== componentId) });
  },

  mergeOptions: (id, options) => stage.change(withOptions(stage.tree, id, stage.processOptions(options))),

  hasRoot: () => stage.tree.root.stacks.length > 0,
  isUserWaiting: () => !screens.hasRoot() && !isPrerenderedScreenEnough(),
  modalCount: () => stage.tree.modals.length,
  isLeaving: stage.isLeaving,

  addLayoutProcessor: (process) => void layoutProcessors.push(process),
  // The path is ignored: a processor applies to the right buttons of all options processed after
  // it was added.
  addOptionProcessor: (_path, process) => stage.addProcessor(process),

  onLaunched: events.launched.add,
  onAppeared: (listener, componentId) =>
    events.appeared.add((event) => {
      if (componentId === undefined || componentId === event.componentId) listener(event);
    }),
  onButtonPressed: (componentId, listener) =>
    events.buttonPressed.add((event) => {
      // False tells that the press belongs to another screen. Once the listener has run, the
      // result is true whatever it returns.
      if (event.componentId !== componentId) return false;
      guarded(listener)(event);
      return true;
    }),
  onTabSelected: events.tabSelected.add,
  onCommand: events.command.add,
  onSlow: events.slow.add,
  onMissing: events.missing.add,
  onBackAtRoot: (listener) => events.backAtRoot.add(guarded(listener)),

  // Brings back the empty tree and removes listeners and the resolver. Layout processors and a
  // mounted view stay.
  reset() {
    for (const listeners of Object.values(events)) listeners.clear();
    setResolver();
    stage.reset();
    backKey.remove();
    backKey = BackHandler.addEventListener('hardwareBackPress', goBack);
  },
};
