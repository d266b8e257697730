import type { ReactNode } from 'react';

interface HostedComponentProps {
  /** Of a component that another module registers. */
  id: string;
  /** Handed to the component. */
  with?: object;
  /** For an app without that module. */
  fallback?: ReactNode;
}

export function HostedComponent({ id, with: props, fallback = null }: HostedComponentProps) {
  const { moduleRegistry } = engine;
  const Component = moduleRegistry.hasComponent(id) ? moduleRegistry.component(id) : undefined;
  return Component ? <Component {...props} /> : fallback;
}
