/*
 * Follows a saved link through `consumePendingLink` to the screen it opens. The engine answers the
 * invite request, and mocked navigation commands record the command and screen name in `shown` and
 * the latest props in `lastProps`. The saved link and the engine state outlive a test, so both are
 * set again before each one.
 */
import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { type Layout, screens } from '@vop/platform';
import type { AuthConfig } from '@vop/sign-in-kit';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { authConfigService } from '../config/authConfigService.ts';
import { consumePendingLink } from './invites.ts';
import { pendingLinks } from './pendingLinks.ts';

const { engineState } = startTestEngine({
  methods: { 'invites.getInviteInfoForInviteId': async () => ({ title: 'Bakery' }) },
});
/**
 * With this flag on, links are handled here instead of by the older module.
 */
const newInvites = { featureConfig: { 'specs.vhk.GrowthUseNewInviteAuth': 'true' } };
/** Navigation commands with the names of their screens. */
let shown: string[];
let lastProps: any;

beforeAll(() => loadStrings());

beforeEach(() => {
  shown = [];
  engineState.__onAppStateChange(newInvites);
  // One test deliberately leaves its link pending, which the next would otherwise pick up.
  pendingLinks.clearLinkInfo();
  const show = (command: string) => async (layout: Layout) => {
    // A layout with children is a container, so the screen is its first child; otherwise the
    // layout is the screen itself.
    const { name, passProps } = (layout.children[0] ?? layout).data;
    shown.push(`${command} ${name}`);
    lastProps = passProps;
  };
  vi.spyOn(screens, 'setRoot').mockImplementation(show('root'));
  vi.spyOn(screens, 'showModal').mockImplementation(show('modal'));
  vi.spyOn(screens, 'push').mockImplementation((_id, layout) => show('push')(layout));
});

const invite = { link: 'link', inviteId: '1', businessId: 'shop' };

// An invite link with neither ID leads to the welcome screen, and a login link without
// `passportId` opens nothing, yet both are used up.
test.each([
  { save: () => pendingLinks.saveInviteLinkInfo(invite), shows: ['modal invites.JoinScreen'] },
  { save: () => pendingLinks.saveInviteLinkInfo({ link: 'link' }), shows: ['root vop.auth.WelcomeScreen'] },
  {
    save: () => pendingLinks.saveLoginMagicLinkInfo({ link: 'link', passportId: '1' }),
    shows: ['push vop.auth.MagicLinkLoginScreen'],
  },
  { save: () => pendingLinks.saveLoginMagicLinkInfo({ link: 'link' }), shows: [] },
])('opens $shows once', async ({ save, shows }) => {
  save();
  // The new screen may call this again before the first call has finished.
  await Promise.all([consumePendingLink('welcome'), consumePendingLink('welcome')]);
  // The first call clears the link before it waits for anything, so the second finds none and each
  // screen opens once.
  expect(shown).toEqual(shows);
  expect(pendingLinks.getLinkInfo()).toBeUndefined();
});

test('leaves a link to the older module while it still handles invites', async () => {
  // An empty state turns the flag off. The function then returns before clearing the link, which
  // therefore stays pending.
  engineState.__onAppStateChange({});
  pendingLinks.saveInviteLinkInfo(invite);
  await consumePendingLink('welcome');
  expect(shown).toEqual(['root login.LoginRootScreen']);
  expect(pendingLinks.getLinkInfo()).toMatchObject(invite);
});

test.each([
  { socialLoginEnabled: true, next: 'push vop.auth.SelectAuthMethodScreen' },
  { socialLoginEnabled: false, next: 'push vop.auth.EnterEmailScreen' },
])('joining opens $next with the newest link', async ({ socialLoginEnabled, next }) => {
  // Only this field matters for the choice of the next screen, hence the cast of a partial config.
  authConfigService.config = { socialLoginEnabled } as AuthConfig;
  pendingLinks.saveInviteLinkInfo(invite);
  await consumePendingLink('welcome', 'google');
  // Taken from the first join screen, before the second link overwrites `lastProps`.
  const { title, customJoinProps } = lastProps;
  expect(title).toBe('Bakery');
  pendingLinks.saveInviteLinkInfo({ ...invite, link: 'newer' });
  await consumePendingLink('welcome', 'google');
  // Presses the button of the first screen. The handler reads the latest link when pressed, so it
  // passes 'newer' and not the 'link' it was created with.
  await customJoinProps.primaryCta.onPress('join', invite);
  expect(shown.at(-1)).toBe(next);
  expect(lastProps).toMatchObject({ intent: 'INVITE', link: 'newer', googleClientId: 'google', inviteObject: invite });
});
