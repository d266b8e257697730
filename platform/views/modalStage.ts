import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from '../base/idle.ts';

/**
 * How much there is of a modal. What has been prepared is at first revealed just as it is. Drawing it anew would keep the
 * user waiting, and follows as soon as the user can see something.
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
