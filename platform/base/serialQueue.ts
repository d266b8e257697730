type SerialQueue = <T>(task: () => T | Promise<T>) => Promise<T>;

/** Runs tasks one after another, in the order of the calls. A failure reaches only the caller of its task. */
export function createSerialQueue(): SerialQueue {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
}

/**
 * Runs the work at each call, never twice at once. Calls that come while it runs share one more run after it, so that
 * whoever calls knows of a run that began later.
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

/** Calls that come while the work runs share its outcome. */
export function createSharedRun<T>(work: () => Promise<T>): () => Promise<T> {
  let running: Promise<T> | undefined;
  return () => {
    running ??= work().finally(() => {
      running = undefined;
    });
    return running;
  };
}
