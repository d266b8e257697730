export { StateCoreActions } from './actions/StateCoreActions.ts';
export type * from './document/HubKitState.ts';
export { APP_FOREGROUND_STATE, SERVICE_TYPE } from './document/HubKitState.ts';
export { HubKitStateBuilder } from './document/HubKitStateBuilder.ts';
export * as InternalHubKitStateReader from './document/InternalHubKitStateReader.ts';
export { LocalExperimentManager } from './document/LocalExperimentManager.ts';
export { getDefaultColor, presentPlace } from './document/presentation.ts';
export { StateManager } from './manager/StateManager.ts';
export { StateUpdateRequest } from './manager/StateUpdateRequest.ts';
export type { Business } from './model/Business.ts';
export type { Businesses } from './model/Businesses.ts';
export type { Experiments } from './model/Experiments.ts';
export type { ProductionRules } from './model/ProductionRules.ts';
export type { Services } from './model/Services.ts';
export { State } from './model/State.ts';
export type { User } from './model/User.ts';
export type { Website } from './model/Website.ts';
export { NetworkConnectionListener } from './network/NetworkConnectionListener.ts';
export { type FetchOptions, type OfflineResult, VopFetch, type VopResponse } from './network/VopFetch.ts';
export { isRefusal } from './server/errors.ts';
export { HubKitStateService } from './server/HubKitStateService.ts';
export { VisitorModeUtils } from './server/VisitorModeUtils.ts';
export { type InstanceRequest, SignedInstanceResolver } from './signedInstances/SignedInstanceResolver.ts';
export { JsonKeyValueStore } from './storage/JsonKeyValueStore.ts';
export {
  engineStorage,
  initHubKitStorage,
  type ModuleStorage,
  moduleStorage,
  resetHubKitStorage,
} from './storage/moduleStorage.ts';
export { PersistenceService } from './storage/PersistenceService.ts';
export { SessionIDService } from './storage/SessionIDService.ts';
export { Store } from './storage/Store.ts';
