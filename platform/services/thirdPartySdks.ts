// Third-party SDKs that the app reports to. They don't exist in browsers.

export const betaTesting = {
  begin(_token: string) {},
  log(_line: string) {},
  logRequest(_event: object) {},
  setUserId(_id?: string) {},
};

export const sessionRecorder = {
  restart() {},
  shutdown() {},
  identify(_id: string, _properties?: object) {},
  event(_name: string, _properties?: object) {},
};

export const attribution = {
  // Callers can read `link` without a null check and find it undefined, as if the app had been
  // opened without a referring link.
  getLatestReferringParams: async (): Promise<{ link?: string }> => ({}),
};

export const profiler = { attach() {} };

export interface ProfilerEvent {
  id: string;
  category: string;
  name: string;
  details?: string;
}

export interface OpenProfilerEvent {
  beginInterval(details?: string): void;
  endInterval(status: string, message?: string): void;
}

/**
 * One object can serve all events, because its methods keep no state.
 */
const openEvent: OpenProfilerEvent = { beginInterval() {}, endInterval() {} };

/**
 * Stores no events. Both `push` and `pop` return the shared empty event, so callers can begin and
 * end intervals on the result without a check.
 */
export class PurgoInstrumentsEventStack {
  push(_event: ProfilerEvent): OpenProfilerEvent {
    return openEvent;
  }
  pop(_id: string): OpenProfilerEvent {
    return openEvent;
  }
  /**
   * The handler is never called. Returning the stack allows chained calls.
   */
  on(_event: 'collision', _handler: (event: ProfilerEvent & { stack: PurgoInstrumentsEventStack }) => void) {
    return this;
  }
}
