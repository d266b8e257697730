import { LayoutAnimation } from '@vop/platform';
import { type ConnectivityErrorType, ErrorCodes, type RequireConnectivity } from '@vop/sign-in-kit';
import { useRef, useState } from 'react';
import { showErrorAlert } from './showErrorAlert.ts';

type Action = () => Promise<unknown>;

/** Runs one request of a screen at a time: a press meanwhile counts for nothing. */
export function useSubmit(requireConnectivity: RequireConnectivity, type: ConnectivityErrorType) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  function setRunning(next: boolean) {
    // For the button, and for what the answer changes.
    LayoutAnimation.easeInEaseOut();
    isRunning.current = next;
    setIsBusy(next);
  }

  async function run(action: Action) {
    if (isRunning.current) return;
    setRunning(true);
    try {
      await action();
    } catch (error) {
      // Refusals are answers: what throws is a step after the users server has agreed.
      console.error('The sign-in was not finished:', error);
      showErrorAlert(ErrorCodes.INTERNAL_SERVER_ERROR);
    } finally {
      setRunning(false);
    }
  }

  /** Offline nothing starts, and the user is told. */
  const submit = async (action: Action) => requireConnectivity(type, () => run(action));

  return { submit, run, isBusy };
}
