/*
 * Tests the login module without its screens: which calls go on to the newer sign-in, which
 * analytics events are sent, and how an experiment changes a text. The engine, the request mock
 * and the recorded events are shared, so they are reset before each test.
 */
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { beforeEach, expect, test, vi } from 'vitest';
import { loginAnalytics } from './bi.ts';
import { LoginModule } from './LoginModule.ts';
import { loginI18n } from './strings/index.ts';

const forwardTo = vi.fn();
/**
 * Each stub passes its own id along with the argument, so one mock shows which method was called
 * and with what.
 */
const { engineState, events } = startTestEngine({
  app: 'commons',
  methods: Object.fromEntries(
    ['vop.auth.useMagicLink', 'vop.auth.sendConfirmationEmail'].map((id) => [
      id,
      (argument: unknown) => forwardTo(id, argument),
    ]),
  ),
});
/**
 * Makes a new response per call, because a response's body can be read only once.
 */
const request = vi.fn(async (_url: string) => Response.json({ errorCode: 0 }));

/**
 * Without names this hands over an empty configuration, as the reset before each test does.
 */
const setExperiments = (...names: string[]) =>
  engineState.__onAppStateChange({
    featureConfig: Object.fromEntries(names.map((name) => [`specs.vhk.${name}`, 'true'])),
  });

beforeEach(() => {
  vi.clearAllMocks();
  setExperiments();
  setHosts({ users: 'https://users.test' } as Hosts);
  vi.stubGlobal('fetch', request);
  // Empties the array in place, since the engine goes on recording into this same one.
  events.length = 0;
});

const methods = new LoginModule().methods();
/**
 * Takes both steps of a descriptor: the generator returns the method, which then gets the
 * argument.
 */
const call = (id: string, argument?: object) => methods.find((method) => method.id === id)!.generator()(argument);

// A row without `forwarded` expects the old path. One experiment is enough to forward the magic
// link, but the confirmation email needs both.
test.each([
  { id: 'login.useMagicLink', experiments: ['GrowthDeprecateOldLogin'], forwarded: ['vop.auth.useMagicLink', 'id'] },
  { id: 'login.useMagicLink', experiments: ['GrowthUseNewAuth'] },
  { id: 'login.sendEmailConfirmation', experiments: ['GrowthDeprecateOldLogin'] },
  {
    id: 'login.sendEmailConfirmation',
    experiments: ['GrowthDeprecateOldLogin', 'GrowthUseNewAuth'],
    forwarded: ['vop.auth.sendConfirmationEmail', 'a@b.c'],
  },
])('$id with $experiments is forwarded to $forwarded', async ({ id, experiments, forwarded }) => {
  setExperiments(...experiments);
  await call(id, { passportId: 'id', email: 'a@b.c' });
  expect(forwardTo.mock.calls).toEqual(forwarded ? [forwarded] : []);
  // A forwarded call must not reach the server as well, and any other makes exactly one request.
  expect(request).toHaveBeenCalledTimes(forwarded ? 0 : 1);
});

// Two calls give three events, because the social login is logged twice in different shapes. The
// invite's own `msid` replaces the null in `common`.
test("events include the session id and the business, and some are also sent to the website's source", () => {
  loginAnalytics.logSocialLoginSuccess({ loginType: 'google' });
  loginAnalytics.logInviteScreenLoaded({ clubId: 'club', inviteId: '7' });
  const common = { ldSessionID: expect.stringMatching(/^[\da-f-]{36}$/), msid: null };
  expect(events).toEqual([
    { ...common, evid: 142, socialNetwork: 'google', src: 6, view: 'native' },
    { ...common, evid: 142, socialNetwork: 'google', type: 'social' },
    { ...common, evid: 161, clubId: 'club', inviteId: '7', msid: 'club' },
  ]);
});

// The second expectation runs with the experiment off and still finds the quotation marks, so the
// choice made for the first text is kept.
test('puts business names in quotation marks if the experiment was on for the first text', async () => {
  await loadStrings();
  setExperiments('PlaceNameTextHighlight');
  const text = () => loginI18n.i18n('ALREADY_SITE_MEMBER_WARNING_SUBTITLE', { placename: 'Cedar & Clay' });
  expect(text()).toContain('Continue to “Cedar & Clay” on');
  setExperiments();
  expect(text()).toContain('“Cedar & Clay”');
});
