/*
 * Builds the frame that a screen of the app runs in. `withConnectionState` is the outer layer and
 * supplies `isConnected`; `VopScreen` adds the theme, orientation, shared UI and navigation events
 * around the given component. A screen takes part by calling `registerLifecycleMethods`, or, if it
 * is a class, through methods on its instance, which take precedence. The state of the lifecycle
 * methods and of the connected keyboard belongs to one mounted screen, while the current screen is
 * shared through `GlobalUiStore`.
 */
import { hoistStatics } from '@vop/controls';
import { Keyboard, type ScreenComponent, screens } from '@vop/platform';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ConnectivityBar, type ConnectivityBarProps } from '../components/ConnectivityBar/ConnectivityBar.tsx';
import { type ConnectionProps, withConnectionState } from '../services/withConnectionState.tsx';
import { useOrientation } from '../style/dimensions.ts';
import { NavigationConstants } from '../style/navigation/NavigationConstants.ts';
import { ThemeView } from '../style/ThemeView.tsx';
import { ConnectedKeyboardContext } from './ConnectedKeyboardContext.ts';
import { GlobalActionSheet, GlobalFooter, GlobalToast } from './GlobalUi.tsx';
import { GlobalUiStore } from './GlobalUiStore.tsx';
import { createLifecycle, type LifecycleMethods, type RegisterLifecycleMethods } from './lifecycleMethods.ts';
import { ScreenConfig } from './ScreenConfig.ts';
import { useRegainedConnection } from './useRegainedConnection.ts';

const { DISMISS, SEARCH } = NavigationConstants.buttonsIds;

export interface VopScreenOptions {
  connectivityBarProps?: ConnectivityBarProps;
  useSafeArea?: boolean;
  backgroundColor?: string;
  /** Has no effect in browsers, where gestures don't need a root view. */
  useGestureHandlerHOC?: boolean;
}

/** The props that the wrapper adds. */
export interface VopScreenProps extends ConnectionProps {
  componentId: string;
  orientation: ReturnType<typeof useOrientation>;
  registerLifecycleMethods: RegisterLifecycleMethods;
}

interface OwnProps extends ConnectionProps {
  componentId: string;
  /** The business that the screen belongs to. */
  businessId?: string;
}

/** Lifecycle methods that a class screen may have. */
type Instance = Partial<Pick<LifecycleMethods, 'shouldDismissModal' | 'onDismissModal'>>;

const HINTS = {
  shouldDismissModal: 'please use registerLifecycleMethods.',
  onDismissModal: 'please use registerLifecycleMethods instead.',
};

/**
 * For function components the instance is null, so nothing is logged.
 */
function warnAboutDeprecatedMethods(instance: Instance | null) {
  for (const name of ['shouldDismissModal', 'onDismissModal'] as const) {
    if (typeof instance?.[name] !== 'function') continue;
    console.error(
      `asVopScreen will deprecate '${name}', ${HINTS[name]} check our WIKI for more info (ui-lib/screenShell/lifecycleMethods.ts)`,
    );
  }
}

/**
 * Turns a component into a screen: with its business's theme, the shared toast, action sheet and footer, the
 * connectivity bar, and a working close button.
 */
export function asVopScreen(Screen: ScreenComponent, options: VopScreenOptions = {}): ScreenComponent {
  const { connectivityBarProps, useSafeArea, backgroundColor } = options;
  // React marks class components on their prototype. Only these get the ref, because their
  // instance may have lifecycle methods.
  const isClass = Boolean(Screen.prototype?.isReactComponent);

  function VopScreen(props: OwnProps) {
    const { componentId, businessId, isConnected } = props;
    const orientation = useOrientation();
    // Keeps the theme of the first render: a later change of `businessId` has no effect on a
    // mounted screen.
    const [themeId] = useState(ScreenConfig.injectTheme ? businessId : undefined);
    // `methods` stays the same object and registering changes it in place, so the handlers below
    // call the newest methods without subscribing again.
    const [{ methods, registerLifecycleMethods }] = useState(createLifecycle);
    const instance = useRef<Instance>(null);
    const [hasConnectedKeyboard, setHasConnectedKeyboard] = useState(false);
    // The context value changes only when the flag does, so other renders of the screen don't
    // update its consumers. The flag is never set back to false.
    const keyboard = useMemo(
      () => ({ hasConnectedKeyboard, addConnectedKeyboard: () => setHasConnectedKeyboard(true) }),
      [hasConnectedKeyboard],
    );

    useRegainedConnection(isConnected, () => methods.onRegainConnectivity());
    useEffect(() => warnAboutDeprecatedMethods(instance.current), []);
    // A layout effect subscribes before the browser paints, earlier than the other effects here,
    // so that an early appeared event isn't missed.
    useLayoutEffect(() => {
      const subscription = screens.onAppeared(() => GlobalUiStore.setCurrentScreen(componentId), componentId);
      return () => subscription.remove();
    }, [componentId]);

    useEffect(() => {
      // The order matters: `onDismissModal` reports the press even if the modal stays, and only
      // then is `shouldDismissModal` asked. If it returns false, the keyboard stays open too.
      async function dismiss() {
        const own = instance.current;
        if (own?.onDismissModal) own.onDismissModal();
        else methods.onDismissModal();
        if (!(own?.shouldDismissModal ? own.shouldDismissModal() : methods.shouldDismissModal())) return;
        Keyboard.dismiss();
        // `modalDidDismiss` must wait for this. If the dismissal fails, it isn't called and the
        // error is logged by the button handler.
        await screens.dismissModal(componentId);
        methods.modalDidDismiss();
      }
      const subscription = screens.onButtonPressed(componentId, ({ buttonId }) => {
        if (buttonId === DISMISS) dismiss().catch(console.error);
        // Pressing search hides the top bar of this screen only.
        if (buttonId === SEARCH) screens.mergeOptions(componentId, { topBar: { visible: false, animate: true } });
      });
      return () => subscription.remove();
    }, [componentId, methods]);

    return (
      <>
        <ThemeView
          themeId={themeId}
          useTabletView
          fullWidth={false}
          useSafeArea={useSafeArea}
          backgroundColor={backgroundColor}
          style={{ flex: 1 }}
        >
          <ConnectedKeyboardContext value={keyboard}>
            <Screen
              orientation={orientation}
              registerLifecycleMethods={registerLifecycleMethods}
              {...props}
              ref={isClass ? instance : undefined}
            />
          </ConnectedKeyboardContext>
          <GlobalActionSheet componentId={componentId} />
          <GlobalToast />
        </ThemeView>
        <GlobalFooter />
        {!hasConnectedKeyboard && <ConnectivityBar {...connectivityBarProps} />}
      </>
    );
  }
  // Static properties of the screen are carried over to the wrapper, so code that reads them from
  // the component still finds them.
  return withConnectionState(hoistStatics(VopScreen, Screen));
}
