import type { ComponentType } from 'react';
import { Animated } from 'react-native';

const versions = new Map<ComponentType<any>, unknown>();

export const AnimatableManager = {
  /** The version of a component whose style takes animated values: always the same one, so that it stays mounted. */
  getAnimatable<C extends ComponentType<any>>(component: C) {
    if (!versions.has(component)) versions.set(component, Animated.createAnimatedComponent(component));
    return versions.get(component) as Animated.AnimatedComponent<C>;
  },
};
