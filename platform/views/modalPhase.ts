import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from '../base/idle.ts';

/**
 * How much of a modal is rendered. A prepared modal first opens as it is ("revealed"), and renders completely
 * afterwards, so that the user sees something immediately.
 */
type Phase = 'absent' | 'prepared' | 'revealed' | 'whole';

export function useModalPhase(visible: boolean, isPrepared?: boolean) {
  const [phase, setPhase] = useState<Phase>('absent');
  if (visible && phase === 'absent') setPhase('whole');
  if (visible && phase === 'prepared') setPhase('revealed');

  useEffect(() => {
    if (phase === 'revealed') startTransition(() => setPhase('whole'));
    if (phase !== 'absent' || !isPrepared) return;
    let isWanted = true;
    whenIdle().then(() => isWanted && startTransition(() => setPhase('prepared')), console.error);
    return () => {
      isWanted = false;
    };
  }, [phase, isPrepared]);

  return { phase, remove: () => setPhase('absent') };
}
