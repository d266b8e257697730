import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from '../base/idle.ts';

/**
 * How much of a modal is rendered. A prepared modal first opens as it is ("revealed"), and renders completely
 * afterwards, so that the user sees something immediately.
 */
type Stage = 'absent' | 'prepared' | 'revealed' | 'whole';

export function useModalStage(visible: boolean, isPrepared?: boolean) {
  const [stage, setStage] = useState<Stage>('absent');
  if (visible && stage === 'absent') setStage('whole');
  if (visible && stage === 'prepared') setStage('revealed');

  useEffect(() => {
    if (stage === 'revealed') startTransition(() => setStage('whole'));
    if (stage !== 'absent' || !isPrepared) return;
    let isWanted = true;
    whenIdle().then(() => isWanted && startTransition(() => setStage('prepared')), console.error);
    return () => {
      isWanted = false;
    };
  }, [stage, isPrepared]);

  return { stage, remove: () => setStage('absent') };
}
