/*
 * Wraps `console.log` and `fetch` so that the beta-testing SDK gets masked log lines and request
 * outcomes, while callers still get the original result or error. Each wrapper keeps the function
 * it replaced, and tear-down puts that function back and clears `isRunning`, so a later start
 * wraps again.
 */
import { betaTesting } from '@vop/platform';
import { maskLine, maskUrl } from '../base/mask.ts';
import { onTearDown } from '../base/tearDown.ts';

let isRunning = false;

/** Forwards `console.log`, but not warnings and errors. */
function mirrorConsole(): void {
  const { log } = console;
  console.log = (...line: unknown[]) => {
    log(...line);
    betaTesting.log(maskLine(line));
  };
  onTearDown(() => {
    console.log = log;
  });
}

/** Reports requests and their outcome, but never headers or bodies. */
function reportRequests(): void {
  const send = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    // The size is the number of characters in a string body, not bytes. Other kinds of body count
    // as 0.
    const request = {
      url: maskUrl(input instanceof Request ? input.url : String(input)),
      method: init?.method ?? (input instanceof Request ? input.method : 'GET'),
      startTime: Date.now(),
      requestSize: typeof init?.body === 'string' ? init.body.length : 0,
    };
    try {
      const response = await send(input, init);
      betaTesting.logRequest({ ...request, endTime: Date.now(), status: response.status });
      return response;
    } catch (error) {
      betaTesting.logRequest({ ...request, endTime: Date.now(), error: maskLine([error]) });
      throw error;
    }
  };
  onTearDown(() => {
    globalThis.fetch = send;
  });
}

/** Starts the beta-testing SDK, once per process. */
export function startBetaTesting(token: string): void {
  // A second pass would wrap the wrappers and report each line and request twice.
  if (isRunning) return;
  isRunning = true;
  onTearDown(() => {
    isRunning = false;
  });
  betaTesting.begin(token);
  reportRequests();
  mirrorConsole();
}
