export interface Subscription {
  remove(): void;
}

/** Manages the listeners of an event. `watch` runs when the first one is added, not while the module loads. */
export function createListeners<Args extends unknown[] = [], Result = void>(watch?: () => void) {
  const entries = new Set<{ call(...args: Args): Result }>();
  let watching = false;
  return {
    add(listener: (...args: Args) => Result): Subscription {
      if (!watching) {
        watching = true;
        watch?.();
      }
      const entry = { call: listener };
      entries.add(entry);
      return { remove: () => void entries.delete(entry) };
    },
    /** If a listener throws, logs the error and continues with the others. */
    emit(...args: Args) {
      for (const entry of [...entries]) {
        if (!entries.has(entry)) continue;
        try {
          entry.call(...args);
        } catch (error) {
          console.error(error);
        }
      }
    },
    newestFirst: () => [...entries].reverse(),
    clear: () => entries.clear(),
  };
}
