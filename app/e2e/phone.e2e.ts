/*
 * Checks the app under the conditions of a phone: a lost connection, dark and contrast themes,
 * landscape, a keyboard on the screen, tiny windows and large text. Layout is mostly judged by
 * numbers: `placeOf` reads the top and bottom of an element, and the tests compare these with each
 * other or with the height that stays free. Tests that need the editor call `openSignedIn` first
 * and then `openLogo`, which names a logo and skips the questions. Window sizes and color schemes
 * are set for a group with `test.use`, so they already apply when the page opens.
 */
import type { Locator, Page } from '@playwright/test';
import { appFor, editor, expect, logoMaker, press, test, welcome } from './fixtures.ts';

const next = (page: Page) => logoMaker(page).getByRole('button', { name: 'Next' });

/** Skips the questions. */
async function openLogo(page: Page) {
  // The landscape test finds the image of the logo by this name later.
  await editor(page).fill('Southwind');
  await next(page).click();
  await logoMaker(page).getByRole('button', { name: 'Skip to editor' }).click();
}

/** The vertical position of an element in the window. */
async function placeOf(element: Locator) {
  // `boundingBox` gives null for an element that isn't visible, and then taking `y` from it
  // throws, so pass elements that are already shown. The numbers are relative to the main window
  // even for an element inside an iframe, which is why places in the editor can be compared with
  // the window height.
  const { y, height } = (await element.boundingBox())!;
  return { top: y, bottom: y + height };
}

test('external links open in a new window', async ({ page }) => {
  await page.goto('/');
  await welcome(page).click();
  // The wait has to start before the click. Otherwise, the window could open before anything
  // listens, and the test would run into its timeout.
  const opened = page.waitForEvent('popup');
  await page.getByText('Privacy Policy').click();
  await expect((await opened).getByRole('heading', { name: 'Privacy policy' })).toBeVisible();
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource'] });

  test('the app shows a notice, and its web pages are offline, too', async ({ page, context, openSignedIn }) => {
    await openSignedIn();
    // This runs in the document that contains the field, so it tests the connection of the
    // editor's page. A failed `fetch` rejects, which `catch` turns into undefined, and `?.ok ??
    // false` makes false of that. An answer with an error status gives false, too.
    const isReached = () => editor(page).evaluate(async () => (await fetch('/').catch(() => undefined))?.ok ?? false);
    const notice = page.locator('section').getByText('No internet');
    // Shows that the notice isn't there from the start, so its later appearance is due to the lost
    // connection.
    await expect(notice).toBeHidden();
    await context.setOffline(true);
    await expect(notice).toBeVisible();
    expect(await isReached()).toBe(false);
    await context.setOffline(false);
    await expect(notice).toBeHidden();
    // This second answer proves that the false above came from the lost connection and not from an
    // address that never responds.
    expect(await isReached()).toBe(true);
  });
});

test.describe('the production build', () => {
  test.use({ appDir: appFor('production') });

  test('has no controls for the simulated phone', async ({ page }) => {
    // Init scripts run before the scripts of the page, so code that reads this entry would already
    // find it when it starts.
    await page.addInitScript(() => sessionStorage.setItem('phone', '{"freeBytes":0}'));
    await page.goto('/');
    await expect(welcome(page)).toBeVisible();
    // Looks for the name rather than its value, so even a `window.phone` that is undefined would
    // fail the test.
    expect(await page.evaluate(() => 'phone' in window)).toBe(false);
  });
});

test('the page does not extend under a notch or a home indicator', async ({ page }) => {
  await page.goto('/');
  await expect(welcome(page)).toBeVisible();
  // Browsers keep pages out of these areas, unless a page asks for the whole screen.
  await expect(page.locator('meta[name=viewport]')).not.toHaveAttribute('content', /viewport-fit/);
  // The browser fills the margins with this color.
  await expect(page.locator('html')).toHaveCSS('background-color', 'rgb(93, 181, 125)');
});

test.describe('with a dark theme', () => {
  test.use({ colorScheme: 'dark' });

  test('all colors stay the same', async ({ page, context, openSignedIn }) => {
    await openSignedIn();
    await openLogo(page);
    await logoMaker(page).getByRole('tab', { name: 'Colors' }).click();
    // Sessions of the DevTools protocol only exist in Chromium browsers, so this test can't run in
    // others.
    const session = await context.newCDPSession(page);
    const takePicture = async (isDark: boolean) => {
      // The group's dark `colorScheme` only tells the page what the user prefers. This override
      // goes further and controls whether the browser darkens pages by itself.
      await session.send('Emulation.setAutoDarkModeOverride', { enabled: isDark });
      return page.screenshot();
    };
    // The first picture is complete before the override is switched off for the second. `equals`
    // compares the bytes of the two images, so a single different pixel is enough to fail.
    expect((await takePicture(true)).equals(await takePicture(false))).toBe(true);
  });

  test('a contrast theme shows icons and the chosen answer', async ({ page, openSignedIn }) => {
    const white = 'rgb(255, 255, 255)';
    await page.emulateMedia({ forcedColors: 'active' });
    await page.goto('/');
    await welcome(page).click();
    // The two icons get their color in different ways: this one from the stroke of a path, the one
    // for "Log Out" from the flood of an SVG filter. Both need their own check.
    await expect(page.getByRole('button', { name: 'Back' }).locator('path')).toHaveCSS('stroke', white);
    await openSignedIn();
    await expect(page.getByRole('button', { name: 'Log Out' }).locator('feFlood')).toHaveCSS('flood-color', white);
    await editor(page).fill('Southwind');
    await next(page).click();
    const answer = logoMaker(page).locator('label', { hasText: 'Animals' });
    // Forced colors replace the backgrounds of a page, so a choice that is only marked by its
    // background could become invisible. Two pictures that differ show that the user can still see
    // which answer is chosen.
    const before = await answer.screenshot();
    await answer.click();
    expect(before.equals(await answer.screenshot())).toBe(false);
  });
});

test.describe('in landscape', () => {
  test.use({ viewport: { width: 750, height: 319 } });

  test('the logo stays visible next to its settings', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await openLogo(page);
    const logo = logoMaker(page).getByRole('img', { name: 'Southwind' });
    await logoMaker(page).getByRole('tab', { name: 'Layout' }).click();
    const badge = logoMaker(page).locator('label', { hasText: 'Badge' });
    await badge.click();
    // A ratio of 1 demands the whole element. The click may have scrolled the settings, so the
    // logo is checked afterwards: scrolling to the badge must not push it out of the low window.
    await expect(badge).toBeInViewport({ ratio: 1 });
    await expect(logo).toBeInViewport({ ratio: 1 });
    await logoMaker(page).getByRole('button', { name: 'Preview' }).click();
    await expect(logoMaker(page).getByRole('heading')).toHaveText('Your logo at work');
  });
});

test.describe('with a keyboard on a small phone', () => {
  const width = 360;
  const height = 560;
  // Leaves 560 − 260 = 300 pixels above the keyboard, the limit for the button in `type`.
  const keyboard = 260;
  test.use({ viewport: { width, height } });

  const browsers = {
    /** The keyboard shrinks the page. */
    Chrome: (page: Page) => page.setViewportSize({ width, height: height - keyboard }),
    /** The keyboard covers the page, and only the visual viewport shrinks. */
    Safari: (page: Page) =>
      page.evaluate((height) => {
        // `height` is a read-only getter on the prototype, so a property on the object itself
        // hides it. That alone fires no event, hence the `resize` by hand. The number is passed in
        // as an argument because code that runs in the browser can't see the constants of this
        // module.
        Object.defineProperty(visualViewport, 'height', { value: height });
        visualViewport!.dispatchEvent(new Event('resize'));
      }, height - keyboard),
  };

  for (const [browser, openKeyboard] of Object.entries(browsers)) {
    test(`the field and the button below it stay visible in ${browser}`, async ({ page, openSignedIn }) => {
      const type = async (field: Locator, text: string, button: Locator) => {
        await field.click();
        // The keyboard opens after the field has the focus, as on a phone. The text then goes to
        // whatever has the focus, so a field that loses it during the resize would stay without
        // the text.
        await openKeyboard(page);
        await page.keyboard.type(text);
        // The page may still be scrolling or changing its layout after the resize, so the places
        // are measured again until they all fit in the same attempt.
        await expect(async () => {
          const [above, below] = [await placeOf(field), await placeOf(button)];
          expect(above.top).toBeGreaterThan(56);
          expect(below.top).toBeGreaterThan(above.bottom);
          // With 300 pixels left, a field from 100 to 150 and a button from 200 to 250 pass. A
          // button that ends at exactly 300 fails, because the comparison is strict.
          expect(below.bottom).toBeLessThan(height - keyboard);
        }).toPass({ timeout: 15_000 });
      };
      await openSignedIn();
      await type(editor(page), 'Southwind', next(page));
      // Leaving the app also discards the changed `visualViewport`. The size is set again further
      // down because the Chrome variant has left the window at a height of 300.
      await page.goto('about:blank');
      await page.context().clearCookies();
      await page.setViewportSize({ width, height });
      await page.goto('/');
      await welcome(page).click();
      await press(page, 'Log in with Email');
      await type(
        page.getByLabel('Enter your email'),
        'owner@example.com',
        page.getByRole('button', { name: 'Continue' }),
      );
    });
  }

  test('the focused answer is never hidden behind "Next"', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await editor(page).fill('Southwind');
    await next(page).click();
    const answers = logoMaker(page).getByRole('radio');
    await answers.first().focus();
    // The first answer already has the focus, so one press fewer than there are answers reaches
    // the last one: five answers take four presses.
    for (let count = await answers.count(); count > 1; count--) {
      await page.keyboard.press('ArrowDown');
      const focused = await placeOf(logoMaker(page).locator('label:has(:focus)'));
      expect(focused.bottom).toBeLessThan((await placeOf(next(page))).top);
    }
  });
});

test('the business card shows the whole logo', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await openLogo(page);
  await logoMaker(page).getByRole('button', { name: 'Preview' }).click();
  const logo = logoMaker(page).getByRole('img', { name: 'Your logo on a business card' });
  // The parent of the image is the card, and the `svg` inside is the drawing. A drawing that
  // touches the upper or lower edge still passes.
  const [card, picture] = [await placeOf(logo.locator('..')), await placeOf(logo.locator('svg'))];
  expect(picture.top).toBeGreaterThanOrEqual(card.top);
  expect(picture.bottom).toBeLessThanOrEqual(card.bottom);
});

// `as const` keeps the pairs as tuples, so that width and height are known to be numbers. One
// window is very low, the other very narrow.
for (const [width, height] of [
  [568, 270],
  [206, 420],
] as const) {
  test.describe(`on ${width} × ${height} points`, () => {
    test.use({ viewport: { width, height } });

    test('the welcome screen fits', async ({ page }) => {
      await page.goto('/');
      // The screen may need scrolling in such a window. What counts is that the whole button can
      // be brought into view.
      await welcome(page).scrollIntoViewIfNeeded();
      await expect(welcome(page)).toBeInViewport({ ratio: 1 });
      const [logo, title] = [
        await placeOf(page.locator('section img').first()),
        await placeOf(page.getByRole('heading')),
      ];
      // The logo may touch the title but not overlap it.
      expect(logo.bottom).toBeLessThanOrEqual(title.top);
    });
  });
}

test.describe('with large text on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the answers fit the width of the screen, and logos fill their cards', async ({
    page,
    context,
    openSignedIn,
  }) => {
    const session = await context.newCDPSession(page);
    // Twice the usual default of 16. It is set before the app opens, so that the first layout
    // already uses it.
    await session.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
    await openSignedIn();
    await editor(page).fill('Southwind');
    for (const question of ['What do you do?', 'How should it feel?']) {
      await next(page).click();
      await expect(logoMaker(page).getByRole('heading')).toHaveText(question);
      // A `scrollWidth` above the `clientWidth` would mean that the page scrolls sideways. Both
      // have to equal the window width of 320.
      const widths = () =>
        logoMaker(page)
          .locator('html')
          .evaluate(({ scrollWidth, clientWidth }) => [scrollWidth, clientWidth]);
      expect(await widths()).toEqual([320, 320]);
    }
    await page.setViewportSize({ width: 390, height: 844 });
    await logoMaker(page).getByRole('button', { name: 'Skip to editor' }).click();
    await logoMaker(page).getByRole('tab', { name: 'Layout' }).click();
    const card = logoMaker(page).locator('.choices label').first();
    // Measures the card and the logo inside it. A logo that leaves a gap at the side would give a
    // smaller second number.
    const widths = await card.evaluate((label) => [label, label.querySelector('.logo')!].map((one) => one.clientWidth));
    expect(widths).toEqual([350, 350]);
  });
});

test('a reload keeps the logo, even without a secure connection', async ({ page, server, openSignedIn }) => {
  // Browsers only offer `crypto.subtle` on secure connections.
  await page.addInitScript(() => Reflect.deleteProperty(Crypto.prototype, 'subtle'));
  // The script above runs before every load, so `crypto.subtle` is also missing after the reload.
  // It deletes the property from the prototype because that is where browsers define it.
  await openSignedIn();
  await editor(page).fill('Southwind');
  await next(page).click();
  // Without this wait, the reload could come before the server has the name.
  await expect.poll(() => JSON.stringify(server.state.accounts)).toContain('Southwind');
  await page.reload();
  await expect(logoMaker(page).getByRole('heading')).toHaveText('What do you do?');
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Southwind');
});
