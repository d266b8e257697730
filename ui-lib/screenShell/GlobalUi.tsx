/*
 * Draws the toast, footer and action sheet described by the global store, and renders again when
 * the store changes. The action sheet also reports back which request is on screen, because the
 * store has to know whether a dismissed sheet can announce its own closing.
 */
import { Toast } from '@vop/controls';
import { useEffect, useLayoutEffect, useState } from 'react';
import { GlobalUiStore, useGlobalUi } from './GlobalUiStore.tsx';

/** Rendered by every screen, so that a toast stays when its screen closes. The store handles the timer. */
export function GlobalToast() {
  const request = useGlobalUi(GlobalUiStore.getGlobalToastProps);
  const number = useGlobalUi(GlobalUiStore.getToastNumber);
  // A new number remounts the toast even if its text is the same. `autoDismiss` is cleared after
  // the spread, otherwise the request's value would get through.
  return <Toast key={number} {...request} autoDismiss={undefined} />;
}

export function GlobalFooter() {
  const { visible, renderFooter } = useGlobalUi(GlobalUiStore.getGlobalFooterProps);
  return visible && renderFooter ? renderFooter() : null;
}

const loadActionSheet = () => import('../components/ActionSheet/ActionSheet.tsx');
type ActionSheet = Awaited<ReturnType<typeof loadActionSheet>>['ActionSheet'];

/** Rendered by the current screen only. Its code loads when the first sheet opens. */
export function GlobalActionSheet({ componentId }: { componentId: string }) {
  const request = useGlobalUi(GlobalUiStore.getGlobalActionSheetProps);
  const isCurrent = useGlobalUi(GlobalUiStore.getCurrentScreenId) === componentId;
  const [ActionSheet, setActionSheet] = useState<ActionSheet>();

  useEffect(() => {
    if (!isCurrent || !request.visible || ActionSheet) return;
    let isActive = true;
    // The component is wrapped in a function because React would call a bare one as a state
    // updater.
    loadActionSheet().then(
      (module) => isActive && setActionSheet(() => module.ActionSheet),
      (error: unknown) => {
        console.error('Cannot load the action sheet', error);
        // Ends the request, so that its opener isn't left waiting for a sheet that can't appear.
        if (isActive) request.onDismiss?.('canceled');
      },
    );
    return () => {
      isActive = false;
    };
  }, [isCurrent, request, ActionSheet]);

  // The cleanup withdraws the report when the request changes, another screen becomes current or
  // this one unmounts.
  useLayoutEffect(() => {
    if (!isCurrent || !request.visible || !ActionSheet) return;
    GlobalUiStore.setShownActionSheet(request);
    return () => GlobalUiStore.setShownActionSheet(undefined);
  }, [isCurrent, request, ActionSheet]);

  return isCurrent && ActionSheet ? <ActionSheet {...request} /> : null;
}
