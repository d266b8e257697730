/*
 * Wraps a keyboard view so that the connectivity bar is rendered inside it, after its content. On
 * mount, the wrapper calls `addConnectedKeyboard` from the context, which lets the surrounding
 * screen leave out its own bar. The content comes from `renderContent` or else from `children`,
 * and a view with neither is rendered without a bar.
 */
import { hoistStatics } from '@vop/controls';
import { type ComponentType, type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { ConnectivityBar } from '../components/ConnectivityBar/ConnectivityBar.tsx';
import { TabletView } from '../style/TabletView.tsx';
import { ConnectedKeyboardContext } from './ConnectedKeyboardContext.ts';

interface KeyboardViewProps {
  renderContent?(props: any): ReactNode;
  children?: ReactNode;
}

const bar = (
  <TabletView>
    <ConnectivityBar />
  </TabletView>
);

/** Adds the connectivity bar to a view above the keyboard. The screen then hides its own bar. */
export function asConnectedKeyboard<P extends KeyboardViewProps>(KeyboardView: ComponentType<P>) {
  function ConnectedKeyboard(props: P) {
    const { renderContent, children } = props;
    const { addConnectedKeyboard } = useContext(ConnectedKeyboardContext);

    // A view without content doesn't register: it shows no bar, so the screen must keep its own.
    const register = useEffectEvent(() => {
      if (renderContent || children) addConnectedKeyboard?.();
    });
    useEffect(() => register(), []);

    if (renderContent) {
      // `renderContent` gets the wrapper's props, whatever the keyboard view passes when it calls
      // this.
      const withBar = () => (
        <>
          {renderContent(props)}
          {bar}
        </>
      );
      return <KeyboardView {...props} renderContent={withBar} />;
    }
    if (!children) return <KeyboardView {...props} />;
    return (
      <KeyboardView {...props}>
        {children}
        {bar}
      </KeyboardView>
    );
  }
  return hoistStatics(ConnectedKeyboard, KeyboardView);
}
