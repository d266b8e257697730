import { openModals } from '../device/BackHandler.ts';
import { device } from '../device/device.ts';
import { isDialogOpen } from '../services/dialog.ts';
import { events } from './events.ts';
import { stage } from './stage.ts';
import { type Pane, replaceStack, type Stack, type Tree, visiblePane } from './tree.ts';
import type { Command, CommandParams } from './types.ts';

/** Changes the tree, then reports: listeners find the new number of modals. */
export function carryOut(tree: Tree, command: Command, params: CommandParams) {
  stage.change(tree);
  events.command.emit(command, params);
}

/** Keeps the lowest screens of a stack, as many as `count` says. */
export function popTo(stack: Stack, count: number) {
  if (stack.screens.length <= count) return;
  const left = stack.screens.slice(0, count);
  carryOut(replaceStack(stage.tree, { ...stack, screens: left }), 'pop', { componentId: stack.screens.at(-1)?.id });
}

/** The report names the modal as its "showModal" did, whichever of its screens asked. */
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
  // Android leaves it to the app what a tap on the current tab does.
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

/** The back key of Android, when nobody else took the press. False: the app is to be left. */
export function goBack(): boolean {
  const { stack, root } = visiblePane(stage.tree) ?? {};
  if (stack && stack.screens.length > 1) popTo(stack, stack.screens.length - 1);
  else if (stack && !root) closeModal(stack);
  else return events.backAtRoot.newestFirst().some((listener) => listener.call());
  return true;
}

/** iOS has no back key, but a swipe from the edge, which never closes a modal. False: the app is to be left. */
export function swipeBack(): boolean {
  if (isDialogOpen() || openModals.newestFirst().length) return true;
  const { stack, root } = visiblePane(stage.tree) ?? {};
  if (!stack || stack.screens.length === 1) return stack !== undefined && !root;
  popTo(stack, stack.screens.length - 1);
  return true;
}
