import { createContext, useContext } from 'react';
import { ThemeManager, type ThemeScope } from './ThemeManager.ts';

export const ThemeContext = createContext<ThemeScope>({});

/** Combines the caller's props with the theme presets for this component. */
export function useThemeProps<P extends object>(
  component: { displayName?: string; defaultProps?: Partial<P> },
  props: P,
): P {
  const scope = useContext(ThemeContext);
  return ThemeManager.themeProps(component.displayName ?? '', props, scope, component.defaultProps);
}
