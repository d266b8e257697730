import type { ComponentType } from 'react';

/** Statics with a meaning for React, which only apply to the component itself. */
const REACT_STATICS = new Set([
  '$$typeof',
  'type',
  'compare',
  'render',
  'contextType',
  'defaultProps',
  'getDerivedStateFromProps',
  'getDerivedStateFromError',
]);

/** Copies a component's name and statics, such as navigation options, to its wrapper. */
export function hoistStatics<W extends ComponentType<any>, C extends ComponentType<any>>(wrapper: W, component: C) {
  const statics = Object.entries(component).filter(([name]) => !REACT_STATICS.has(name));
  const displayName = component.displayName ?? component.name;
  return Object.assign(wrapper, Object.fromEntries(statics), { displayName }) as W & Omit<C, keyof W>;
}
