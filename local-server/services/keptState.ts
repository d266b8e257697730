import { isEqual, mapValues, pick } from 'es-toolkit';
import { createMiddleware } from 'hono/factory';
import type { Database } from './database.ts';
import { restoreGuide } from './seed.ts';
import type { ServerState } from './state.ts';

/** What is still there after a restart. */
const kept = [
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

type Texts = Record<string, string>;

const toTexts = (state: ServerState): Texts =>
  mapValues(pick(state, [...kept]), (part) => JSON.stringify(part instanceof Map ? [...part] : part));

function load(state: ServerState, texts: Texts) {
  for (const name of kept) {
    const text = texts[name];
    if (text === undefined) continue;
    const part = JSON.parse(text);
    Object.assign(state, { [name]: state[name] instanceof Map ? new Map(part) : part });
  }
}

/** Loads what the last server has kept. The middleware holds each answer back until its changes are on the disk. */
export function keepState(state: ServerState, database: Database) {
  const seeded = { ...state };
  load(state, database.texts);
  restoreGuide(state, seeded);
  let saved = toTexts(state);
  let failures = 0;

  return createMiddleware(async (c, next) => {
    const before = failures;
    await next();
    const texts = toTexts(state);
    let isRefused = false;
    try {
      if (!isEqual(texts, saved)) database.write(texts);
      saved = texts;
    } catch (error) {
      console.error(`A change was refused, because it could not be written. ${error}`);
      load(state, saved);
      failures += 1;
      isRefused = true;
    }
    // `load` has also undone what other requests under way had changed.
    if (isRefused || (failures > before && c.req.method !== 'GET')) {
      // Without this line, Hono copies the cookies of the old answer to the new one.
      c.res = undefined;
      c.res = Response.json({ message: 'The change could not be written' }, { status: 507 });
    }
  });
}
