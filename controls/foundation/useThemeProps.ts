import { createContext, useContext } from 'react';
import { ThemeManager, type ThemeScope } from './ThemeManager.ts';

export const ThemeContext = createContext<ThemeScope>({});

/** The properties that a control is drawn with: the caller's, joined with the presets for its name. */
export function useThemeProps<P extends object>(
  component: { displayName?: string; defaultProps?: Partial<P> },
  props: P,
): P {
  const scope = useContext(ThemeContext);
  return ThemeManager.themeProps(component.displayName ?? '', props, scope, component.defaultProps);
}
