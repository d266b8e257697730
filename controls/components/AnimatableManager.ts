import type { ComponentType } from 'react';
import { Animated } from 'react-native';

const versions = new Map<ComponentType<any>, unknown>();

export const AnimatableManager = {
  /** Returns a version of the component that accepts animated styles. Always the same one, so that it stays mounted. */
  getAnimatable<C extends ComponentType<any>>(component: C) {
    if (!versions.has(component)) versions.set(component, Animated.createAnimatedComponent(component));
    return versions.get(component) as Animated.AnimatedComponent<C>;
  },
};
