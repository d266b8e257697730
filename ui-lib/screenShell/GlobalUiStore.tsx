import { Assets, Image, type ToastProps, UIComponent, type UIComponentProps, View } from '@vop/controls';
import { useStore } from '@vop/platform';
import type { ReactNode } from 'react';
import type { ActionSheetProps } from '../components/ActionSheet/ActionSheet.tsx';

interface FooterRequest {
  renderFooter?(): ReactNode;
  visible?: boolean;
}

interface GlobalUi {
  currentScreenId?: string;
  globalToastProps: ToastProps;
  /** Counts the toasts shown, to tell one from the next with the same text. */
  toastNumber: number;
  globalActionSheetProps: ActionSheetProps;
  globalFooterProps: FooterRequest;
}

let state: GlobalUi = {
  globalToastProps: {},
  toastNumber: 0,
  globalActionSheetProps: { visible: false },
  globalFooterProps: { visible: false },
};

/** The request whose sheet is in view. */
let shownActionSheet: ActionSheetProps | undefined;

/** Ends the toast's time, which runs on while the screens that draw it come and go. */
let toastTimer: ReturnType<typeof setTimeout> | undefined;

const listeners = new Set<() => void>();

function update(change: Partial<GlobalUi>) {
  state = { ...state, ...change };
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Draws the component anew when what the getter gives has changed. */
export const useGlobalUi = <T,>(getter: () => T): T => useStore(subscribe, getter);

interface ErrorBoundaryProps extends Pick<UIComponentProps, 'onError' | 'renderError'> {
  enableUI?: boolean;
}

const failureSign = () => (
  <View center>
    <Image source={Assets.icons.general.loadingError} />
  </View>
);

function setActionSheetProps(globalActionSheetProps: ActionSheetProps) {
  update({ globalActionSheetProps });
  return globalActionSheetProps;
}

function setFooterProps(globalFooterProps: FooterRequest) {
  update({ globalFooterProps });
  return globalFooterProps;
}

/** What all screens share: which of them is current, the toast, the action sheet, the footer. */
export const GlobalUiStore = {
  getCurrentScreenId: () => state.currentScreenId,
  getGlobalToastProps: () => state.globalToastProps,
  getToastNumber: () => state.toastNumber,
  getGlobalActionSheetProps: () => state.globalActionSheetProps,
  getGlobalFooterProps: () => state.globalFooterProps,

  setCurrentScreen(currentScreenId: string) {
    update({ currentScreenId });
    return currentScreenId;
  },
  /** Shows the toast in place of the one before; without `visible` it only takes that one away. */
  toggleToast(globalToastProps: ToastProps) {
    const { visible, autoDismiss } = globalToastProps;
    clearTimeout(toastTimer);
    if (visible && autoDismiss) toastTimer = setTimeout(GlobalUiStore.dismissToast, autoDismiss);
    update({ globalToastProps, toastNumber: state.toastNumber + (visible ? 1 : 0) });
  },
  dismissToast() {
    clearTimeout(toastTimer);
    const request = state.globalToastProps;
    request.onDismiss?.();
    // The listener may have raised the next toast.
    if (state.globalToastProps === request) update({ globalToastProps: { ...request, visible: false } });
  },
  setActionSheetProps,
  /** Called by the screen that draws the sheet, when it appears and when it goes. */
  setShownActionSheet(request: ActionSheetProps | undefined) {
    shownActionSheet = request;
  },
  setFooterProps,

  openActionSheet(request: Omit<ActionSheetProps, 'visible'>) {
    const opened: ActionSheetProps = {
      ...request,
      visible: true,
      onDismiss(reason) {
        const current = state.globalActionSheetProps;
        // The chosen option may have opened the next sheet.
        if (current === opened || !current.visible) setActionSheetProps({ ...request, visible: false });
        request.onDismiss?.(reason);
      },
    };
    setActionSheetProps(opened);
  },
  /** Completes with the reason that the sheet gives for its closing; without an open sheet there is nothing to wait for. */
  dismissActionSheet() {
    const request = state.globalActionSheetProps;
    if (!request.visible) return;
    return new Promise<Parameters<NonNullable<ActionSheetProps['onDismiss']>>[0]>((resolve) => {
      const onDismiss: ActionSheetProps['onDismiss'] = (reason) => {
        request.onDismiss?.(reason);
        resolve(reason);
      };
      setActionSheetProps({ ...request, visible: false, onDismiss });
      // A sheet that never came into view cannot report its closing.
      if (request !== shownActionSheet) onDismiss('canceled');
    });
  },
  showFooter(request: Omit<FooterRequest, 'visible'>) {
    setFooterProps({ ...request, visible: true });
  },
  dismissFooter() {
    setFooterProps({ visible: false });
  },
  /** What components do when they fail. With `enableUI` the failure can be seen. */
  setErrorBoundaryProps({ onError, renderError, enableUI }: ErrorBoundaryProps) {
    const { defaultProps } = UIComponent;
    UIComponent.defaultProps = {
      onError: onError ?? defaultProps.onError,
      renderError: enableUI ? (renderError ?? failureSign()) : defaultProps.renderError,
    };
  },
};

export const { toggleToast, openActionSheet, dismissActionSheet, showFooter, dismissFooter, setErrorBoundaryProps } =
  GlobalUiStore;
