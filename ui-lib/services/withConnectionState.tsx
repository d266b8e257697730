import { hoistStatics } from '@vop/controls';
import { type ConnectionStatus, useStore } from '@vop/platform';
import { type ComponentProps, type ComponentType, createElement, useEffect, useRef } from 'react';

export interface ConnectionProps {
  isConnected: boolean;
}

export interface ConnectionListenerProps {
  onConnectionChange?(isConnected: boolean): void;
}

const unknownStatus: ConnectionStatus = {
  type: 'unknown',
  isConnected: false,
  isInternetReachable: false,
  details: null,
};

/** The engine replaces these functions with its own when it starts. */
const source = {
  fetchConnectionState: (): ConnectionStatus => unknownStatus,
  /** Calls the listener when `isConnected` changes. Returns a function that removes it. */
  registerConnectionListener:
    (_listener: (status: ConnectionStatus) => void): (() => void) =>
    () => {},
};

/** Assumes a connection until the first reading. Otherwise every start would briefly show an offline message. */
function isConnectedNow() {
  const { type, isConnected } = withConnectionState.fetchConnectionState();
  return type === 'unknown' || isConnected;
}

const subscribe = (listener: () => void) => withConnectionState.registerConnectionListener(listener);

/** Adds the prop `isConnected`. */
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
