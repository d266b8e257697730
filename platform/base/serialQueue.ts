type SerialQueue = <T>(task: () => T | Promise<T>) => Promise<T>;

/** Runs tasks one after another. If a task fails, only its own caller gets the error. */
export function createSerialQueue(): SerialQueue {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
}

/**
 * Runs `work` on every call, but never twice at the same time. Calls during a run share a single further run, which
 * always starts after the call.
 */
export function createRerun(work: () => Promise<void>): () => Promise<void> {
  const queue = createSerialQueue();
  let waiting: Promise<void> | undefined;
  return () => {
    waiting ??= queue(() => {
      waiting = undefined;
      return work();
    });
    return waiting;
  };
}

/** Calls during a run share its result. */
export function createSharedRun<T>(work: () => Promise<T>): () => Promise<T> {
  let running: Promise<T> | undefined;
  return () => {
    running ??= work().finally(() => {
      running = undefined;
    });
    return running;
  };
}
