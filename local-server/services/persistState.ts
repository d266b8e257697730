import { isEqual, mapValues, pick } from 'es-toolkit';
import { createMiddleware } from 'hono/factory';
import type { Database, Texts } from './database.ts';
import { type Samples, updateRecords } from './seed.ts';
import type { ServerState } from './state.ts';

/** The parts of the state that survive a restart. */
const persistedParts = [
  'accounts',
  'members',
  'businesses',
  'sessions',
  'outbox',
  'pushTokens',
  'codes',
  'tokenKey',
  'usedTokens',
] as const satisfies (keyof ServerState)[];

const toTexts = (state: ServerState): Texts =>
  mapValues(pick(state, [...persistedParts]), (part) => JSON.stringify(part instanceof Map ? [...part] : part));

function load(state: ServerState, texts: Texts) {
  for (const name of persistedParts) {
    const text = texts[name];
    if (text === undefined) continue;
    const part = JSON.parse(text);
    const isValid = name === 'tokenKey' ? typeof part === 'string' : Array.isArray(part) && !part.includes(null);
    if (!isValid) throw new Error(`Unexpected content of "${name}"`);
    Object.assign(state, { [name]: state[name] instanceof Map ? new Map(part) : part });
  }
}

/** Applies what an earlier server has stored. If that is damaged, throws without changing the state. */
export function restoreState(state: ServerState, samples: Samples, texts: Texts) {
  const restored = { ...state };
  load(restored, texts);
  updateRecords(restored, samples);
  Object.assign(state, restored);
}

/** Delays each response until its changes are stored. */
export function persistState(state: ServerState, database: Database) {
  let saved = toTexts(state);
  let failures = 0;

  return createMiddleware(async (c, next) => {
    const before = failures;
    await next();
    let isRejected = false;
    try {
      const texts = toTexts(state);
      if (!isEqual(texts, saved)) database.write(texts);
      saved = texts;
    } catch (error) {
      console.error(`A change was rejected, because it couldn't be saved. ${error}`);
      load(state, saved);
      failures += 1;
      isRejected = true;
    }
    // `load` also reverted the changes of other requests in progress.
    if (isRejected || (failures > before && c.req.method !== 'GET')) {
      // Without this line, Hono copies the cookies of the old response to the new one.
      c.res = undefined;
      c.res = Response.json({ message: 'The change could not be written' }, { status: 507 });
    }
  });
}
