import { hoistStatics } from '@vop/controls';
import { type ComponentType, type ReactNode, useContext, useEffect } from 'react';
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

/** Lets a view that stays above the keyboard carry the connectivity bar, in place of its screen. */
export function asConnectedKeyboard<P extends KeyboardViewProps>(KeyboardView: ComponentType<P>) {
  function ConnectedKeyboard(props: P) {
    const { renderContent, children } = props;
    const { addConnectedKeyboard } = useContext(ConnectedKeyboardContext);

    // biome-ignore lint/correctness/useExhaustiveDependencies: what counts is how the view was first shown.
    useEffect(() => {
      if (renderContent || children) addConnectedKeyboard?.();
    }, []);

    if (renderContent) {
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
