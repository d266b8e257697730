/*
 * Walks through the app in two languages, from the first screen to the downloaded logo, and looks
 * for text faults on the way. Buttons and fields are found by the texts of the string tables, so a
 * missing translation on a button also stops the test. The local `press` examines the screen
 * before it clicks, using a function that an init script adds to the app's page and to the editor
 * within it.
 */
import { fileURLToPath } from 'node:url';
import type { Page } from '@playwright/test';
import ar from '../../../local-server/editor/page/texts/ar.ts';
import en from '../../../local-server/editor/page/texts/en.ts';
import lt from '../../../local-server/editor/page/texts/lt.ts';
import authAr from '../../../modules/auth/strings/ar.ts';
import authEn from '../../../modules/auth/strings/en.ts';
import authLt from '../../../modules/auth/strings/lt.ts';
import productAr from '../../../modules/sigil-forge/strings/ar.ts';
import productEn from '../../../modules/sigil-forge/strings/en.ts';
import productLt from '../../../modules/sigil-forge/strings/lt.ts';
import signInAr from '../../../modules/sign-in-kit/strings/ar.ts';
import signInEn from '../../../modules/sign-in-kit/strings/en.ts';
import signInLt from '../../../modules/sign-in-kit/strings/lt.ts';
import { expect, startWith, test, webPage, welcome } from '../fixtures.ts';
import type { findScreenFaults } from './screenFaults.ts';

declare global {
  interface Window {
    findScreenFaults: typeof findScreenFaults;
  }
}

const english = [en, authEn, signInEn, productEn].flatMap((table) => Object.values<string>(table));

/**
 * The output of the Vite config in this directory, which has to be built before the test starts.
 */
const screenFaults = fileURLToPath(new URL('../../dist-checks/screenFaults.js', import.meta.url));

/**
 * Just the methods that the helpers call, so that they accept the whole page as well as the editor
 * inside it.
 */
type Place = Pick<Page, 'getByRole' | 'locator'>;

/** A right-to-left language, and one with long words. */
const languages = [
  { locale: 'ar', dir: 'rtl', editor: ar, auth: { ...signInAr, ...authAr }, product: productAr },
  { locale: 'lt', dir: 'ltr', editor: lt, auth: { ...signInLt, ...authLt }, product: productLt },
];

for (const { locale, dir, editor, auth, product } of languages) {
  test.describe(locale, () => {
    test.use({ viewport: { width: 360, height: 740 } });

    test('works from the first screen to the saved logo', async ({ page, server }) => {
      const own = [editor, auth, product].flatMap((table) => Object.values<string>(table));
      // A text that both languages spell the same way is no sign of a missing translation.
      const foreign = english.filter((text) => !own.includes(text));
      const maker = webPage(page, editor['page-title']);
      const expectNoFaults = async (place: Place) => {
        // `evaluate` runs in the document that owns the element. With `maker` as the place,
        // `window` is therefore the editor's, not the app's.
        const body = place.locator('body');
        // Screens need a moment to open.
        await expect.poll(() => body.evaluate((_, texts) => window.findScreenFaults(texts), foreign)).toEqual([]);
      };
      const press = async (name: string, place: Place = page) => {
        const button = place.getByRole('button', { name, exact: true });
        await expect(button).toBeVisible();
        // Has to happen before the click, which may leave the screen.
        await expectNoFaults(place);
        await button.click();
      };

      await startWith(page, { locale });
      // Init scripts only reach documents that load later, so this comes before `goto`. They also
      // run in frames.
      await page.addInitScript({ path: screenFaults });
      await page.goto('/');
      await expect(welcome(page)).toBeVisible();
      await press(product['log-in']);
      await press(auth.SELECT_AUTH_METHOD_SCREEN_EMAIL_CTA_LOG_IN);
      await page.getByLabel(auth.AUTH_METHOD_SCREEN_EMAIL_TITLE).fill('owner@example.com');
      await press(auth.SELECT_AUTH_METHOD_MAIN_CTA);
      await page.getByRole('textbox', { name: product['verify-password'] }).fill(server.password);
      await press(auth.VERIFY_PASSWORD_MAIN_CTA);

      for (const html of [page.locator('html'), maker.locator('html')]) {
        await expect(html).toHaveAttribute('lang', locale);
        await expect(html).toHaveAttribute('dir', dir);
      }
      await press(product['logo-for-site-button']);
      await page.getByText('Maple Lane Dental', { exact: true }).click();
      await press(editor['next-button'], maker);
      await maker.getByText(editor['trade-cafe']).click();
      await press(editor['next-button'], maker);
      await press(editor['skip-button'], maker);
      for (const tab of ['name', 'icon', 'font', 'colors', 'layout'] as const) {
        await maker.getByRole('tab', { name: editor[`tab-${tab}`] }).click();
        // The tabs are not opened with `press`, so each one is examined here.
        await expectNoFaults(maker);
      }
      const back = await page.getByRole('button', { name: product['back-button'] }).boundingBox();
      // The window is 360 pixels wide, so 180 is its middle. The left edge of the back button lies
      // beyond it only in a right-to-left layout.
      expect(back!.x > 180).toBe(dir === 'rtl');
      await press(editor['preview-button'], maker);
      await press(editor['get-logo-button'], maker);
      await maker.getByRole('link', { name: editor['download-png-button'] }).click();
      // Starts to wait before the press, or a quick download could be missed.
      const download = page.waitForEvent('download');
      await press(product['download-button']);
      expect((await download).suggestedFilename()).toBe('Maple-Lane-Dental-logo.png');
    });
  });
}
