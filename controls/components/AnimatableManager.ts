import type { ComponentType } from 'react';
import { Animated } from 'react-native';

const versions = new Map<ComponentType<any>, unknown>();

export const AnimatableManager = {
  /** Returns the component's animated version. Always the same one: React would remount a different one. */
  getAnimatable<C extends ComponentType<any>>(component: C) {
    if (!versions.has(component)) versions.set(component, Animated.createAnimatedComponent(component));
    return versions.get(component) as Animated.AnimatedComponent<C>;
  },
};
