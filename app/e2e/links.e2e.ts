/*
 * Sends links, notifications and logouts to an app with the `notes` module and checks which screen
 * follows. `phone` and `coreLink` play the part of the world outside the page, and the results are
 * read from the page, its storage, the server and `engine`. Most tests begin with `openSignedIn`,
 * but the first group adds the session cookie itself, because its link has to arrive before the
 * sign-in.
 */
import {
  appFor,
  choose,
  coreLink,
  editor,
  eventsOf,
  expect,
  holdRequests,
  phone,
  stopClock,
  stored,
  test,
  welcome,
} from './fixtures.ts';

const link = 'vopsigilforge://notes/7';
const push = { title: 'A new note', body: 'From Ann', payload: { link } };

test.use({ appDir: appFor('notes') });

test.describe('a link that arrives while signed out waits for the sign-in', () => {
  test.use({ expectedErrors: ['Trying to access business with id metaSiteId'] });

  for (const { address, text } of [
    { address: link, text: 'Note 7 of nobody' },
    { address: `${link}/metaSiteId`, text: 'Note 7 of Ironwood Joinery' },
  ]) {
    test(`and ${address} shows "${text}"`, async ({ page, context, server, baseURL }) => {
      await page.goto('/');
      await expect(welcome(page)).toBeVisible();
      await phone(page, 'link', address);
      // Shows that the app has reacted to the link before the next line checks that the welcome
      // view is still there.
      await expect.poll(() => eventsOf(server, 819)).toHaveLength(1);
      await expect(welcome(page)).toBeVisible();
      await context.addCookies([{ ...server.signIn('twofactor@example.com'), url: baseURL }]);
      await coreLink(page, 'core/post-login');
      await expect(page.getByText(text)).toBeVisible();
      await phone(page, 'back');
      await expect(editor(page)).toBeVisible();
    });
  }
});

test('the link that opened the app is ignored after a reload', async ({ page, openSignedIn }) => {
  await openSignedIn();
  // Encoded, so that the colon and slashes of the link stay within one query value.
  await page.goto(`/?link=${encodeURIComponent(link)}`);
  await expect(page.getByText('Note 7')).toBeVisible();
  await page.reload();
  await expect(editor(page)).toBeVisible();
  await expect(page.getByText('Note 7')).toBeHidden();
});

test('a notification shows a card for three seconds, and opens its screen when tapped', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  // From here on, timers only advance through `runFor`.
  await stopClock(page);
  const card = page.getByTestId('vop.core.IN_APP_NOTIFICATION');
  await phone(page, 'push', push, 'received');
  await expect(card).toBeVisible();
  // In two steps, because the card renders again in between.
  for (const time of [2500, 400]) await page.clock.runFor(time);
  await expect(card).toBeVisible();
  // 2,900 milliseconds have passed, so the card was still due. These steps bring the total to
  // 3,500, which is past the three seconds.
  for (const time of [200, 400]) await page.clock.runFor(time);
  await expect(card).toBeHidden();
  await page.clock.resume();

  await phone(page, 'push', push, 'received');
  await card.click();
  await expect(page.getByText('Note 7')).toBeVisible();
  await expect(card).toBeHidden();
});

test('the logout button leaves no data to the next user', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await choose(page, 'Green Fern Yoga');
  await editor(page).fill('Olive & Thyme');
  // Makes sure there is something to delete. Otherwise the same check after the logout would prove
  // nothing.
  await expect.poll(() => stored(page)).toContain('module-storage/');
  await phone(page, 'link', link);
  // Keeps the request open, so that the message about the logout stays long enough to be seen.
  const release = await holdRequests(page, /signout$/);
  await page.getByRole('button', { name: 'Log Out' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByText('Logging you out…')).toBeVisible();
  release();
  await expect(welcome(page)).toBeVisible();
  await expect(page.getByText('Logging you out…')).toBeHidden();
  await expect.poll(() => stored(page)).not.toContain('module-storage/');

  // This user has no businesses, so a leftover of the previous user would show up in the list or
  // the name field.
  await openSignedIn('starter@example.com');
  await expect(page.getByRole('button', { name: 'Design for one of my businesses' })).toBeHidden();
  await expect(editor(page)).toHaveValue('');
  expect(await page.evaluate(() => engine.state.businesses.ids)).toEqual([]);
});

test('a logout closes an open action sheet and a footer', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.evaluate(() => engine.moduleRegistry.invoke('notes.read'));
  const shared = [page.getByText('Delete the note'), page.getByText('Reading the note aloud')];
  // Both must have been open, or the checks after the logout would pass without any effect of it.
  for (const part of shared) await expect(part).toBeVisible();
  await coreLink(page, 'core/pre-login');
  await expect(welcome(page)).toBeVisible();
  for (const part of shared) await expect(part).toBeHidden();
});
