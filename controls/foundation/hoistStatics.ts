import type { ComponentType } from 'react';

/** React reads these of a component itself; on another component they mean something else, or nothing. */
const OF_REACT = new Set([
  '$$typeof',
  'type',
  'compare',
  'render',
  'contextType',
  'defaultProps',
  'getDerivedStateFromProps',
  'getDerivedStateFromError',
]);

/** Carries a component's statics over to its wrapper: enumerations, navigation options, its name. */
export function hoistStatics<W extends ComponentType<any>, C extends ComponentType<any>>(wrapper: W, component: C) {
  const statics = Object.entries(component).filter(([name]) => !OF_REACT.has(name));
  const displayName = component.displayName ?? component.name;
  return Object.assign(wrapper, Object.fromEntries(statics), { displayName }) as W & Omit<C, keyof W>;
}
