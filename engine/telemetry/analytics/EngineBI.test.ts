/*
 * Runs `EngineBI` with a real `State` and a stubbed `fetch`, then reads the posted bodies back to
 * see what reached the network. `createBI` builds a fresh instance for a test, while the `fetch`
 * and console mocks are shared and reset between tests. The batching experiment isn't switched on
 * here, so an awaited `log` has already posted its event when the assertions run.
 */
import { phone } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AppConfig } from '../../base/appConfig.ts';
import type { AppKind } from '../../base/appKind.ts';
import { type Hosts, setHosts } from '../../base/hosts.ts';
import { State } from '../../state/model/State.ts';
import { ErrorReporter, errorStore } from '../errors/errorReporter.ts';
import { eventCatalogue } from '../event-catalogue/eventCatalogue.ts';
import type { BiEvent } from './BiEvent.ts';
import { EngineBI } from './EngineBI.ts';

const post = vi.fn<(url: string, options: { body: string }) => Promise<unknown>>();
const consoleError = vi.spyOn(console, 'error');

const sent = () =>
  post.mock.calls.map(([url, { body }]) => ({ path: url.split('/').at(-1), ...JSON.parse(body).e[0].f }));

/**
 * The state knows one business, 'shop', so an event with `msid: 'shop'` gets the owner, roles and
 * member below. The sources cover both kinds of key: a plain number and a number with a name.
 */
function createBI({ app = 'sigilforge', isVisitor = false }: { app?: AppKind; isVisitor?: boolean } = {}) {
  // This `appVersion` must not show up in events: the test below expects '1.0.0', because
  // `EngineBI` takes the versions from the device.
  const appConfig = { deviceInfo: { os: 'ios', appVersion: '1.2.3' }, isUnderE2ETest: false } as AppConfig;
  const engineState = new State({ app, installationId: 'installation', appConfig });
  engineState.__onAppStateChange({
    userInfo: { userId: 'user' },
    businesses: { businesses: [{ businessId: 'shop', ownerId: 'owner', roles: ['admin'], siteMemberId: 'member' }] },
  });
  return new EngineBI({
    engineState,
    appConfig,
    modulesAPIHelper: { getBISources: () => ({ '67': 'hubkit', '5:dashboard': 'dashboard' }) },
    sessionIDService: { sessionID: () => 'session' },
    app,
    visitorModeUtils: { isInVisitorMode: () => isVisitor },
  });
}

beforeEach(() => {
  setHosts({ analytics: 'https://collect.test/collect' } as Hosts);
  vi.stubGlobal(
    'fetch',
    post.mockImplementation(async () => ({ ok: true })),
  );
  // Keeps expected errors out of the test output while still recording them for the assertions.
  consoleError.mockImplementation(() => {});
});

afterEach(async () => {
  vi.unstubAllGlobals();
  post.mockReset();
  consoleError.mockReset();
  await phone!.reset();
});

// The first event has no `src` and falls back to 67. The second is found by its full key
// '5:dashboard' but is sent with the number 5, and gets no business fields because it has no
// `msid`.
test('adds the fields of the app, the user, the session and the business to an event', async () => {
  const bi = createBI();
  await bi.log({ evid: 7, msid: 'shop' });
  await bi.log({ evid: 272, src: '5:dashboard' });
  const always = {
    installationId: 'installation',
    client_id: 'installation',
    osType: 'ios',
    mobile_app_id: 'sigilforge',
    bundleVersion: '1.0.0',
    appVersion: '1.0.0.1',
    osVersion: expect.any(String),
    deviceModel: 'Phone',
    mobile_lng: 'en',
    uuid: 'user',
    ct: expect.any(Number),
    bsi: 'session',
  };
  const business = { msid: 'shop', ownerId: 'owner', roles: ['admin'], member_id: 'member' };
  expect(sent()).toEqual([
    { path: 'hubkit', src: 67, evid: 7, ...business, ...always },
    { path: 'dashboard', src: 5, evid: 272, ...always },
  ]);
});

// `toMatchObject` ignores the remaining fields, so only the visitor's id and the app id are pinned
// here.
test('identifies a visitor by the installation', async () => {
  await createBI({ app: 'tailored', isVisitor: true }).log({ evid: 1 });
  expect(sent()).toMatchObject([{ visitor_id: 'installation', mobile_app_id: 'tailored_' }]);
});

// An unknown source has no logger, so its event is dropped; the other mistakes are reported but
// the event still goes out. 'toString' makes sure that a property inherited by the plain sources
// object doesn't pass for a source.
test.each<{ event: Partial<BiEvent>; message: string; isSent: boolean }>([
  { event: { evid: 1, src: 999 }, message: 'BI Module: 999 is invalid src', isSent: false },
  { event: { evid: 1, src: 'toString' }, message: 'BI Module: toString is invalid src', isSent: false },
  { event: { step: 1 }, message: 'BI Module: evid field was missing from event data', isSent: true },
  {
    event: { evid: 1, uuid: 'other' },
    message:
      'BI Module: event 1 should not contain one of the defaults fields: bundleVersion, appVersion, osVersion, ' +
      'installationId, roles, ownerId, uuid, client_id, osType, member_id, mobile_app_id',
    isSent: true,
  },
])('logs an error for $event, and sends it: $isSent', async ({ event, message, isSent }) => {
  await createBI().log(event);
  // Exactly one message is expected, because the checks stop at the first failure.
  expect(consoleError.mock.calls).toEqual([[message]]);
  expect(sent()).toEqual(isSent ? [expect.objectContaining(event)] : []);
});

// Covers both ways into `send`: `log` and a catalogue's logger. Each failed event adds one console
// error, hence two.
test("doesn't throw if an event can't be sent", async () => {
  post.mockRejectedValue(new TypeError('Failed to fetch'));
  const bi = createBI();
  await bi.log({ evid: 1 });
  await bi.logger(eventCatalogue).serverUnauthenticatedRequest();
  expect(consoleError).toHaveBeenCalledTimes(2);
});

test('creates one logger for each catalogue, which adds the same fields', async () => {
  const bi = createBI();
  const logger = bi.logger(eventCatalogue);
  expect(bi.logger(eventCatalogue)).toBe(logger);
  await logger.fetchServerUnauthenticatedDebugEvent({ endpoint: 'signed-instances' });
  expect(sent()).toMatchObject([
    { path: 'hubkit', src: 67, evid: 1094, endpoint: 'signed-instances', uuid: 'user', bsi: 'session' },
  ]);
  // Unlike a restricted field in an event, one in the defaults throws at the caller.
  expect(() => logger.util.updateDefaults({ uuid: 'other' })).toThrow('BI Module: default values should not contain');
});

// Masking happens separately for event fields and for breadcrumbs, so both are exercised with the
// same link.
test('removes the credentials from logged links', async () => {
  const bi = createBI();
  const link = 'https://users.test/auth/magiclink/one-time?token=one-time';
  await bi.log({ evid: 819, link, rawLink: link });
  bi.captureBreadcrumb(`Opened ${link}`, { link });
  // Reported after the breadcrumb, so that the error's metadata has it as the latest entry.
  const error = new Error('late');
  ErrorReporter.reportError(error);
  expect(errorStore.getErrorMetadata(error)?.breadcrumbs.at(-1)).toEqual({
    message: 'Opened https://users.test/auth/magiclink/:passportId?token=***',
    data: { link: 'https://users.test/auth/magiclink/:passportId?token=***' },
    category: 'unified_event',
  });
  // Searching the serialized events covers `link` and `rawLink` at once.
  expect(JSON.stringify(sent())).not.toContain('one-time');
});
