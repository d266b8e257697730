/*
 * Keeps track of which device belongs to which user, in `state.pushTokens`, and describes the
 * quick actions of notifications. Both changing routes read the same body, and answer 400 if it
 * has no token.
 */
import { type Context, Hono } from 'hono';
import { requireSession } from './access.ts';
import { readBody } from './envelope.ts';
import type { ServerState } from './state.ts';

const base = '/_api/ping/push-notifications';

const quickActions = {
  version: '1',
  actionableNotifications: {
    reply: {
      actions: {
        answer: { quickActionType: 'TextInput', actionTitle: 'Reply' },
        open: { quickActionType: 'Button', actionTitle: 'Open' },
      },
    },
  },
};

interface Subscription {
  /** The device's token by push service. */
  token: Record<string, string>;
  app: string;
  metadata: object;
}

async function readSubscription(c: Context) {
  const { token: tokens, app = '', metadata = {} }: Partial<Subscription> = await readBody(c);
  // Only the first token counts, whatever its service: `{ fcmToken: 'abc' }` gives `abc`.
  const [token] = Object.values(tokens ?? {});
  return token ? { token, app, metadata } : undefined;
}

/** Stores push tokens. Never sends any notifications. */
export const pushRoutes = (state: ServerState) =>
  new Hono()
    .post(`${base}/register`, requireSession(state), async (c) => {
      const subscription = await readSubscription(c);
      if (!subscription) return c.json({}, 400);
      const { token, app, metadata } = subscription;
      // The token is the key, so registering it again replaces the entry, and the device then
      // belongs to the account that signed in last.
      state.pushTokens.set(token, { app, userId: c.var.account.id, metadata });
      return c.json({});
    })
    // Works without a session, because the app may send this after the user has signed out.
    .post(`${base}/unregister`, async (c) => {
      const subscription = await readSubscription(c);
      if (!subscription) return c.json({}, 400);
      // Deleting an unknown token does nothing, so repeated requests succeed too.
      state.pushTokens.delete(subscription.token);
      return c.json({});
    })
    .get('/_api/ping/quickActions', (c) => c.json(quickActions));
