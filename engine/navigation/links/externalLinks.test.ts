/*
 * Tests the way of a link from its arrival to the activity it opens. The first tests run
 * ExternalLinkHandler with a fake launcher, navigator and activity creator, and check which
 * launcher method is called and what is logged. The later ones run LinkingService on the simulated
 * phone.
 */
import { phone } from '@vop/platform';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { tearDown } from '../../base/tearDown.ts';
import type { StackScreen } from '../../modules/links.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { LinkActivity } from '../activities/Activity.ts';
import { ExternalLinkHandler, type SiteSelectProps } from './ExternalLinkHandler.ts';
import { LinkingService } from './LinkingService.ts';

// LinkingService.register leaves the removal of its listener to tearDown, so without this call a
// listener from one test would also receive the links of the next.
afterEach(async () => {
  tearDown();
  vi.restoreAllMocks();
  await phone?.reset();
});

/**
 * The launcher mocks and the test services are returned side by side, so a test can pick what it
 * asserts on. Leaving out siteSelectScreenId simulates an app without a screen to choose a
 * business.
 */
function createHandler({ siteSelectScreenId }: { siteSelectScreenId?: string } = {}) {
  const engineLog = createTestServices();
  const activityLauncher = {
    pushAndUpdate: vi.fn(async () => {}),
    updateAndHandleActivity: vi.fn(async () => {}),
    updateAndStartWithScreen: vi.fn(async () => {}),
    startWithoutActivity: vi.fn(async () => {}),
  };
  // Takes both forms of a request that the tests pass to the handler, 'orders/b1' and { link:
  // 'orders/b1' }.
  const createFromLink = (request: string | { link: string }) => {
    const link = typeof request === 'string' ? request : request.link;
    // The word metaSiteId in a link becomes its own value, which marks an unfilled placeholder:
    // 'orders/metaSiteId' gives 'metaSiteId', and 'orders/b1' gives undefined.
    const metaSiteId = link.includes('metaSiteId') ? 'metaSiteId' : undefined;
    return new LinkActivity({
      engineState: engineLog.engineState,
      linkMatch: { matchingDefinition: { linkPattern: 'x' }, payload: { link, metaSiteId } },
      rawLink: link,
    });
  };
  const navigator = { showModal: vi.fn(async (_screens: StackScreen[]) => {}), setInitialRoot: vi.fn(async () => {}) };
  const handler = new ExternalLinkHandler({
    activityLauncher,
    activityCreator: { createFromLink },
    emitter: { addListener: vi.fn(() => ({ remove: () => {} })) as never },
    engineState: engineLog.engineState,
    bi: engineLog.bi,
    moduleManager: { platformSiteSelectScreenId: () => siteSelectScreenId },
    navigator,
  });
  return { ...engineLog, ...activityLauncher, handler, createFromLink, navigator };
}

describe('a link with a placeholder for the business', () => {
  test("opens for the user's only business", async () => {
    const { handler, signIn, events, updateAndHandleActivity } = createHandler();
    signIn('b1');
    await handler.handle('orders/metaSiteId');
    expect(events).toMatchObject([{ evid: 819, msid: 'b1', appState: 'background', rawLink: 'orders/metaSiteId' }]);
    expect(updateAndHandleActivity).toHaveBeenCalledWith(
      expect.objectContaining({ payload: expect.objectContaining({ metaSiteId: 'b1' }) }),
    );
  });

  test('is dropped if the app has no screen to choose a business', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { handler, createFromLink, signIn, updateAndHandleActivity, startWithoutActivity } = createHandler();
    // With two businesses the handler can't fill in the placeholder by itself, as it does for 'b1'
    // alone in the test above.
    signIn('b1', 'b2');
    await handler.handle('orders/metaSiteId');
    expect(updateAndHandleActivity).not.toHaveBeenCalled();
    await handler.handleInitialLink(createFromLink('orders/metaSiteId'));
    expect(startWithoutActivity).toHaveBeenCalledOnce();
    // Covers both attempts, handle() and handleInitialLink(), because they share the spy.
    expect(error).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['b2', 1],
    [undefined, 0],
  ])('waits until the user has chosen a business: %s', async (choice, opened) => {
    const { handler, navigator, signIn, updateAndHandleActivity } = createHandler({ siteSelectScreenId: 'test.Sites' });
    signIn('b1', 'b2');
    // Awaiting here would hang the test, because the promise settles only after one of the modal's
    // callbacks has run. The next line also relies on handle() calling showModal synchronously.
    const handled = handler.handle('orders/metaSiteId');
    const { id, props } = navigator.showModal.mock.lastCall![0][0]!;
    expect([id, props]).toMatchObject(['test.Sites', { asModal: true, link: 'orders/metaSiteId' }]);
    const { onSelectSite, onDismiss } = props as unknown as SiteSelectProps;
    if (choice) onSelectSite(choice);
    else onDismiss();
    await handled;
    expect(updateAndHandleActivity).toHaveBeenCalledTimes(opened);
  });
});

test("a link from a screen opens on top of that screen and isn't logged", async () => {
  const { handler, events, pushAndUpdate } = createHandler();
  await handler.handle({ link: 'orders/b1' }, 'screen-7');
  expect(pushAndUpdate).toHaveBeenCalledWith(expect.objectContaining({ link: 'orders/b1' }), 'screen-7');
  expect(events).toEqual([]);
});

test.each([
  ['android', 'vop://stores/pos/1', undefined, true],
  ['ios', 'vop://stores/pos/1', 'com.other.app', false],
  ['ios', 'vop://stores/pos/1', 'com.squareup.square', true],
  ['ios', 'vop://orders', 'com.other.app', true],
] as const)('on %s, %s from %s is handled: %s', async (os, url, linkSource, isHandled) => {
  phone?.set({ os, linkSource });
  const handleExternalLink = vi.fn();
  new LinkingService({ handleExternalLink }).register();
  phone?.link(url);
  // On iOS the link is handled after an awaited lookup, so the check has to wait for a timer,
  // which runs after the pending promise callbacks.
  await new Promise((resolve) => setTimeout(resolve));
  expect(handleExternalLink.mock.calls).toEqual(isHandled ? [[url]] : []);
});

test.each([
  ['https://live.example/abc', undefined],
  ['https://test.example/abc', undefined],
  ['orders/b1', 'orders/b1'],
])('getInitialLink returns %s as %s', async (initialLink, link) => {
  phone?.set({ initialLink });
  expect(await LinkingService.getInitialLink('https://live.example', 'https://test.example')).toBe(link);
  // Without prefixes no link counts as an invite, so the first two rows come back unchanged here.
  expect(await LinkingService.getInitialLink()).toBe(initialLink);
});
