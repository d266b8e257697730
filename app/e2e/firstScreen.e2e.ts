/*
 * Checks the screen that the HTML already contains, in #first-screen, and its handover to the app.
 * Typically a test holds the app's script with holdRequests, presses or types in the drawn screen,
 * then calls arrive() and expects the app to carry on from there with #first-screen gone. The hold
 * has to be in place before the page is opened, or the script could slip through. Further tests
 * cover when the page must come without a drawn screen, and what users see if a script fails or
 * stays silent.
 */
import type { Locator, Page } from '@playwright/test';
import { editor, expect, holdRequests, logoMaker, press, requestsTo, test, welcome } from './fixtures.ts';

/**
 * Matched against the path alone. The anchor at the start keeps out the logo editor's own script,
 * whose path continues with the same words after /sigil/forge.
 */
const appCode = /^\/assets\/index-.+\.js$/;
const drawn = (page: Page) => page.locator('#first-screen');

for (const { locale, logIn, back, next, email } of [
  { locale: 'en-GB', logIn: 'Log In', back: 'Back', next: 'Log in with Email', email: 'Enter your email' },
  { locale: 'he-IL', logIn: 'התחברות', back: 'חזרה', next: 'התחברות עם אימייל', email: 'הזינו את האימייל שלכם' },
]) {
  test.describe(`in ${locale}`, () => {
    test.use({ locale });

    test('the first steps lead on before the app is there, and it goes on from them', async ({ page }) => {
      const arrive = await holdRequests(page, appCode);
      await page.goto('/');
      await press(page, logIn);
      await press(page, back);
      await press(page, logIn);
      await press(page, next);
      arrive();
      await expect(page.getByLabel(email)).toBeFocused();
      await expect(drawn(page)).toHaveCount(0);
    });
  });
}

test('Back before the app is there does not lead out of it later, from another screen', async ({ page }) => {
  const arrive = await holdRequests(page, appCode);
  await page.goto('/');
  await page.evaluate(() => history.back());
  arrive();
  await expect(drawn(page)).toHaveCount(0);
  await press(page, 'Log In');
  await expect(page.getByRole('button', { name: 'Log in with Email' })).toBeVisible();
  await page.evaluate(() => history.back());
  await expect(welcome(page)).toBeVisible();
});

test('a press before the app is there counts, however slow the next screen is', async ({ page }) => {
  // Holds the code of the second screen alone. The app itself may start, so the presses can fall
  // before or after its start and have to count either way.
  const arrive = await holdRequests(page, /assets\/SelectAuthMethodScreen-/);
  await page.goto('/');
  await press(page, 'Log In');
  await press(page, 'Log in with Email');
  // includeHidden also finds a progress bar that is hidden from assistive technology, which a
  // query by role skips otherwise.
  await expect(page.getByRole('progressbar', { includeHidden: true })).toBeVisible();
  arrive();
  await expect(page.getByLabel('Enter your email')).toBeFocused();
});

test.describe('when the code of the next screen cannot be fetched', () => {
  // The browser logs the aborted request as a console error, and the page fixture fails a test on
  // errors that aren't listed here.
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch'] });

  test('the app says so, and its first screen is there', async ({ page }) => {
    await page.route(/assets\/SelectAuthMethodScreen-/, (route) => route.abort());
    const arrive = await holdRequests(page, appCode);
    await page.goto('/');
    await press(page, 'Log In');
    await press(page, 'Log in with Email');
    arrive();
    await page.getByRole('alertdialog').getByRole('button').click();
    await expect(welcome(page)).toBeVisible();
    await expect(drawn(page)).toHaveCount(0);
  });
});

test('few first screens are drawn at once, however many languages are asked for', async ({ baseURL }) => {
  // Fetches the HTML without a browser, so no script runs and the answer shows purely what the
  // server put into the page.
  const hasFirstScreen = async (language: string) => {
    const response = await fetch(baseURL!, { headers: { 'Accept-Language': language } });
    return (await response.text()).includes('id="first-screen"');
  };
  const madeUp = ['qa', 'qb', 'qc', 'qd', 'qe', 'qf', 'qg', 'qh'];
  const answers = await Promise.all(madeUp.map(hasFirstScreen));
  // Eight languages at once yield four drawn screens, and the rest get a page without one. If the
  // answers were true, true, false and so on, indexOf(false) would be 2 and 'qc' would be asked
  // again. On its own it gets its screen, so the limit is on simultaneous work and not on the
  // number of languages.
  expect(answers.filter(Boolean)).toHaveLength(4);
  expect(await hasFirstScreen(madeUp[answers.indexOf(false)]!)).toBe(true);
});

test('the app takes the place of the drawn screen without a trace', async ({ page }) => {
  // Text and exact rectangle of what is visible, in document order. As the rectangles are compared
  // as strings, even a shift by a fraction of a pixel fails the test.
  const places = () =>
    page
      .locator('h1, button, img')
      .evaluateAll((elements) =>
        elements
          .filter((element) => element.checkVisibility())
          .map((element) => [element.textContent, JSON.stringify(element.getBoundingClientRect())]),
      );
  const arrive = await holdRequests(page, appCode);
  await page.goto('/');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Sign Up' })).toBeFocused();
  const before = await places();
  arrive();
  await expect(welcome(page)).toBeVisible();
  await expect(drawn(page)).toHaveCount(0);
  // The focus must move from the drawn button to the app's own, or a keyboard user would have to
  // start over.
  await expect(page.getByTestId('auth.START_CREATING')).toBeFocused();
  expect(await places()).toEqual(before);
  // Guards the comparison above, which two empty lists would pass as well.
  expect(before).toHaveLength(5);
});

test('an answer that is typed before the app is there stays', async ({ page, openSignedIn }) => {
  await openSignedIn();
  // Starts counting after openSignedIn, so its load doesn't count. A second request would mean
  // that the app had loaded the editor again instead of keeping the one with the typed text.
  const loads = requestsTo(page, /\/sigil\/forge\/esh/);
  const arrive = await holdRequests(page, appCode);
  await page.reload({ waitUntil: 'commit' });
  const field = drawn(page).frameLocator('iframe').getByLabel('Name of your business');
  await field.pressSequentially('Sunny');
  arrive();
  await expect(drawn(page)).toHaveCount(0);
  // Types into whatever has the focus, without looking for the field. The text only ends up as
  // 'Sunny Bakery' if focus and caret have survived the handover.
  await page.keyboard.type(' Bakery');
  await expect(editor(page)).toHaveValue('Sunny Bakery');
  expect(loads).toHaveLength(1);
});

test('nobody sees the home screen of a session that has ended', async ({ page, server, openSignedIn }) => {
  await openSignedIn();
  // The browser keeps its cookie, but the server no longer knows the session.
  server.state.sessions.clear();
  // Runs before the page's own scripts on the coming load, so the observer also notes an iframe
  // that is soon removed again. A check at the end alone would miss it.
  await page.addInitScript(() => {
    const seen = new Set<string>();
    new MutationObserver(() => {
      for (const frame of document.querySelectorAll('iframe')) seen.add(frame.src);
    }).observe(document, { childList: true, subtree: true });
    Object.assign(window, { seen });
  });
  await page.reload();
  await expect(welcome(page)).toBeVisible();
  expect(await page.evaluate(() => [...(window as any).seen])).toEqual([]);
});

test('a user who follows a link of another site is not taken for signed out', async ({
  page,
  baseURL,
  openSignedIn,
}) => {
  await openSignedIn();
  // The same server under another host name counts as another site. The session cookie is
  // SameSite=Strict, so the browser leaves it out when this page leads to the app.
  await page.goto(`${baseURL!.replace('127.0.0.1', 'localhost')}/about/privacy`);
  const arrive = await holdRequests(page, appCode);
  // The page itself has to navigate. With page.goto there would be no other site behind the
  // request, and the cookie would be sent.
  await page.evaluate((address) => location.assign(address), baseURL!);
  await page.waitForURL(`${baseURL}/`, { waitUntil: 'commit' });
  // Without this wait, the count of zero could pass merely because the HTML hasn't arrived yet.
  await expect(page.locator('#root')).toBeAttached();
  await expect(drawn(page)).toHaveCount(0);
  arrive();
  await expect(editor(page)).toBeVisible();
});

for (const { who, prepare } of [
  { who: 'somebody who follows a link', prepare: () => '/?link=https%3A%2F%2Flinks.invalid%2Fa' },
  {
    who: 'a user who has begun a logo',
    async prepare(page: Page) {
      await editor(page).fill('Sunny');
      // The save has to be answered before the page is requested again, so that the server knows
      // of the logo by then.
      await page.waitForResponse(/userInfo\/preferences/);
      return '/';
    },
  },
]) {
  test(`the page comes empty for ${who}`, async ({ page, openSignedIn }) => {
    await openSignedIn();
    const address = await prepare(page);
    // Never released, so the app can't be what removed a drawn screen.
    await holdRequests(page, appCode);
    await page.goto(address, { waitUntil: 'commit' });
    await expect(page.locator('#root')).toBeAttached();
    await expect(drawn(page)).toHaveCount(0);
  });
}

/** The ring on a pressed button, which turns once the answer takes its time. */
const ringOf = (button: Locator) =>
  button.evaluate((element) => element.ariaBusy === 'true' && getComputedStyle(element, '::after').visibility);

test.describe('a drawn screen whose script does not come', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch dynamically imported module'] });

  const name = 'Name of your business';
  // `pressed` leads to the button under test and returns it without pressing it, and `answer` is
  // what must appear once the script loads after all.
  for (const { screen, script, isSignedIn, pressed, answer } of [
    {
      screen: 'welcome',
      script: appCode,
      pressed: async (page: Page) => {
        await press(page, 'Log In');
        return page.getByRole('button', { name: 'Log in with Email' });
      },
      answer: welcome,
    },
    {
      screen: 'home',
      script: appCode,
      isSignedIn: true,
      pressed: (page: Page) => page.getByRole('button', { name: 'Design for one of my businesses' }),
      answer: editor,
    },
    {
      screen: 'question',
      script: /^\/sigil\/forge\/assets\/index-.+\.js$/,
      isSignedIn: true,
      pressed: async (page: Page) => {
        await page.frameLocator('iframe').getByLabel(name).fill('Sunny Bakery');
        return page.frameLocator('iframe').getByRole('button', { name: 'Next' });
      },
      // Looks for the typed name, so a retry that lost it would fail.
      answer: (page: Page) => logoMaker(page).locator('input[value="Sunny Bakery"]'),
    },
  ]) {
    test(`${screen}: shows that a press counts, and in the end offers to try again`, async ({ page, openSignedIn }) => {
      if (isSignedIn) {
        await openSignedIn();
      }
      // A promise's executor runs at once, so giveUp is the real resolve function before the route
      // can use it. Unlike holdRequests, this route ends the wait with a failure.
      let giveUp = () => {};
      const given = new Promise<void>((resolve) => {
        giveUp = resolve;
      });
      const isScript = ({ pathname }: URL) => script.test(pathname);
      await page.route(isScript, async (route) => {
        await given;
        await route.abort();
      });
      await page.goto('/', { waitUntil: 'commit' });
      const button = await pressed(page);
      await button.click();
      // ringOf gives false until the button is busy, and then the visibility of its ring, which
      // comes with a delay. Hence the polling.
      await expect.poll(() => ringOf(button)).toBe('visible');
      giveUp();
      // Compares the RegExp objects themselves. The question has a different one, so its message
      // is expected inside the iframe.
      const place = script === appCode ? page : page.frameLocator('iframe');
      await expect(place.getByRole('alert')).toContainText("This page didn't load");
      // Has to come before the retry, which would be aborted immediately otherwise.
      await page.unroute(isScript);
      await place.getByRole('button', { name: 'Try again' }).click();
      await expect(answer(page)).toBeVisible();
      await expect(place.getByRole('alert')).toHaveCount(0);
    });
  }

  test('a server that kept silent is asked anew at once', async ({ page, server }) => {
    // Installed before the page loads, so that its timers run on the controlled clock. The
    // server's delay of 60 seconds is unaffected by the jump of 30 seconds below.
    await page.clock.install();
    const recover = server.force({ path: /^\/assets\/.+\.js$/, delay: 60_000 });
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.locator('link[rel=modulepreload]').first()).toBeAttached();
    await page.clock.fastForward(30_000);
    recover();
    await press(page, 'Try again');
    await expect(welcome(page)).toBeVisible();
  });
});
