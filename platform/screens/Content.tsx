import { Component, type ComponentType, createElement, memo, type ReactNode } from 'react';

/** Keeps a fault, which React logs, to the screen that has it: the top bar remains, and the way back. */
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

/** The screen itself, which is drawn again only for reasons of its own. */
export const Content = memo(({ component, componentId, passProps }: ContentProps) =>
  createElement(component, { ...passProps, componentId }),
);
