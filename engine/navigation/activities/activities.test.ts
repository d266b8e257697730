/*
 * Checks the way from a raw link or notification to a finished activity, using the real matcher,
 * mode creator and activity classes together. Only the services around them are faked, and each
 * test passes in its own definitions and modes. The cases cover which links match, how screens are
 * put together, how a definition declines, how notifications fill in missing fields, and what a
 * described activity leaves out.
 */
import { describe, expect, test, vi } from 'vitest';
import type { DeepLinkDefinition, ModeDefinition } from '../../modules/links.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { LinkActivity, PushNotificationActivity, UnmatchedLinkActivity } from './Activity.ts';
import { ActivityCreator } from './ActivityCreator.ts';
import { ActivityMatcher } from './ActivityMatcher.ts';
import { describeActivity } from './describeActivity.ts';
import { ModeCreator } from './Mode.ts';

/**
 * Second in the list of tabs, so a test that gets it can't have received the first tab by
 * accident.
 */
const chatTab = { id: 'chat', screen: 'test.Chat' };

function createCreator(
  definitions: DeepLinkDefinition[],
  modes: Record<string, ModeDefinition> = {},
  defaultMode?: string,
) {
  const moduleManager = {
    // The index serves as the module name, so the full definition can be found again by turning
    // the name back into a number.
    getPartialLinkDefinitions: () => definitions.map((definition, i) => ({ ...definition, moduleName: String(i) })),
    getFullDeepLinkDefinition: ({ moduleName }: { moduleName: string }) => definitions[Number(moduleName)],
    getMode: (id: string) => modes[id],
    getTabs: () => [{ id: 'home', screen: 'test.Home' }, chatTab],
  };
  // Claims to have every method, so marking as read always reaches the spy.
  const moduleRegistry = { hasMethod: () => true, invoke: vi.fn() };
  const visibleScreen = { id: '1', name: 'test.Now', passProps: {} };
  const { engineState, bi, signIn } = createTestServices();
  const creator = new ActivityCreator({
    activityMatcher: new ActivityMatcher({ moduleManager }),
    modeCreator: new ModeCreator({
      moduleManager,
      modulesAPIHelper: { getDefaultMode: () => defaultMode },
      tabSelectionListener: { getCurrentTabId: () => 'chat' },
    }),
    screenVisibilityListener: { getVisibleScreen: () => visibleScreen },
    moduleRegistry,
    engineState,
    bi,
  });
  return { creator, moduleRegistry, visibleScreen, signIn };
}

describe('matching links', () => {
  const { creator } = createCreator([
    { linkPattern: 'auth/loginMagicLink/:passportId' },
    { linkPattern: 'stores/:metaSiteId/orders', externalPatterns: ['https://shop.example/orders/:metaSiteId'] },
  ]);

  // Decoding follows the split at slashes, so 'a%2Fb' stays one value and becomes 'a/b'. '100%'
  // can't be decoded and is kept as it is. The scheme, query, fragment and outer slashes don't
  // affect the match, while a web address has to match its external pattern including the host.
  test.each([
    ['auth/loginMagicLink/a%2Fb', { passportId: 'a/b' }],
    ['vopsigilforge://auth/loginMagicLink/abc?x=1', { passportId: 'abc' }],
    ['/stores/metaSiteId/orders/', { metaSiteId: 'metaSiteId' }],
    ['https://shop.example/orders/b1#top', { metaSiteId: 'b1' }],
    ['auth/loginMagicLink/100%', { passportId: '100%' }],
  ])('%s matches', (link, params) => {
    const activity = creator.createFromLink(link);
    expect(activity).toBeInstanceOf(LinkActivity);
    expect(activity).toMatchObject({ rawLink: link, payload: { ...params, link } });
  });

  // The first two have two segments where the pattern needs three, as a trailing slash adds none.
  // The web address keeps its scheme and host as segments, so it matches neither the three-part
  // pattern nor the other host.
  test.each(['auth/loginMagicLink', 'auth/loginMagicLink/', 'https://auth/loginMagicLink/abc', 'core/pre-login'])(
    '%s matches no definition',
    (link) => {
      // The object form must behave like the plain string used above.
      const activity = creator.createFromLink({ link });
      expect(activity).toBeInstanceOf(UnmatchedLinkActivity);
      expect(activity).toMatchObject({ rawLink: link, link: '', screens: [], shouldHandleNotification: true });
    },
  );

  test('the business of a notification replaces the placeholder in its link', () => {
    const activity = creator.createFromNotification({
      payload: { link: 'stores/metaSiteId/orders', metaSiteId: 'b1' },
    });
    // The link yields the literal text 'metaSiteId' as the parameter, and the payload's own 'b1'
    // overrides it.
    expect(activity?.metaSiteId).toBe('b1');
  });
});

describe('screens', () => {
  const definition = {
    linkPattern: 'orders/:metaSiteId',
    screenId: 'test.Orders',
    // Must not show up in any result, because the screenId takes precedence.
    screens: () => [{ id: 'test.Unused' }],
  };
  // The notification prop is the whole payload: the parameter taken from the link together with
  // the link itself.
  const props = { businessId: 'b1', notification: { metaSiteId: 'b1', link: 'orders/b1' } };

  test('get the business and the payload as props', () => {
    expect(createCreator([definition]).creator.createFromLink('orders/b1').screens).toEqual([
      { id: 'test.Orders', props },
    ]);
  });

  test("are created without changing the module's own objects", () => {
    const own = { id: 'test.Orders', props: { sorted: true } };
    const { creator } = createCreator([{ linkPattern: 'orders/:metaSiteId', screens: () => [own] }]);
    // The screen's own prop survives next to the two added ones.
    expect(creator.createFromLink('orders/b1').screens).toEqual([{ ...own, props: { sorted: true, ...props } }]);
    // The module may return the same object again, so props added to it would leak into later
    // activities.
    expect(own).toEqual({ id: 'test.Orders', props: { sorted: true } });
  });

  test("are replaced with an error screen if the user doesn't have the business", () => {
    const { creator, signIn } = createCreator([definition]);
    // Created once while signed out and then read after each sign-in, which shows that the screens
    // follow the current state.
    const activity = creator.createFromLink('orders/b1');
    signIn('b2');
    // The user has b2 but the link names b1. The error screen still gets the usual props.
    expect(activity.screens).toEqual([{ id: 'vop.platform.DeeplinkErrorScreen', props }]);
    signIn('b1');
    // The same activity recovers as soon as the user has the business.
    expect(activity.screens).toMatchObject([{ id: 'test.Orders' }]);
  });

  test.each([
    [false, ['test.Mode', 'test.Orders']],
    [true, ['test.Mode']],
  ])('open above the screens of the mode, unless it blocks them: %s', (blockLinkScreens, ids) => {
    const place = {
      tabId: 'CURRENT_TAB',
      blockLinkScreens,
      allowLoggedOut: true,
      screens: () => [{ id: 'test.Mode' }],
    };
    // The definition names no mode, so the default one applies, which requires the business in the
    // link.
    const activity = createCreator([definition], { place }, 'place').creator.createFromLink('orders/b1');
    expect(activity.screens.map(({ id }) => id)).toEqual(ids);
    // CURRENT_TAB resolves to the chat tab through the fake listener. shouldPopToRoot isn't set in
    // the mode and falls back to false.
    expect(activity).toMatchObject({ tab: chatTab, allowLoggedOut: true, shouldPopToRoot: false });
  });
});

test('a definition can decline a link based on the payload and the visible screen', () => {
  const shouldHandleNotification = vi.fn(() => false);
  const { creator, visibleScreen } = createCreator([{ linkPattern: 'a/:id', shouldHandleNotification }]);
  expect(creator.createFromLink('a/1').shouldHandleNotification).toBe(false);
  // Each read of the getter calls the function again, so the activity is read just once before
  // this check.
  expect(shouldHandleNotification).toHaveBeenCalledExactlyOnceWith(
    { payload: { id: '1', link: 'a/1' } },
    visibleScreen,
  );
});

test('a notification uses its own title if the payload has none, and is marked as read with its group', () => {
  const { creator, moduleRegistry } = createCreator([{ linkPattern: 'chat' }]);
  // The notification's own title and body are always present, so each test payload decides which
  // of them is replaced.
  const create = (payload: object) =>
    creator.createFromNotification({ title: 'T', body: 'B', payload: { link: 'chat', ...payload } });
  const activity = create({ contentText: 'Text', notificationId: 'n1', related_ids: [] });
  expect(activity).toBeInstanceOf(PushNotificationActivity);
  // The payload has a text but no title, so only the title falls back to the notification.
  expect(activity).toMatchObject({ title: 'T', body: 'Text' });

  activity?.markAsRead();
  create({ notificationId: 'n1', related_ids: ['n2', 'n3'] })?.markAsRead();
  // An empty group falls back to the notification's own id. In the second call the group replaces
  // 'n1' instead of joining it.
  expect(moduleRegistry.invoke.mock.calls).toEqual([
    ['notifications.markNotificationsAsRead', ['n1']],
    ['notifications.markNotificationsAsRead', ['n2', 'n3']],
  ]);
  // Without a payload there is nothing to match, so no activity is created.
  expect(creator.createFromNotification({ title: 'T' })).toBeUndefined();
});

test('the credentials of a link are kept in the activity, but not logged', () => {
  const { creator } = createCreator([{ linkPattern: 'auth/loginMagicLink/:passportId' }]);
  // The secret is in three places: the path, the query and an extra field of the request. The
  // description must leave out all of them.
  const activity = creator.createFromLink({ link: 'auth/loginMagicLink/secret?code=secret', inviteToken: 'secret' });
  expect(JSON.stringify(describeActivity(activity))).not.toContain('secret');
  // The screens still need the value, so it has to remain in the payload.
  expect(activity.payload.passportId).toBe('secret');
});
