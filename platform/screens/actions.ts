import { isAnythingOpen } from '../device/BackHandler.ts';
import { device } from '../device/device.ts';
import { cancelDialog, isDialogOpen } from '../services/dialog.ts';
import { events } from './events.ts';
import { stage } from './stage.ts';
import { type Pane, replaceStack, type Stack, type Tree, visiblePane } from './tree.ts';
import type { Command, CommandParams } from './types.ts';

/** Reports the command after the change, so that listeners find the new number of modals. */
export function carryOut(tree: Tree, command: Command, params: CommandParams) {
  stage.change(tree);
  events.command.emit(command, params);
}

/** Removes the upper screens of a stack until `count` are left. */
export function popTo(stack: Stack, count: number) {
  if (stack.screens.length <= count) return;
  const left = stack.screens.slice(0, count);
  carryOut(replaceStack(stage.tree, { ...stack, screens: left }), 'pop', { componentId: stack.screens.at(-1)?.id });
}

/** Reports the id that the modal was opened with, whichever of its screens asked for the closing. */
export function closeModal({ key, id }: Stack) {
  const { tree } = stage;
  const modals = tree.modals.filter((modal) => modal.key !== key);
  carryOut({ ...tree, modals }, 'dismissModal', { componentId: id });
}

export function closeModals() {
  if (stage.tree.modals.length) carryOut({ ...stage.tree, modals: [] }, 'dismissAllModals', {});
}

export function pressTab({ key }: Stack) {
  const { tree } = stage;
  const { stacks, selected } = tree.root;
  const pressed = stacks.findIndex((stack) => stack.key === key);
  if (pressed !== selected) {
    stage.change({ ...tree, root: { ...tree.root, selected: pressed } });
    return;
  }
  // On Android the app decides what a tap on the current tab does.
  if (device.os === 'ios') popTo(stacks[selected]!, 1);
  events.tabSelected.emit({ selectedIndex: selected, previousIndex: selected });
}

/** A left button that nobody listens to closes its modal, which may have no other way out. */
export function pressButton({ screen, stack, root }: Pane, buttonId: string, side: 'left' | 'right') {
  const press = { buttonId, componentId: screen.id };
  const heard = events.buttonPressed
    .newestFirst()
    .reverse()
    .filter((listener) => listener.call(press));
  if (!heard.length && !root && side === 'left') closeModal(stack);
}

/** Android's back key, when nothing else has taken the press. Returns false when the press leaves the app. */
export function goBack(): boolean {
  const { stack, root } = visiblePane(stage.tree) ?? {};
  if (stack && stack.screens.length > 1) popTo(stack, stack.screens.length - 1);
  else if (stack && !root) closeModal(stack);
  else return events.backAtRoot.newestFirst().some((listener) => listener.call());
  return true;
}

/** The swipe from the edge, which iOS has for a back key. It closes no modal. Returns false when it leaves the app. */
export function swipeBack(): boolean {
  // No swipe takes a question away, but whoever uses a browser expects that of Back.
  if (isDialogOpen()) cancelDialog();
  else if (!isAnythingOpen()) return popBySwipe();
  return true;
}

function popBySwipe(): boolean {
  const { stack, root } = visiblePane(stage.tree) ?? {};
  if (!stack || stack.screens.length === 1) return stack !== undefined && !root;
  popTo(stack, stack.screens.length - 1);
  return true;
}
