import { createListeners } from '../base/listeners.ts';
import type { AppearedEvent, ButtonPressedEvent, Command, CommandParams, TabSelectedEvent } from './types.ts';

export const events = {
  launched: createListeners(),
  appeared: createListeners<[AppearedEvent]>(),
  /** A listener answers whether the button was one of its screen. */
  buttonPressed: createListeners<[ButtonPressedEvent], boolean | undefined>(),
  tabSelected: createListeners<[TabSelectedEvent]>(),
  command: createListeners<[Command, CommandParams]>(),
  slow: createListeners<[isSlow: boolean]>(),
  missing: createListeners(),
  /** A listener answers whether it took the press. */
  backAtRoot: createListeners<[], boolean | undefined>(),
};

/** A listener that fails must stop neither the others nor the screens. */
export const guarded =
  <Args extends unknown[], Result>(listener: (...args: Args) => Result) =>
  (...args: Args): Result | undefined => {
    try {
      return listener(...args);
    } catch (error) {
      console.error(error);
    }
  };
