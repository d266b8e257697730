import { Component, type ReactNode } from 'react';
import { ThemeContext } from './useThemeProps.ts';

export interface UIComponentProps {
  children?: ReactNode;
  onError?(error: unknown): void;
  /** Drawn instead of the children once they have failed. */
  renderError?: ReactNode;
}

/** Keeps a failure below it from taking its neighbours along. */
export class UIComponent extends Component<UIComponentProps, { failed: boolean }> {
  static override contextType = ThemeContext;
  static defaultProps: Pick<UIComponentProps, 'onError' | 'renderError'> = {};

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override state = { failed: false };

  override componentDidCatch(error: unknown) {
    this.props.onError?.(error);
  }

  override render() {
    return this.state.failed ? this.props.renderError : this.props.children;
  }
}
