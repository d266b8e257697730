/*
 * Decides how one screen gives way to another and describes the movement. `transitionBetween`
 * compares the keys of two panes and names a transition, which then selects a `Motion` for the
 * platform from `motions`. Each motion moves both screens at once, with the same duration and
 * easing.
 */
import type { Pane } from './tree.ts';
import type { Options } from './types.ts';

export type Transition = 'push' | 'pop' | 'present' | 'dismiss' | 'replace';

/** Returns the animation between two screens. Undefined if there is none, for example between tabs. */
export function transitionBetween(from: Pane | undefined, to: Pane & { options: Options }): Transition | undefined {
  if (!from) return undefined;
  const { animation = {} } = to.options;
  if (from.stack.key !== to.stack.key) {
    // A smaller key counts as older, so this goes back to a stack below. Leaving a modal is
    // animated, while leaving a root stack, as when switching tabs, is not.
    if (to.stack.key < from.stack.key) return from.root ? undefined : 'dismiss';
    return to.root ? undefined : 'present';
  }
  if (to.screen.key < from.screen.key) return 'pop';
  // If the stack still contains the old screen, the new one lies on top of it. If the old one is
  // gone, it has been replaced.
  const isCovered = to.stack.screens.some(({ key }) => key === from.screen.key);
  // Only an explicit `false` turns the animation off; a missing option leaves it on.
  if (isCovered) return animation.push === false ? undefined : 'push';
  return animation.stackRoot === false ? undefined : 'replace';
}

export interface Motion {
  duration: number;
  easing: string;
  /** For the outgoing screen. `to` is for the incoming one. */
  from: Keyframe[];
  to: Keyframe[];
}

/** `--end` is 1, or -1 in right-to-left layouts. */
const shiftX = (percent: number): Keyframe => ({ transform: `translateX(calc(var(--end) * ${percent}%))` });
/**
 * `shiftY(8, 0)` is 8% of the screen's own height below its place and invisible; `shiftY(0)` is in
 * place and opaque.
 */
const shiftY = (percent: number, opacity = 1): Keyframe => ({ transform: `translateY(${percent}%)`, opacity });
/**
 * For the screen that stays put while the other one moves over it or away from it.
 */
const still: Keyframe[] = [{ transform: 'none' }, { transform: 'none' }];

const swift = 'cubic-bezier(0.32, 0.72, 0, 1)';
const leaving = 'cubic-bezier(0.4, 0, 0.8, 0.4)';

const shared = {
  present: { duration: 250, easing: swift, from: still, to: [shiftY(100), shiftY(0)] },
  dismiss: { duration: 250, easing: leaving, from: [shiftY(0), shiftY(100)], to: still },
  replace: { duration: 200, easing: 'ease-out', from: still, to: [{ opacity: 0 }, { opacity: 1 }] },
};

export const motions: Record<'android' | 'ios', Record<Transition, Motion>> = {
  android: {
    ...shared,
    push: { duration: 200, easing: 'ease-out', from: still, to: [shiftY(8, 0), shiftY(0)] },
    pop: { duration: 200, easing: 'ease-in', from: [shiftY(0), shiftY(8, 0)], to: still },
  },
  ios: {
    ...shared,
    push: { duration: 350, easing: swift, from: [shiftX(0), shiftX(-30)], to: [shiftX(100), shiftX(0)] },
    pop: { duration: 350, easing: swift, from: [shiftX(0), shiftX(100)], to: [shiftX(-30), shiftX(0)] },
  },
};

/**
 * Asks on every call, so a changed system setting counts from the next animation on.
 */
export const isMotionReduced = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The CSS transition for parts that move within a screen, or "none". */
export const cssTransition = (animates = false, ...properties: string[]) =>
  animates && !isMotionReduced() ? properties.map((property) => `${property} 200ms ease-out`).join() : 'none';
