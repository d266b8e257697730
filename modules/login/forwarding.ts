import { isDeprecateOldLoginEnabled } from '@vop/sign-in-kit';

/** Leaves the work to a method of the newer sign-in module, once that one is to take over. */
export const forwarded =
  <Args extends unknown[], Result>(id: string, own: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result> =>
    isDeprecateOldLoginEnabled() && engine.hasMethod(id)
      ? (engine.invoke(id, ...args) as Promise<Result>)
      : own(...args);
