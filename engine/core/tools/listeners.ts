export interface Listeners<Args extends unknown[]> {
  /** Gives the function that removes exactly this subscription. */
  subscribe(listener: (...args: Args) => void): () => void;
  /** Calls everybody in the order of subscription; a failing listener is logged and stops nobody. */
  notify(...args: Args): void;
}

export function createListeners<Args extends unknown[] = []>(): Listeners<Args> {
  const subscriptions = new Set<{ listener: (...args: Args) => void }>();
  return {
    subscribe(listener) {
      const subscription = { listener };
      subscriptions.add(subscription);
      return () => void subscriptions.delete(subscription);
    },
    notify(...args) {
      for (const subscription of [...subscriptions]) {
        if (!subscriptions.has(subscription)) continue;
        try {
          subscription.listener(...args);
        } catch (error) {
          console.error(error);
        }
      }
    },
  };
}
