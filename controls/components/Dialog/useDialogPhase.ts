import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '../../foundation/useLatest.ts';

export type DialogPhase = 'closed' | 'open' | 'closing';

/**
 * Joins what the parent wants with what the user does. After a dismissal by the user the dialog stays closed
 * until the parent has taken `visible` back, and it never opens anew before it has finished closing.
 */
export function useDialogPhase(visible: boolean, onDismiss?: () => void, onDialogDismissed?: () => void) {
  const [phase, setPhase] = useState<DialogPhase>('closed');
  const [dismissed, setDismissed] = useState(false);
  const wanted = visible && !dismissed;

  useEffect(() => {
    if (!visible) setDismissed(false);
  }, [visible]);

  const report = useLatest(onDialogDismissed);
  const wasClosing = useRef(false);
  useEffect(() => {
    if (phase === 'closed' && wasClosing.current) report.current?.();
    wasClosing.current = phase === 'closing';
  }, [phase, report]);

  useEffect(() => {
    if (wanted && phase === 'closed') setPhase('open');
    if (!wanted && phase === 'open') setPhase('closing');
  }, [wanted, phase]);

  const closed = useCallback(() => setPhase('closed'), []);

  return {
    phase: phase === 'open' && !wanted ? ('closing' as const) : phase,
    dismiss() {
      if (phase !== 'open' || dismissed) return;
      setDismissed(true);
      onDismiss?.();
    },
    /** To be called when the dialog is out of sight. */
    closed,
  };
}
