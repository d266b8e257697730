export { createLocalServer, greeting, type LocalServer } from './src/app.ts';
export type { Rule } from './src/rules.ts';
export type { Account, Business, Message, ServerState, SiteMember } from './src/state.ts';
