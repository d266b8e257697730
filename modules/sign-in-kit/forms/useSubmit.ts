import { LayoutAnimation, screens } from '@vop/platform';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { ConnectivityErrorType, RequireConnectivity } from '../connectivityGuard.tsx';
import { ErrorCodes } from '../constants.ts';
import { useSignInTools } from '../signInTools.ts';

/** The signal is aborted when the user leaves the screen. */
type Request<Result> = (signal: AbortSignal) => Promise<Result>;

/** Runs one request at a time, and ignores further ones until it is done. Ignores the result if the user has left. */
export function useSubmit(requireConnectivity: RequireConnectivity, type: ConnectivityErrorType) {
  const { showErrorAlert, isLeaving } = useSignInTools();
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const [leaving] = useState(() => new AbortController());
  const { signal } = leaving;

  const abortIfLeaving = useEffectEvent(() => {
    if (isLeaving()) leaving.abort();
  });
  // `useEffect` would clean up too late: a response could arrive first.
  useLayoutEffect(() => {
    // Don't wait until the screen has moved out of view.
    const commands = screens.onCommand(() => abortIfLeaving());
    return () => {
      commands.remove();
      leaving.abort();
    };
  }, [leaving]);

  function setRunning(next: boolean) {
    if (signal.aborted) return;
    // Animates the button, and whatever the result changes on the screen.
    LayoutAnimation.easeInEaseOut();
    isRunning.current = next;
    setIsBusy(next);
  }

  async function run<Result>(request: Request<Result>, onResult: (result: Result) => unknown) {
    if (isRunning.current) return;
    setRunning(true);
    try {
      const result = await request(signal);
      if (!signal.aborted) await onResult(result);
    } catch (error) {
      // Errors from the server are returned, so a later step has failed.
      console.error('The sign-in was not finished:', error);
      if (!signal.aborted) showErrorAlert(ErrorCodes.INTERNAL_SERVER_ERROR);
    } finally {
      setRunning(false);
    }
  }

  /** Like `run`, but shows an error instead if the device is offline. */
  const submit = async <Result>(request: Request<Result>, onResult: (result: Result) => unknown) =>
    requireConnectivity(type, () => run(request, onResult));

  return { submit, run, isBusy };
}
