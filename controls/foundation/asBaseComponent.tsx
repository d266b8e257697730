import { type ComponentProps, type ComponentType, createElement, memo } from 'react';
import { UIComponent } from './UIComponent.tsx';
import { useThemeProps } from './useThemeProps.ts';

export type BaseComponentType<C extends ComponentType<any>> = C & {
  displayName: string;
  /** Weaker than every preset; may be set at any time. */
  defaultProps?: Partial<ComponentProps<C>>;
};

/** React reads these of a component itself; on another component they mean something else, or nothing. */
const OF_REACT = new Set(['$$typeof', 'type', 'compare', 'render', 'contextType', 'getDerivedStateFromProps']);

/** Gives a component its presets and puts an error boundary around it. With `pure` it redraws on changes only. */
export function asBaseComponent<C extends ComponentType<any>>(
  component: C,
  { pure = false }: { pure?: boolean } = {},
): BaseComponentType<C> {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per component, while its module loads.
  const Themed = (props: ComponentProps<C>) => (
    <UIComponent>{createElement(component, useThemeProps<ComponentProps<C>>(base, props))}</UIComponent>
  );
  const statics = Object.entries(component).filter(([name]) => !OF_REACT.has(name));
  const base = Object.assign(pure ? memo(Themed) : Themed, Object.fromEntries(statics), {
    displayName: component.displayName ?? component.name,
  }) as unknown as BaseComponentType<C>;
  return base;
}
