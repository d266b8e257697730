export { steps as editorSteps } from './editor/steps.ts';
export { createLocalServer, greeting, type LocalServer } from './services/app.ts';
export type { Rule } from './services/rules.ts';
export type { Account, Business, Message, ServerState, SiteMember } from './services/state.ts';
