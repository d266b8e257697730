import { expect, test } from './fixtures.ts';

test('the app opens', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Sigil Forge')).toBeVisible();
});
