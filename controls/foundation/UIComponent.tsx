import { Component, type ReactNode } from 'react';
import { ThemeContext } from './useThemeProps.ts';

export interface UIComponentProps {
  children?: ReactNode;
  onError?(error: unknown): void;
  /** Replaces the children after an error. */
  renderError?: ReactNode;
}

/** An error boundary, so that one failing component doesn't affect others. */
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
