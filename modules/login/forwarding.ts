import { isDeprecateOldLoginEnabled } from '@vop/sign-in-kit';

/** Calls a method of the newer sign-in module instead, if the experiment says so. */
export const forwarded =
  <Args extends unknown[], Result>(id: string, own: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result> =>
    isDeprecateOldLoginEnabled() && engine.hasMethod(id)
      ? (engine.moduleRegistry.invoke(id, ...args) as Promise<Result>)
      : own(...args);
