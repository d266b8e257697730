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
