/** The apps of the family. */
export type AppKind = 'commons' | 'steward' | 'workout' | 'eateries' | 'tailored' | 'sigilforge';

/** Calls the running app's function. Returns undefined if there is none. */
export type SelectFunction = <T>(choices: Partial<Record<AppKind, () => T>>) => T | undefined;

/** Requires a function for every app, so there is always a result. */
export type ExhaustiveSelectFunction = <T>(choices: Record<AppKind, () => T>) => T;

export const getSelectFunction =
  (app: AppKind): SelectFunction =>
  (choices) =>
    choices[app]?.();

export const getExhaustiveSelectFunction =
  (app: AppKind): ExhaustiveSelectFunction =>
  (choices) =>
    choices[app]();
