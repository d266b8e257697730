import type { ReactNode } from 'react';

interface HostedComponentProps {
  /** The id of a component from another module. */
  id: string;
  /** The component's props. */
  with?: object;
  /** Shown if the app doesn't have that module. */
  fallback?: ReactNode;
}

export function HostedComponent({ id, with: props, fallback = null }: HostedComponentProps) {
  const { moduleRegistry } = engine;
  const Component = moduleRegistry.hasComponent(id) ? moduleRegistry.component(id) : undefined;
  return Component ? <Component {...props} /> : fallback;
}
