import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { requireSession, requireSignedInstance, signInstance } from './access.ts';
import { isRecord, readBody } from './envelope.ts';
import type { Account, Business, ServerState } from './state.ts';
import { expiryOf } from './tokens.ts';

const v1 = '/_api/app-state/v1';
const v2 = '/app-state/api/v2';
const facade = '/api/v1/mobile-platform-facade/business';

/** Each kind of app uses a different path to request the user's state. */
const stateRoutes = ['steward/state', 'state', 'workout/state', 'eat/state', 'tailored/state/:id'];

/** The fields that a user may change, with their types. */
const editable: Record<string, 'string' | 'object'> = {
  title: 'string',
  primaryColor: 'string',
  imageUrl: 'string',
  coverImageUrl: 'string',
  phoneNumber: 'string',
  clubProps: 'object',
  userProps: 'object',
  preferredAppPreferences: 'object',
};

/** What visitors without an account see instead of the owner's data. */
const visitor = { siteMemberId: undefined, isManager: false, roles: ['visitor'], permissions: [], userProps: {} };

const flags: Record<string, (business: Business, on: boolean) => void> = {
  hidden: (business, on) => {
    business.hidden = on;
  },
  pinned: (business, on) => {
    business.pinnedOn = on ? Date.now() : 0;
  },
};

export function businessesRoutes(state: ServerState) {
  const session = requireSession(state);
  const instance = requireSignedInstance(state);
  const ownedBy = ({ id }: Account) => state.businesses.filter(({ record }) => record.ownerId === id);

  const ownBusiness = createMiddleware<{ Variables: { account: Account; business: Business } }>(async (c, next) => {
    const business = state.businesses.find(({ record }) => record.businessId === c.req.param('id'));
    if (!business) return c.json({}, 404);
    if (business.record.ownerId !== c.var.account.id) return c.json({}, 403);
    c.set('business', business);
    return next();
  });

  const serialize = (c: Context, { record, pinnedOn }: Business) => {
    const address = (path?: string) => (path?.startsWith('/') ? new URL(c.req.url).origin + path : path);
    return {
      ...record,
      isPinned: pinnedOn > 0,
      imageUrl: address(record.imageUrl),
      coverImageUrl: address(record.coverImageUrl),
      website: record.website && { ...record.website, imageUrl: address(record.website.imageUrl) },
    };
  };

  const document = (c: Context, businesses: Business[], account?: Account) => ({
    version: 2,
    userInfo: account && {
      userId: account.id,
      userName: account.name,
      email: account.email,
      preferences: { userProps: account.userProps },
    },
    businesses: { businesses: businesses.map((business) => serialize(c, business)) },
    hasHiddenBusinesses: !!account && ownedBy(account).some(({ hidden }) => hidden),
    featureConfig: Object.fromEntries(Object.entries(state.experiments).map(([name, on]) => [name, String(on)])),
    productionRules: state.productionRules,
  });

  const app = new Hono()
    .get(`${v2}/app`, (c) => c.json(document(c, [])))

    .get(`${v1}/visitor/tailored/state/:id`, (c) => {
      const business = state.businesses.find(({ record }) => record.businessId === c.req.param('id'));
      if (!business) return c.json({}, 404);
      const record = { ...business.record, ...visitor };
      return c.json(document(c, [{ ...business, record }]));
    })

    .get(`${v1}/user/businesses/:id`, session, ownBusiness, (c) => c.json(serialize(c, c.var.business)))

    .patch(`${v2}/user/businesses/:id`, session, ownBusiness, async (c) => {
      const changes = Object.entries(await readBody(c)).filter(
        ([name, value]) => value !== null && typeof value === editable[name],
      );
      Object.assign(c.var.business.record, Object.fromEntries(changes));
      return c.json(serialize(c, c.var.business));
    })

    .patch(`${v2}/user/userInfo/preferences`, session, async (c) => {
      const { userProps } = await readBody(c);
      if (!isRecord(userProps)) return c.json({}, 400);
      c.var.account.userProps = userProps;
      return c.json({ userProps });
    })

    .get(`${v2}/user/businesses/:id/signed-instance`, session, ownBusiness, async (c) => {
      const signedInstance = await signInstance(state, c.var.account, c.var.business);
      return c.json({ signedInstance, anonymous: false, validUntil: new Date(expiryOf(signedInstance)) });
    })

    .get(`${v2}/user/businesses/:id/signed-instances`, session, ownBusiness, async (c) => {
      const { account, business } = c.var;
      const main = await signInstance(state, account, business);
      const active = Object.entries(business.record.services).filter(([, { status }]) => status === 'active');
      const others = active.map(async ([name]) => [name, await signInstance(state, account, business, name)]);
      const signedInstances = { ...Object.fromEntries(await Promise.all(others)), business: main };
      return c.json({ signedInstances, validUntil: new Date(expiryOf(main)) });
    })

    .post(`${facade}/select`, instance, (c) => {
      c.var.business.accessedOn = Date.now();
      return c.json({});
    })

    .post(`${facade}/about/premium`, instance, async (c) => {
      const { business_ids: ids } = await readBody(c);
      if (!Array.isArray(ids)) return c.json({}, 400);
      const own = ownedBy(c.var.account).filter(({ record }) => ids.includes(record.businessId));
      return c.json(Object.fromEntries(own.map(({ record, premium }) => [record.businessId, premium])));
    })

    .delete('/vopapp/api/v2/business', instance, (c) => {
      state.businesses.splice(state.businesses.indexOf(c.var.business), 1);
      return c.body(null, 204);
    })

    .get('/vopapp/api/v1/businesses/recent', session, (c) => {
      const withHidden = c.req.query('includeHidden') === 'true';
      const businesses = ownedBy(c.var.account).filter(({ hidden }) => withHidden || !hidden);
      return c.json({
        recentlyAccessedSites: businesses.map(({ record, accessedOn, pinnedOn, hidden }) => ({
          metaSiteId: record.businessId,
          accessedOn,
          pinnedOn,
          isHidden: hidden,
        })),
      });
    })

    .post('/vopapp/api/v1/businesses/provision-services', instance, async (c) => {
      const { businessId, requireServiceProvision: names } = await readBody(c);
      const { record } = c.var.business;
      if (businessId !== record.businessId) return c.json({}, 403);
      if (!Array.isArray(names)) return c.json({}, 400);
      const services: typeof record.services = Object.fromEntries(
        names.map((name) => [
          name,
          { status: 'active', instanceId: record.services[name]?.instanceId ?? randomUUID() },
        ]),
      );
      record.services = { ...record.services, ...services };
      return c.json({ services });
    });

  for (const [name, setFlag] of Object.entries(flags)) {
    app.post(`${facade}/${name}`, session, async (c) => {
      const { businesses } = await readBody(c);
      if (!isRecord(businesses)) return c.json({}, 400);
      const own = ownedBy(c.var.account).filter(({ record }) => Object.hasOwn(businesses, record.businessId));
      if (own.length < Object.keys(businesses).length) return c.json({}, 403);
      for (const business of own) setFlag(business, businesses[business.record.businessId] === true);
      return c.json({});
    });
  }

  for (const route of stateRoutes) {
    app.get(`${v1}/user/${route}`, session, (c) => {
      const offset = Number(c.req.query('paging_offset')) || 0;
      const limit = Number(c.req.query('paging_limit')) || Infinity;
      const shown = ownedBy(c.var.account).filter(({ hidden }) => !hidden);
      return c.json(document(c, shown.slice(offset, offset + limit), c.var.account));
    });
  }
  return app;
}
