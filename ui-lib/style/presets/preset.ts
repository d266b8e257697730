import type { Preset, ThemeScope } from '@vop/controls';

/** Presets by the display name of the component. Defaults give way to the caller's properties, forced ones do not. */
export interface Presets {
  defaults?: Record<string, Preset>;
  forced?: Record<string, Preset>;
}

/** Properties are the caller's, whose types the presets for thin controls do not know. */
export type Props = Record<string, any>;
export type Scope = ThemeScope;

/** Gives the same result, the same object too, while the arguments are the same as at the last call. */
export function keepLast<Args extends unknown[], Result>(make: (...args: Args) => Result): (...args: Args) => Result {
  let last: { args: Args; result: Result } | undefined;
  return (...args) => {
    if (!last?.args.every((arg, index) => Object.is(arg, args[index]))) last = { args, result: make(...args) };
    return last.result;
  };
}
