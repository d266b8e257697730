/*
 * Joins the drawings with their player settings and exposes them as one object whose values are
 * built on first read. Reading a name runs its settings builder and its drawing function, turns
 * the drawing into Lottie text with `toText`, and keeps the result for later reads. The two star
 * entries skip the settings and hold parsed JSON instead of a template.
 */
import { Colors } from '@vop/controls';
import { blackStar, drawings, ratingStar } from './drawings.ts';
import { toText } from './lottie.ts';

export interface AnimationTemplate {
  /** Defaults for the player. */
  config: {
    width: number;
    height: number;
    /** The length of one run, in milliseconds. */
    duration?: number;
    /** Replaces "[COLOR]" in the template, or "[COLOR1]" and "[COLOR2]" if there are two. */
    color?: string | readonly [string, string];
    loop?: boolean;
  };
  /** Lottie JSON with placeholders such as "[COLOR]" instead of color values. */
  template: string;
}

type Config = AnimationTemplate['config'];
type Name = keyof typeof drawings;

const square = (side: number, config: Omit<Config, 'width' | 'height'> = {}): Config => ({
  width: side,
  height: side,
  ...config,
});

const loader = (duration: number) => () => square(75, { duration, color: [Colors.dark10, Colors.dark60] });

/**
 * The `Record<Name, …>` type makes a drawing without settings a compile error. The entries are
 * functions so that `Colors` is read when an animation is first used, not when this module loads.
 */
const configs: Record<Name, () => Config> = {
  bell: () => square(24, { duration: 1250, color: Colors.white }),
  bellDark: () => square(24, { duration: 1250 }),
  bellOutline: () => square(24, { duration: 1250, color: Colors.grey10 }),
  check: () => square(75, { duration: 1000, color: Colors.blue30 }),
  typingIndicator: () => ({ width: 57, height: 33, duration: 1350, loop: true }),
  emailSent: () => ({ width: 260, height: 160, duration: 2500 }),
  emailSentLong: () => ({ width: 260, height: 160, duration: 3600 }),
  outlinedHeart: () => square(40),
  outlinedStar: () => square(40),
  success: () => ({ width: 260, height: 160, duration: 2000 }),
  loaderPending: loader(2000),
  loaderPendingSmall: loader(2000),
  loaderPendingMedium: loader(2000),
  loaderProgress: loader(1000),
  loaderProgressSmall: loader(1000),
  loaderProgressMedium: loader(1000),
  progressBar: () => ({ width: 1200, height: 37, duration: 375, loop: true }),
  progressCircle: () => square(100, { duration: 2000, color: Colors.primary }),
  progressCircleOverlap: () => square(100, { duration: 2000, color: Colors.primary }),
  checkmark: () => square(100, { duration: 2000, color: Colors.primary }),
};

/** Creates each value when it is first read. */
function lazily<T extends object>(builders: { [K in keyof T]: () => T[K] }): T {
  const record = {} as T;
  for (const [name, build] of Object.entries<() => unknown>(builders)) {
    let value: unknown;
    // `value` is declared inside the loop, so every getter has its own cache and later reads
    // return the same object. Enumerating the values, as `Object.entries` or a spread does, runs
    // all the builders at once.
    Object.defineProperty(record, name, { enumerable: true, get: () => (value ??= build()) });
  }
  return record;
}

const templates = Object.fromEntries(
  Object.entries(configs).map(([name, config]) => [
    name,
    (): AnimationTemplate => ({ config: config(), template: toText(drawings[name as Name]()) }),
  ]),
) as Record<Name, () => AnimationTemplate>;

export interface Animations extends Record<Name, AnimationTemplate> {
  /** @deprecated Use `bellOutline`. */
  bellDark: AnimationTemplate;
  /** Parsed animations, for use with the platform's own player. */
  star: object;
  outlinedStarBlack: object;
}

export const animations = lazily<Animations>({
  ...templates,
  // Parsing works only for drawings with fixed hex colors: `toText` removes the quotes around
  // "[COLOR]", and what remains is not valid JSON until a color is filled in.
  star: () => JSON.parse(toText(ratingStar())),
  outlinedStarBlack: () => JSON.parse(toText(blackStar())),
});
