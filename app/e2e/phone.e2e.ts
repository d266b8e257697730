import { appFor, editor, expect, test, welcome } from './fixtures.ts';

test('outside links open beside the app', async ({ page }) => {
  await page.goto('/');
  await welcome(page).click();
  const opened = page.waitForEvent('popup');
  await page.getByText('Privacy Policy').click();
  await expect((await opened).getByRole('heading', { name: 'Privacy policy' })).toBeVisible();
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource'] });

  test('the app says so, and the pages in it are cut off, too', async ({ page, context, openSignedIn }) => {
    await openSignedIn();
    const isReached = () => editor(page).evaluate(async () => (await fetch('/').catch(() => undefined))?.ok ?? false);
    const notice = page.locator('section').getByText('No internet');
    await expect(notice).toBeHidden();
    await context.setOffline(true);
    await expect(notice).toBeVisible();
    expect(await isReached()).toBe(false);
    await context.setOffline(false);
    await expect(notice).toBeHidden();
    expect(await isReached()).toBe(true);
  });
});

test.describe('the app that people get', () => {
  test.use({ appDir: appFor('production') });

  test('has no controls', async ({ page }) => {
    await page.addInitScript(() => sessionStorage.setItem('phone', '{"freeBytes":0}'));
    await page.goto('/');
    await expect(welcome(page)).toBeVisible();
    expect(await page.evaluate(() => 'phone' in window)).toBe(false);
  });
});
