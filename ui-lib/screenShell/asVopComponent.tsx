import { hoistStatics } from '@vop/controls';
import { noop } from 'es-toolkit';
import type { ComponentType } from 'react';
import { type ConnectionProps, withConnectionState } from '../services/withConnectionState.tsx';
import type { LifecycleMethods } from './lifecycleMethods.ts';
import { useRegainedConnection } from './useRegainedConnection.ts';

type Registration = Partial<Pick<LifecycleMethods, 'onRegainConnectivity'>>;

/** The props that the wrapper adds. */
export interface VopComponentProps extends ConnectionProps {
  /** Shared by all instances: the last registration wins. */
  registerLifecycleMethods(methods?: Registration): void;
}

/** Lets components other than screens react when the connection is back. */
export function asVopComponent<P extends object>(Component: ComponentType<P>) {
  let onRegainConnectivity = noop;
  const registerLifecycleMethods: VopComponentProps['registerLifecycleMethods'] = (methods) => {
    onRegainConnectivity = methods?.onRegainConnectivity ?? noop;
  };

  function VopComponent(props: Omit<P, keyof VopComponentProps> & ConnectionProps) {
    useRegainedConnection(props.isConnected, () => onRegainConnectivity());
    return <Component {...({ registerLifecycleMethods, ...props } as unknown as P)} />;
  }
  return withConnectionState(hoistStatics(VopComponent, Component));
}
