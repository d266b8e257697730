/*
 * Gathers button ids and command ids from `NavigationConstants` into one flat object. The values
 * are copied when the module loads, so `NavigationConstants` stays the only place that defines
 * them.
 */
import { NavigationConstants } from '../style/navigation/NavigationConstants.ts';

const { buttonsIds, commands } = NavigationConstants;

export const Ids = {
  BACK_BUTTON_ID: buttonsIds.POP,
  MODAL_DISMISS_BUTTON_ID: buttonsIds.DISMISS,
  SEARCH_BUTTON_ID: buttonsIds.SEARCH,
  SHOW_MODAL_COMMAND_ID: commands.SHOW_MODAL,
  DISMISS_MODAL_COMMAND_ID: commands.DISMISS_MODAL,
  DISMISS_ALL_MODALS_COMMAND_ID: commands.DISMISS_ALL_MODALS,
  PUSH_COMMAND_ID: commands.PUSH,
  POP_COMMAND_ID: commands.POP,
  SET_STACK_ROOT_COMMAND_ID: commands.SET_STACK_ROOT,
  SET_ROOT_COMMAND_ID: commands.SET_ROOT,
};
