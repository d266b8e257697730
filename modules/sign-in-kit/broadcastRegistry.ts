/*
 * Keeps one module's senders in a single object that is filled in place, so whoever holds
 * `broadcasts` also sees senders added later.
 */
import type { BroadcastSender } from '@vop/engine';

/** The broadcasts that a module sends, by name. The module adds them in `registerBroadcasts`. */
export function createBroadcastRegistry() {
  const broadcasts: Record<string, BroadcastSender> = {};
  return {
    broadcasts,
    // Replaces senders of the same name, whereas `addBroadcast` throws.
    addBroadcasts: (senders: Record<string, BroadcastSender>) => void Object.assign(broadcasts, senders),
    addBroadcast(name: string, sender: BroadcastSender) {
      if (Object.hasOwn(broadcasts, name)) throw new Error(`Broadcast ${name} is already registered`);
      broadcasts[name] = sender;
    },
    broadcast(name: string, ...args: unknown[]) {
      // `hasOwn` keeps inherited names such as "toString" from passing as broadcasts.
      if (!Object.hasOwn(broadcasts, name)) throw new Error(`Broadcast ${name} is not registered`);
      broadcasts[name]!(...args);
    },
  };
}
