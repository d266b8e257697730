import { mapValues } from 'es-toolkit';
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { requireSession } from '../services/access.ts';
import { isRecord, readBody } from '../services/envelope.ts';
import type { Account, Business, SavedLogo, ServerState } from '../services/state.ts';
import { combineVersions } from './combineVersions.ts';

const base = '/sigil/forge/logos';

/** In characters. More than any logo needs. */
const maxSize = 10_000;

/** Stands for the logo without a business. */
const own = 'own';

/**
 * The address of a logo. It contains the user's id, because a page may still be open when another user signs in. It
 * doesn't need the token of the business, which expires while the page is open.
 */
export const logoUrl = ({ id }: Account, business?: Business) => `${base}/${id}/${business?.record.businessId ?? own}`;

export const findBusiness = (state: ServerState, { id }: Account, businessId: string): Business | undefined =>
  state.businesses.find(({ record }) => record.businessId === businessId && record.ownerId === id);

export interface NewestLogo {
  /** Undefined if the user hasn't started one. */
  logo?: SavedLogo;
  /** The server's time. The page dates changes by it, because the device's clock may be wrong. */
  now: number;
}

/** The user or the business that a logo is for. */
type Owner = Account | Business;

export const newestLogo = ({ logo }: Owner): NewestLogo => ({ logo, now: Date.now() });

const isLogo = (value: Record<string, unknown>): value is SavedLogo =>
  Object.values(value).every((field) => isRecord(field) && typeof field.at === 'number');

/** Loads logos, and combines them with the versions that devices send. */
export function savedLogoRoutes(state: ServerState) {
  const findOwner = createMiddleware<{ Variables: { account: Account; owner: Owner } }>(async (c, next) => {
    const { account } = c.var;
    const name = c.req.param('name')!;
    const owner = name === own ? account : findBusiness(state, account, name);
    if (!owner || account.id !== c.req.param('userId')) return c.json({}, 403);
    c.set('owner', owner);
    return next();
  });

  return new Hono()
    .use(`${base}/:userId/:name`, requireSession(state), findOwner)

    .get(`${base}/:userId/:name`, (c) => c.json(newestLogo(c.var.owner)))

    .patch(`${base}/:userId/:name`, async (c) => {
      const { owner } = c.var;
      const version = await readBody(c);
      if (!isLogo(version)) return c.json({}, 400);
      const combined = combineVersions(owner.logo, version);
      if (JSON.stringify(combined).length > maxSize) return c.json({}, 413);
      // No later change could replace one from the future.
      owner.logo = mapValues(combined, ({ value, at }) => ({ value, at: Math.min(at, Date.now()) }));
      return c.json(newestLogo(owner));
    });
}
