import { device } from '../device/device.ts';
import { cancelDialog, isDialogOpen } from '../services/dialog.ts';
import { isAnythingOpen } from './BackHandler.ts';
import { events } from './events.ts';
import { stage } from './stage.ts';
import { type Pane, replaceStack, type Stack, type Tree, visiblePane } from './tree.ts';
import type { Command, CommandParams } from './types.ts';

/** Reports the command after the change, so that listeners see the new number of modals. */
export function applyCommand(tree: Tree, command: Command, params: CommandParams) {
  stage.change(tree);
  events.command.emit(command, params);
}

/** Removes screens from the top of a stack until `count` are left. */
export function popTo(stack: Stack, count: number) {
  if (stack.screens.length <= count) return;
  const left = stack.screens.slice(0, count);
  applyCommand(replaceStack(stage.tree, { ...stack, screens: left }), 'pop', { componentId: stack.screens.at(-1)?.id });
}

/** Always reports the modal's own id, even if one of its later screens closes it. */
export function closeModal({ key, id }: Stack) {
  const { tree } = stage;
  const modals = tree.modals.filter((modal) => modal.key !== key);
  applyCommand({ ...tree, modals }, 'dismissModal', { componentId: id });
}

export function closeModals() {
  if (stage.tree.modals.length) applyCommand({ ...stage.tree, modals: [] }, 'dismissAllModals', {});
}

export function pressTab({ key }: Stack) {
  const { tree } = stage;
  const { stacks, selected } = tree.root;
  const pressed = stacks.findIndex((stack) => stack.key === key);
  if (pressed !== selected) {
    stage.change({ ...tree, root: { ...tree.root, selected: pressed } });
    return;
  }
  // On Android, it's up to the app what tapping the current tab does.
  if (device.os === 'ios') popTo(stacks[selected]!, 1);
  events.tabSelected.emit({ selectedIndex: selected, previousIndex: selected });
}

/** If no listener handles a left button, it closes its modal, which may have no other way out. */
export function pressButton({ screen, stack, root }: Pane, buttonId: string, side: 'left' | 'right') {
  const press = { buttonId, componentId: screen.id };
  const handled = events.buttonPressed
    .newestFirst()
    .reverse()
    .filter((listener) => listener.call(press));
  if (!handled.length && !root && side === 'left') closeModal(stack);
}

/** Handles Android's back key if nothing else has. Returns false if there is nothing left to go back to. */
export function goBack(): boolean {
  const { stack, root } = visiblePane(stage.tree) ?? {};
  if (stack && stack.screens.length > 1) popTo(stack, stack.screens.length - 1);
  else if (stack && !root) closeModal(stack);
  else return events.backAtRoot.newestFirst().some((listener) => listener.call());
  return true;
}

/** Handles the edge swipe of iOS. It doesn't close modals. Returns false if there is nothing left to go back to. */
export function swipeBack(): boolean {
  // A real swipe wouldn't close a dialog, but people expect it from a browser's Back button.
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
