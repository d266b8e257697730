import { Assets, Image, type ToastProps, UIComponent, type UIComponentProps, View } from '@vop/controls';
import { createListeners, useStore } from '@vop/platform';
import type { ReactNode } from 'react';
import type { ActionSheetProps } from '../components/ActionSheet/ActionSheet.tsx';

interface FooterRequest {
  renderFooter?(): ReactNode;
  visible?: boolean;
}

interface GlobalUi {
  currentScreenId?: string;
  globalToastProps: ToastProps;
  /** Distinguishes a toast from the next one with the same text. */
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

/** The request of the visible sheet. */
let shownActionSheet: ActionSheetProps | undefined;

/** Hides the toast, even if its screen has changed since. */
let toastTimer: ReturnType<typeof setTimeout> | undefined;

const changes = createListeners();

function update(change: Partial<GlobalUi>) {
  state = { ...state, ...change };
  changes.emit();
}

const subscribe = (listener: () => void) => changes.add(listener).remove;

/** Renders the component again when the getter returns a new value. */
export const useGlobalUi = <T,>(getter: () => T): T => useStore(subscribe, getter);

interface ErrorBoundaryProps extends Pick<UIComponentProps, 'onError' | 'renderError'> {
  enableUI?: boolean;
}

const errorIcon = () => (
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

/** State shared by all screens: the current screen's id, the toast, the action sheet and the footer. */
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
  /** Replaces the current toast, or hides it if `visible` isn't set. */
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
    // The listener may already have shown the next toast.
    if (state.globalToastProps === request) update({ globalToastProps: { ...request, visible: false } });
  },
  setActionSheetProps,
  /** Called by the screen that renders the sheet, when it appears and disappears. */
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
        // The chosen option may already have opened the next sheet.
        if (current === opened || !current.visible) setActionSheetProps({ ...request, visible: false });
        request.onDismiss?.(reason);
      },
    };
    setActionSheetProps(opened);
  },
  /** Closes the open sheet, if there is one, and resolves with its reason for closing. */
  dismissActionSheet() {
    const request = state.globalActionSheetProps;
    if (!request.visible) return;
    return new Promise<Parameters<NonNullable<ActionSheetProps['onDismiss']>>[0]>((resolve) => {
      const onDismiss: ActionSheetProps['onDismiss'] = (reason) => {
        request.onDismiss?.(reason);
        resolve(reason);
      };
      setActionSheetProps({ ...request, visible: false, onDismiss });
      // A sheet that never became visible can't report that it has closed.
      if (request !== shownActionSheet) onDismiss('canceled');
    });
  },
  showFooter(request: Omit<FooterRequest, 'visible'>) {
    setFooterProps({ ...request, visible: true });
  },
  dismissFooter() {
    setFooterProps({ visible: false });
  },
  /** Sets the default error handling of all components. `enableUI` makes errors visible. */
  setErrorBoundaryProps({ onError, renderError, enableUI }: ErrorBoundaryProps) {
    const { defaultProps } = UIComponent;
    UIComponent.defaultProps = {
      onError: onError ?? defaultProps.onError,
      renderError: enableUI ? (renderError ?? errorIcon()) : defaultProps.renderError,
    };
  },
};

export const { toggleToast, openActionSheet, dismissActionSheet, showFooter, dismissFooter, setErrorBoundaryProps } =
  GlobalUiStore;
