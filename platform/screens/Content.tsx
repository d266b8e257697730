import { Component, type ComponentType, createElement, memo, type ReactNode } from 'react';

/** Limits an error to its screen, so that the top bar and its back button still work. React logs the error. */
export class ErrorBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  override render() {
    return !this.state.failed && this.props.children;
  }
}

interface ContentProps {
  component: ComponentType<any>;
  componentId: string;
  passProps: object;
}

/** Memoized, so that the screen doesn't render again when only its surroundings change. */
export const Content = memo(({ component, componentId, passProps }: ContentProps) =>
  createElement(component, { ...passProps, componentId }),
);
