/*
 * Holds the broadcast id and the registry that AuthModule fills.
 */
import { createBroadcastRegistry } from '@vop/sign-in-kit';

export const BroadcastName = { APP_STARTED: 'vop.auth.appStarted' } as const;

export const broadcastRegistry = createBroadcastRegistry();
