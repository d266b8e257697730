import type { EngineMethod } from './engineModule.ts';

/** Methods of modules that only the family's other apps have. */
export interface MethodsOfOtherApps {
  'vop.auth.startLoginFlow'(flow: { googleClientId: string; onDismiss(): void; onSuccess(): void }): unknown;
  'invites.joinPlace'(place: { businessId: string }): unknown;
  'notifications.markNotificationsAsRead'(notificationIds: (string | undefined)[]): unknown;
}

/** The types of all methods by id, for `engine.invoke`. The engine and the modules merge in their own. */
export interface EngineMethods extends MethodsOfOtherApps {}

/** Calls a method by its id. Returns undefined if the app has no such method. */
export type Invoke = <Id extends keyof EngineMethods>(
  id: Id,
  ...args: Parameters<EngineMethods[Id]>
) => ReturnType<EngineMethods[Id]> | undefined;

/** Undeclared methods accept anything and return unknown. */
export type MethodOf<Id extends string> = Id extends keyof EngineMethods ? EngineMethods[Id] : EngineMethod;
