export interface Subscription {
  remove(): void;
}

/**
 * Who wants to hear of one kind of event. `watch` runs when the first listener comes, so that a module touches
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
    /** A listener that fails is logged and stops nobody. */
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
