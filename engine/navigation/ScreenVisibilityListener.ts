import { type AppearedEvent, type Command, type CommandParams, type Layout, screens } from '@vop/platform';
import { onTearDown } from '../base/tearDown.ts';
import type { VisibleScreen } from '../modules/links.ts';
import { IN_APP_NOTIFICATION } from './screenIds.ts';

/** Tracks the visible screen and the open modals. */
export class ScreenVisibilityListener {
  private currentVisibleScreen?: VisibleScreen;
  private presentedModalsCount = 0;
  /** The open modal that needs a warning before the user leaves it. */
  private dismissComponentId?: string;

  register() {
    for (const subscription of [screens.onAppeared(this.onAppeared), screens.onCommand(this.onCommand)]) {
      onTearDown(() => subscription.remove());
    }
  }

  getVisibleScreen() {
    return this.currentVisibleScreen;
  }

  shouldPresentModalDismissingWarning() {
    return this.presentedModalsCount > 0 && this.dismissComponentId !== undefined;
  }

  /** A stack needs the warning if its first screen does. */
  searchShouldShowDismissMessageInLayout({ data, children }: Layout): boolean {
    if (data.passProps?.dismissMessage) return true;
    return children[0] !== undefined && this.searchShouldShowDismissMessageInLayout(children[0]);
  }

  private onAppeared = ({ type, componentId: id, componentName: name, passProps }: AppearedEvent) => {
    if (type !== 'Component') return;
    // The notification card only covers a part of the screen below, which remains the visible one.
    if (name === IN_APP_NOTIFICATION) return;
    this.currentVisibleScreen = { id, name, passProps: passProps as VisibleScreen['passProps'] };
  };

  private onCommand = (name: Command, { layout, componentId }: CommandParams) => {
    if (name === 'showModal') {
      this.presentedModalsCount++;
      if (layout && this.searchShouldShowDismissMessageInLayout(layout)) this.dismissComponentId = layout.id;
    } else if (name === 'dismissModal') {
      this.presentedModalsCount--;
      if (componentId === this.dismissComponentId) this.dismissComponentId = undefined;
    } else if (name === 'dismissAllModals') {
      this.presentedModalsCount = 0;
      this.dismissComponentId = undefined;
    }
  };
}
