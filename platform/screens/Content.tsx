import { Component, type ComponentType, createElement, memo, type ReactNode } from 'react';

/** Keeps an error to the screen where it happens: the top bar and the way back remain. React logs the error. */
export class Boundary extends Component<{ children: ReactNode }> {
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

/** The screen itself. It is not drawn again when only something around it changes. */
export const Content = memo(({ component, componentId, passProps }: ContentProps) =>
  createElement(component, { ...passProps, componentId }),
);
