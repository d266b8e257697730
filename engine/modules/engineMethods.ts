import type { EngineMethod } from './engineModule.ts';

/**
 * The types of all methods by id, for `engine.invoke`. The engine and the modules merge in their own. This list only
 * has methods that the engine calls but no module of this app provides.
 */
export interface EngineMethods {
  'vop.auth.startLoginFlow'(flow: { googleClientId: string; onDismiss(): void; onSuccess(): void }): unknown;
  'login.logout'(): unknown;
  'invites.joinPlace'(place: { businessId: string }): unknown;
  'notifications.markNotificationsAsRead'(notificationIds: (string | undefined)[]): unknown;
}

/** Undeclared methods accept anything and return unknown. */
export type MethodOf<Id extends string> = Id extends keyof EngineMethods ? EngineMethods[Id] : EngineMethod;
