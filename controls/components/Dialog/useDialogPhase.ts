import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

export type DialogPhase = 'closed' | 'open' | 'closing';

/**
 * After the user has dismissed the dialog, it stays closed until the parent has set `visible` to false and back to
 * true. It never reopens before it has finished closing.
 */
export function useDialogPhase(visible: boolean, onDismiss?: () => void, onDialogDismissed?: () => void) {
  const [phase, setPhase] = useState<DialogPhase>('closed');
  const [dismissed, setDismissed] = useState(false);
  const shouldBeOpen = visible && !dismissed;

  useEffect(() => {
    if (!visible) setDismissed(false);
  }, [visible]);

  const reportDismissed = useEffectEvent(() => onDialogDismissed?.());
  const wasClosing = useRef(false);
  useEffect(() => {
    if (phase === 'closed' && wasClosing.current) reportDismissed();
    wasClosing.current = phase === 'closing';
  }, [phase]);

  useEffect(() => {
    if (shouldBeOpen && phase === 'closed') setPhase('open');
    if (!shouldBeOpen && phase === 'open') setPhase('closing');
  }, [shouldBeOpen, phase]);

  const onClosed = useCallback(() => setPhase('closed'), []);

  return {
    phase: phase === 'open' && !shouldBeOpen ? ('closing' as const) : phase,
    dismiss() {
      if (phase !== 'open' || dismissed) return;
      setDismissed(true);
      onDismiss?.();
    },
    /** Call this when the closing animation has ended. */
    onClosed,
  };
}
