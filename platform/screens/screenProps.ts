/** The props that each screen is opened with, by its id. The module that registers a screen merges its props in here. */
// biome-ignore lint/suspicious/noEmptyInterface: it is merged into.
export interface ScreenProps {}

/** Screens that no module has declared accept any props. */
export type PropsOf<Id extends string> = Id extends keyof ScreenProps ? ScreenProps[Id] : object;
