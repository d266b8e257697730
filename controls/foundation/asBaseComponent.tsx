import { type ComponentProps, type ComponentType, createElement, memo } from 'react';
import { hoistStatics } from './hoistStatics.ts';
import { UIComponent } from './UIComponent.tsx';
import { useThemeProps } from './useThemeProps.ts';

export type BaseComponentType<C extends ComponentType<any>> = C & {
  displayName: string;
  /** Presets override these. Can be set at any time. */
  defaultProps?: Partial<ComponentProps<C>>;
};

/** Adds theme presets and an error boundary. `pure` memoizes the component. */
export function asBaseComponent<C extends ComponentType<any>>(
  component: C,
  { pure = false }: { pure?: boolean } = {},
): BaseComponentType<C> {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per component, while its module loads.
  const Themed = (props: ComponentProps<C>) => (
    <UIComponent>{createElement(component, useThemeProps<ComponentProps<C>>(base, props))}</UIComponent>
  );
  const base = Object.assign(hoistStatics(pure ? memo(Themed) : Themed, component), {
    defaultProps: (component as Partial<BaseComponentType<C>>).defaultProps,
  }) as unknown as BaseComponentType<C>;
  return base;
}
