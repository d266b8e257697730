export interface Subscription {
  remove(): void;
}

/**
 * Keeps the listeners of one kind of event. `watch` runs when the first of them is added, so that a module touches
 * nothing of the page while it loads.
 */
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
    /** When a listener fails, its error is logged and the others are still called. */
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
