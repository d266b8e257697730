import { LayoutAnimation, screens } from '@vop/platform';
import { useLatest } from '@vop/ui-lib';
import { useLayoutEffect, useRef, useState } from 'react';
import type { ConnectivityErrorType, RequireConnectivity } from '../connectivityGuard.tsx';
import { ErrorCodes } from '../constants.ts';
import { useSignInTools } from '../signInTools.ts';

/** Asks the server. The signal is aborted when the user leaves the screen: nothing is to follow the answer then. */
type Ask<Answer> = (signal: AbortSignal) => Promise<Answer>;

/**
 * Runs one request of a screen at a time: a press meanwhile counts for nothing. `take` gets the answer if the screen is
 * still there.
 */
export function useSubmit(requireConnectivity: RequireConnectivity, type: ConnectivityErrorType) {
  const { showErrorAlert, isLeaving } = useSignInTools();
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const [leaving] = useState(() => new AbortController());
  const { signal } = leaving;

  const latestIsLeaving = useLatest(isLeaving);
  // Not `useEffect`: after the user has left, a response could arrive before its clean-up.
  useLayoutEffect(() => {
    // At once, and not only when the screen has moved out of view.
    const commands = screens.onCommand(() => {
      if (latestIsLeaving.current()) leaving.abort();
    });
    return () => {
      commands.remove();
      leaving.abort();
    };
  }, [leaving, latestIsLeaving]);

  function setRunning(next: boolean) {
    if (signal.aborted) return;
    // Animates the button's change, and whatever the answer changes on the screen.
    LayoutAnimation.easeInEaseOut();
    isRunning.current = next;
    setIsBusy(next);
  }

  async function run<Answer>(ask: Ask<Answer>, take: (answer: Answer) => unknown) {
    if (isRunning.current) return;
    setRunning(true);
    try {
      const answer = await ask(signal);
      if (!signal.aborted) await take(answer);
    } catch (error) {
      // A refusal is an answer and does not throw, so a later step has failed.
      console.error('The sign-in was not finished:', error);
      if (!signal.aborted) showErrorAlert(ErrorCodes.INTERNAL_SERVER_ERROR);
    } finally {
      setRunning(false);
    }
  }

  /** Offline nothing starts, and the user is told. */
  const submit = async <Answer>(ask: Ask<Answer>, take: (answer: Answer) => unknown) =>
    requireConnectivity(type, () => run(ask, take));

  return { submit, run, isBusy };
}
