/** The apps of the family. Behaviour that differs between them is chosen by the kind of the running one. */
export type AppKind = 'commons' | 'steward' | 'workout' | 'eateries' | 'tailored' | 'sigilforge';

/** Calls the function given for the running app. Gives undefined if there is none. */
export type SelectFunction = <T>(choices: Partial<Record<AppKind, () => T>>) => T | undefined;

/** The same with a function for every app, so there is always a result. */
export type ExhaustiveSelectFunction = <T>(choices: Record<AppKind, () => T>) => T;

export const getSelectFunction =
  (app: AppKind): SelectFunction =>
  (choices) =>
    choices[app]?.();

export const getExhaustiveSelectFunction =
  (app: AppKind): ExhaustiveSelectFunction =>
  (choices) =>
    choices[app]();
