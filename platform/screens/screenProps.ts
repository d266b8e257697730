/** Screens of modules that only the family's other apps have. */
// biome-ignore lint/suspicious/noEmptyInterface: modules add to it.
export interface ScreensOfOtherApps {}

/** The props of each screen, by its id. Modules add the props of their screens through declaration merging. */
export interface ScreenProps extends ScreensOfOtherApps {}

/** Props that every screen accepts. */
interface CommonProps {
  /** The business that the screen belongs to. */
  businessId?: string;
}

/** Screens without declared props accept any. */
export type PropsOf<Id extends string> = Id extends keyof ScreenProps ? ScreenProps[Id] & CommonProps : object;
