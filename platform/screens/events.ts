import { createListeners } from '../base/listeners.ts';
import type { AppearedEvent, ButtonPressedEvent, Command, CommandParams, TabSelectedEvent } from './types.ts';

export const events = {
  launched: createListeners(),
  appeared: createListeners<[AppearedEvent]>(),
  /** Listeners return true if they have handled the button. */
  buttonPressed: createListeners<[ButtonPressedEvent], boolean | undefined>(),
  tabSelected: createListeners<[TabSelectedEvent]>(),
  command: createListeners<[Command, CommandParams]>(),
  slow: createListeners<[isSlow: boolean]>(),
  missing: createListeners(),
  /** Listeners return true if they have handled the press. */
  backAtRoot: createListeners<[], boolean | undefined>(),
};

/** Keeps errors in a listener from affecting other listeners or the navigation. */
export const guarded =
  <Args extends unknown[], Result>(listener: (...args: Args) => Result) =>
  (...args: Args): Result | undefined => {
    try {
      return listener(...args);
    } catch (error) {
      console.error(error);
    }
  };
