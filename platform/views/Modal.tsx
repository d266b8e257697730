import { type CSSProperties, useDeferredValue, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { createPortal } from 'react-dom';
import { type ModalProps as NativeProps, StyleSheet, View } from 'react-native';
import { hasPage } from '../base/host.ts';
import { openModals } from '../screens/BackHandler.ts';
import { CoveredContext } from '../screens/CoveredContext.ts';
import { isMotionReduced } from '../screens/motion.ts';
import { holdFocus } from './holdFocus.ts';
import { useModalPhase } from './modalPhase.ts';

export interface ModalProps extends NativeProps {
  /** Renders the hidden modal while the browser is idle, so that it opens immediately. */
  isPrepared?: boolean;
}

const entrances: Partial<Record<string, Keyframe[]>> = {
  slide: [{ transform: 'translateY(100%)' }, { transform: 'none' }],
  fade: [{ opacity: 0 }, { opacity: 1 }],
};

/** React Native's modal. Escape and the back key ask the topmost one to close. */
export function Modal({
  visible = true,
  isPrepared,
  transparent,
  animationType = 'none',
  onShow,
  onDismiss,
  onRequestClose,
  children,
  ...view
}: ModalProps) {
  const { phase, remove } = useModalPhase(visible, isPrepared);
  const isInView = phase === 'revealed' || phase === 'whole';
  const sheet = useRef<HTMLDivElement>(null);
  const dialog = useRef<View>(null);
  const lateChildren = useDeferredValue(children);
  // Read while rendering, because a field in the modal may get the focus before effects run.
  const opener = useMemo(() => (visible && hasPage() ? document.activeElement : null), [visible]);

  const requestClose = useEffectEvent(() => onRequestClose?.({} as never));
  useLayoutEffect(() => {
    if (!visible) return;
    const close = () => requestClose();
    const isTopmost = () => openModals.newestFirst()[0]?.call === close;
    function onKey(event: KeyboardEvent) {
      if (event.key !== 'Escape' || event.repeat || event.defaultPrevented || !isTopmost()) return;
      // Otherwise, the modal below would react to the same key press, because it is the topmost one by then.
      event.preventDefault();
      close();
    }
    const subscription = openModals.add(close);
    const releaseFocus = holdFocus(dialog.current as unknown as HTMLElement, opener, isTopmost);
    document.addEventListener('keydown', onKey);
    return () => {
      document.removeEventListener('keydown', onKey);
      subscription.remove();
      releaseFocus();
    };
  }, [visible, opener]);

  const arrive = useEffectEvent(() => {
    if (visible) return onShow?.({} as never);
    remove();
    onDismiss?.();
  });
  useLayoutEffect(() => {
    if (!isInView) return;
    const entrance = isMotionReduced() ? undefined : entrances[animationType];
    if (!entrance) return arrive();
    const move = sheet.current!.animate(entrance, {
      duration: 250,
      easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
      direction: visible ? 'normal' : 'reverse',
      fill: visible ? 'none' : 'forwards',
    });
    move.onfinish = () => arrive();
    return () => move.cancel();
  }, [visible, isInView, animationType]);

  if (phase === 'absent' || !hasPage()) return null;
  return createPortal(
    <div ref={sheet} inert={!visible} style={{ ...everywhere, visibility: isInView ? undefined : 'hidden' }}>
      {edge}
      <View
        {...view}
        {...(isInView && { role: 'dialog', 'aria-modal': true })}
        ref={dialog}
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, styles.dialog, !transparent && styles.opaque]}
      >
        <CoveredContext value={phase !== 'whole'}>{phase === 'whole' ? children : lateChildren}</CoveredContext>
      </View>
      {edge}
    </div>,
    document.body,
  );
}

/** Receives the focus when the Tab key leaves the dialog, so that `holdFocus` can return it. */
const edge = <View tabIndex={0} />;
const everywhere: CSSProperties = { position: 'fixed', inset: 0, height: 'var(--app-height, auto)', zIndex: 9999 };
const styles = StyleSheet.create({ dialog: { outlineWidth: 0 }, opaque: { backgroundColor: 'white' } });
