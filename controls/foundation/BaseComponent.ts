/*
 * Gives class components a `themeProps` getter that merges their props with the theme presets. The
 * merge runs again at each read, from the current props and the scope in the context, so nothing
 * has to be invalidated.
 */
import { Component, PureComponent } from 'react';
import { ThemeManager, type ThemeScope } from './ThemeManager.ts';
import { ThemeContext } from './useThemeProps.ts';

type Base = Component<any, any> & { constructor: { name: string; displayName?: string } };

function themed<P extends object>(component: Base): P {
  // Presets must be registered under this same name: the static `displayName`, or the class name
  // without one.
  const { displayName, name } = component.constructor;
  return ThemeManager.themeProps(displayName ?? name, component.props as P, component.context as ThemeScope);
}

/** Base class for components that use theme presets. */
export class BaseComponent<P extends object = object, S = object> extends Component<P, S> {
  static override contextType = ThemeContext;
  get themeProps() {
    return themed<P>(this);
  }
}

export class PureBaseComponent<P extends object = object, S = object> extends PureComponent<P, S> {
  static override contextType = ThemeContext;
  get themeProps() {
    return themed<P>(this);
  }
}
