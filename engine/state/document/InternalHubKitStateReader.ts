/**
 * Functions that read a raw app-state document, for modules of the family's other apps, which receive such documents.
 * Modules of this app read `engine.state`.
 */
export * from './businessReaders.ts';
export * from './documentReaders.ts';
export {
  APP_FOREGROUND_STATE,
  APP_MODES,
  BUSINESS_STATUS,
  ROLE_TYPE,
  SERVICE_STATUS,
  SERVICE_TYPE,
  UNSUPPORTED_ROLES,
} from './HubKitState.ts';
export * from './presentation.ts';
