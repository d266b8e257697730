/*
 * Checks which steps `finishSignIn` takes after a response, and in which order. The bridge and the
 * navigation are replaced by mocks that append a line to `steps`, so a test compares one list
 * instead of several spies. `finish` supplies an accepted invite sign-in, and each case overrides
 * only what it is about.
 */
import { screens } from '@vop/platform';
import { moduleBridge } from '@vop/sign-in-kit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Intent } from '../../constants.ts';
import { loginService } from '../../services/loginService.ts';
import { finishSignIn } from './finishSignIn.ts';

const inviteObject = { businessId: 'bakery' };
let steps: string[];
/**
 * Keeps only the string arguments: `step('open')` called with 'bakery' records "open bakery",
 * while objects are dropped from the line.
 */
const step =
  (name: string) =>
  (...args: unknown[]) =>
    void steps.push([name, ...args.filter((arg) => typeof arg === 'string')].join(' '));
const onVerifySuccess = async () => step('report')();

// `steps` gets a new array before each test, and the mocks read the variable when called, so they
// write to the current one.
beforeEach(() => {
  steps = [];
  vi.spyOn(moduleBridge, 'joinPlace').mockImplementation(async () => step('join')());
  vi.spyOn(moduleBridge, 'openPlaceOnHomePage').mockImplementation(step('open'));
  vi.spyOn(screens, 'push').mockImplementation(async (_id, { data }) => step('push')(data.name));
});
afterEach(() => vi.restoreAllMocks());

/**
 * The overrides are spread last, so a case can replace the intent, the signal or even `success`.
 */
const finish = (answer: object, flow?: object) =>
  finishSignIn(
    { componentId: 'screen', intent: Intent.INVITE, inviteObject, signal: new AbortController().signal, ...flow },
    { success: true, ...answer },
  );

// The cases with no steps return early or have nothing to open. Only `shouldConnectUser` without
// `isUserVerified` leads to the confirmation screen.
test.each([
  ['opens the business', {}, {}, ['open bakery']],
  ['leaves that to the invites module if there is a link', {}, { link: 'https://invite' }, []],
  ['opens nothing if the user was not invited', {}, { intent: Intent.EXISTING_USER }, []],
  ['opens nothing if the user has gone back', { hasLeft: true }, {}, []],
  ['opens nothing after an error', { success: false, errorCode: 9960 }, {}, []],
  ['asks the user to confirm the address', { shouldConnectUser: true }, {}, ['push vop.auth.ConfirmAccountScreen']],
] as const)('%s', async (_, answer, flow, expected) => {
  await finish(answer, flow);
  expect(steps).toEqual(expected);
});

// The three outcomes are: connected, so the sign-in is finished in order; 9996, so the user is
// asked to confirm; and 9976, which is left to the screen.
test.each([
  { connection: { success: true, errorCode: 0 }, expected: ['report', 'join', 'open bakery'] },
  { connection: { success: false, errorCode: 9996 }, expected: ['push vop.auth.ConfirmAccountScreen'] },
  { connection: { success: false, errorCode: 9976 }, expected: [] },
])(
  'handles the response $connection.errorCode when connecting a confirmed member',
  async ({ connection, expected }) => {
    vi.spyOn(loginService, 'connectSiteMember').mockResolvedValue(connection);
    const answer = await finish({ shouldConnectUser: true, isUserVerified: true, onVerifySuccess });
    expect(steps).toEqual(expected);
    // Compares two booleans, so it also checks that the other two cases don't return 9976.
    expect(answer.errorCode === 9976).toBe(connection.errorCode === 9976);
  },
);

test("connects the member, but doesn't sign in if the user goes back meanwhile", async () => {
  const leaving = new AbortController();
  vi.spyOn(loginService, 'connectSiteMember').mockImplementation(async () => {
    // Aborts while the request is running, so the request still succeeds but its result arrives
    // after the user has left.
    leaving.abort();
    return { success: true };
  });
  await finish({ shouldConnectUser: true, isUserVerified: true, onVerifySuccess }, { signal: leaving.signal });
  expect(steps).toEqual([]);
});

test('opens the business once the user has confirmed the address', async () => {
  await finish({ shouldConnectUser: true, onVerifySuccess });
  // The second argument of `push` is the layout, whose `passProps` hold the callback that the
  // confirmation screen would call.
  const { passProps } = vi.mocked(screens.push).mock.calls[0]![1].data;
  await (passProps as { onVerifySuccess(): Promise<void> }).onVerifySuccess();
  // The first step is the push of the confirmation screen itself, so it is cut off.
  expect(steps.slice(1)).toEqual(['report', 'join', 'open bakery']);
});
