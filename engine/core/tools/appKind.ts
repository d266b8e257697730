/** The apps of the family. Behaviour that differs between them is chosen by the kind of the running one. */
export type AppKind = 'commons' | 'steward' | 'workout' | 'eateries' | 'tailored' | 'sigilforge';

/** Runs the running app's choice; without one, the result is undefined. */
export type SelectFunction = <T>(choices: Partial<Record<AppKind, () => T>>) => T | undefined;

/** Runs the running app's choice among one for every kind. */
export type ExhaustiveSelectFunction = <T>(choices: Record<AppKind, () => T>) => T;

export const getSelectFunction =
  (app: AppKind): SelectFunction =>
  (choices) =>
    choices[app]?.();

export const getExhaustiveSelectFunction =
  (app: AppKind): ExhaustiveSelectFunction =>
  (choices) =>
    choices[app]();
