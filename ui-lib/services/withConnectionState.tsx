import { hoistStatics } from '@vop/controls';
import { type ConnectionStatus, useStore } from '@vop/platform';
import { type ComponentProps, type ComponentType, createElement, useEffect, useRef } from 'react';

export interface ConnectionProps {
  isConnected: boolean;
}

export interface ConnectionListenerProps {
  /** Called at each change. */
  onConnectionChange?(isConnected: boolean): void;
}

const notRead: ConnectionStatus = { type: 'unknown', isConnected: false, isInternetReachable: false, details: null };

/** The connection as the engine knows it; the engine puts its own functions in place of these when it starts. */
const source = {
  fetchConnectionState: (): ConnectionStatus => notRead,
  /** The listener is called when `isConnected` changes. The result removes it. */
  registerConnectionListener:
    (_listener: (status: ConnectionStatus) => void): (() => void) =>
    () => {},
};

/** Until the connection has first been read it counts as there, or every start would flash an offline notice. */
function isConnectedNow() {
  const { type, isConnected } = withConnectionState.fetchConnectionState();
  return type === 'unknown' || isConnected;
}

const subscribe = (listener: () => void) => withConnectionState.registerConnectionListener(listener);

/** Gives a component `isConnected`, and draws it anew when that changes. */
function wrap<C extends ComponentType<any>>(Component: C) {
  function WithConnectionState(props: Omit<ComponentProps<C>, keyof ConnectionProps> & ConnectionListenerProps) {
    const isConnected = useStore(subscribe, isConnectedNow);
    const reported = useRef(isConnected);
    const { onConnectionChange } = props;

    useEffect(() => {
      if (reported.current === isConnected) return;
      reported.current = isConnected;
      onConnectionChange?.(isConnected);
    }, [isConnected, onConnectionChange]);

    return createElement(Component, { ...props, isConnected });
  }
  return hoistStatics(WithConnectionState, Component);
}

export const withConnectionState = Object.assign(wrap, source);
