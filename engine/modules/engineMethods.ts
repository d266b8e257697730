import type { EngineMethod } from './engineModule.ts';

/**
 * The type of each method by its id, for `engine.invoke`. The engine and the modules merge in the methods that they
 * offer. Listed here are those that the engine calls and no module of this app offers.
 */
export interface EngineMethods {
  'vop.auth.startLoginFlow'(flow: { googleClientId: string; onDismiss(): void; onSuccess(): void }): unknown;
  'login.logout'(): unknown;
  'invites.joinPlace'(place: { businessId: string }): unknown;
  'notifications.markNotificationsAsRead'(notificationIds: (string | undefined)[]): unknown;
}

/** A method that is not in the interface takes anything, and its answer is unknown. */
export type MethodOf<Id extends string> = Id extends keyof EngineMethods ? EngineMethods[Id] : EngineMethod;
