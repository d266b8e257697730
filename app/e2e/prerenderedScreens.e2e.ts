/*
 * Checks the time between the arrival of a prerendered screen and the moment when the app takes
 * over. The usual pattern is to hold back the app's code with `holdRequests`, use the screen that
 * is already there, then call the returned function to let the code through. Presses, typed text,
 * focus and history have to carry over. An element with the id `prerendered` that is gone means
 * that the app has replaced the screen. The hold has to be set up before the navigation whose
 * requests it should catch. Further tests let code fail or hang and expect a way to try again.
 */
import type { Locator, Page } from '@playwright/test';
import {
  choose,
  coreLink,
  editor,
  expect,
  goBack,
  holdRequests,
  logoMaker,
  press,
  requestsTo,
  test,
  welcome,
  withResolvers,
} from './fixtures.ts';

/**
 * Matches the entry script but not the separate files of the screens, which can still load while
 * this one is held. The `^` also leaves out the editor's script, whose path starts with
 * `/sigil/forge`.
 */
const appCode = /^\/assets\/index-.+\.js$/;
const prerendered = (page: Page) => page.locator('#prerendered');

for (const { locale, logIn, back, next, email } of [
  { locale: 'en-GB', logIn: 'Log In', back: 'Back', next: 'Log in with Email', email: 'Enter your email' },
  { locale: 'he-IL', logIn: 'התחברות', back: 'חזרה', next: 'התחברות עם אימייל', email: 'הזינו את האימייל שלכם' },
]) {
  test.describe(`in ${locale}`, () => {
    test.use({ locale });

    test('the first buttons work before the app has loaded, and the app continues from there', async ({ page }) => {
      // Loads together with the app, so that the screen then opens at once.
      const nextScreen = page.waitForResponse(/assets\/EnterEmailScreen-/);
      const arrive = await holdRequests(page, appCode);
      await page.goto('/');
      // All four presses happen while the app's code is held, so the prerendered page has to react
      // by itself: into the login screen, back, in again and on to the email screen.
      await press(page, logIn);
      await press(page, back);
      await press(page, logIn);
      await press(page, next);
      await nextScreen;
      arrive();
      // The focus shows more than the presence of the field: the user could start typing at once.
      await expect(page.getByLabel(email)).toBeFocused();
      await expect(prerendered(page)).toHaveCount(0);
    });
  });
}

test('a press works even if the app is ready before the user lets go', async ({ page }) => {
  const arrive = await holdRequests(page, appCode);
  await page.goto('/');
  await press(page, 'Log In');
  await page.getByRole('button', { name: 'Log in with Email' }).hover();
  // The press is split in two: the mouse goes down on the prerendered button and up when the app
  // is ready. Browsers only report a click on a button if both happen on it, so replacing the
  // button in between would lose the press.
  await page.mouse.down();
  // The last file to load.
  const lastScreen = page.waitForResponse(/ResetPasswordRequired/);
  arrive();
  await lastScreen;
  await page.mouse.up();
  await expect(page.getByLabel('Enter your email')).toBeFocused();
});

test('the logo editor keeps what the user types if they tap it while the app takes over', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  const arrive = await holdRequests(page, appCode);
  // Continues as soon as the new document starts to arrive, instead of waiting for its load event.
  await page.reload({ waitUntil: 'commit' });
  await page.frameLocator('iframe').getByLabel('Name of your business').hover();
  await page.mouse.down();
  // The last file to load.
  const lastScreen = page.waitForResponse(/ResetPasswordRequired/);
  arrive();
  await lastScreen;
  await page.mouse.up();
  // Types into whatever has the focus. `fill` would focus the field itself and hide that the focus
  // was lost when the app took over.
  await page.keyboard.type('Sunny');
  await expect(editor(page)).toHaveValue('Sunny');
  await expect(prerendered(page)).toHaveCount(0);
});

test('after pressing Back before the app has loaded, a later Back does not leave the app', async ({ page }) => {
  const arrive = await holdRequests(page, appCode);
  await page.goto('/');
  // This Back happens while only the prerendered screen is there. The app that starts afterwards
  // must still be able to go from the login screen to the welcome screen with the next one.
  await goBack(page);
  arrive();
  await expect(prerendered(page)).toHaveCount(0);
  await press(page, 'Log In');
  await expect(page.getByRole('button', { name: 'Log in with Email' })).toBeVisible();
  await goBack(page);
  await expect(welcome(page)).toBeVisible();
});

test('after a reload and two presses of Back before the app has loaded, the next Back leaves the app', async ({
  page,
}) => {
  // Gives the history an entry before the app, so that the test can recognize that the last Back
  // has left it.
  await page.goto('/about/privacy');
  await page.goto('/');
  // The app has to take over once before the reload, so that the reloaded page continues with the
  // history that a running app has left behind.
  await expect(prerendered(page)).toHaveCount(0);
  const arrive = await holdRequests(page, appCode);
  await page.reload();
  await goBack(page);
  await goBack(page);
  arrive();
  await expect(prerendered(page)).toHaveCount(0);
  // The app marks its history entry when it starts. A Back before that would test the prerendered
  // screen again instead of the app.
  await expect.poll(() => page.evaluate(() => history.state)).toMatchObject({ app: true });
  await goBack(page);
  await expect(page).toHaveURL(/privacy/);
});

test('a press before the app has loaded is handled, even if the next screen loads slowly', async ({ page }) => {
  // Two holds that end at different times: the app starts first, while the code of the screen that
  // it needs next is still on its way.
  const arriveLater = await holdRequests(page, /assets\/SelectAuthMethodScreen-/);
  const arrive = await holdRequests(page, appCode);
  await page.goto('/');
  await press(page, 'Log In');
  await press(page, 'Log in with Email');
  arrive();
  // `includeHidden` also finds a progress bar that is hidden from assistive technology. It still
  // has to be visible on the screen.
  await expect(page.getByRole('progressbar', { includeHidden: true })).toBeVisible();
  arriveLater();
  // Both early presses count: the app must not stop at the login screen once that has loaded.
  await expect(page.getByLabel('Enter your email')).toBeFocused();
});

test.describe('if the code of the next screen cannot be loaded', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch'] });

  test('the app shows an error, then the first screen', async ({ page }) => {
    await page.route(/assets\/SelectAuthMethodScreen-/, (route) => route.abort());
    const arrive = await holdRequests(page, appCode);
    await page.goto('/');
    await press(page, 'Log In');
    await press(page, 'Log in with Email');
    arrive();
    // The click fails if the dialog has more than one button, so this also checks that there is a
    // single way out.
    await page.getByRole('alertdialog').getByRole('button').click();
    await expect(welcome(page)).toBeVisible();
    await expect(prerendered(page)).toHaveCount(0);
  });
});

test('only a few first screens are prerendered at once, even if many languages are requested', async ({ baseURL }) => {
  const hasFirstScreen = async (language: string) => {
    // Sent by the test itself rather than a browser, so no cookies of a signed-in user come along.
    const response = await fetch(baseURL!, { headers: { 'Accept-Language': language } });
    return (await response.text()).includes('id="prerendered"');
  };
  const madeUp = ['qa', 'qb', 'qc', 'qd', 'qe', 'qf', 'qg', 'qh'];
  // Sends all eight requests at once. `Promise.all` keeps the order, so each answer has the index
  // of its language.
  const answers = await Promise.all(madeUp.map(hasFirstScreen));
  expect(answers.filter(Boolean)).toHaveLength(4);
  // A language that was turned away gets its screen later, when the server is no longer busy. If
  // the third answer is the first false one, `indexOf` gives 2, and `qc` is asked for again.
  expect(await hasFirstScreen(madeUp[answers.indexOf(false)]!)).toBe(true);
});

test('the app replaces the prerendered screen without a visible change', async ({ page }) => {
  // Lists the text and the exact box of each visible heading, button and image. The boxes are
  // turned into strings so that they survive the way out of the browser and can be compared with
  // `toEqual`.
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
  // Moves the focus to the first button, because the focus has to survive the replacement as well.
  // Afterwards, the button is looked up by its test id.
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Sign Up' })).toBeFocused();
  const before = await places();
  arrive();
  await expect(welcome(page)).toBeVisible();
  await expect(prerendered(page)).toHaveCount(0);
  await expect(page.getByTestId('auth.START_CREATING')).toBeFocused();
  expect(await places()).toEqual(before);
  // Guards the comparison above: two empty lists would be equal, too.
  expect(before).toHaveLength(5);
});

test('an answer typed before the app has loaded is kept', async ({ page, openSignedIn }) => {
  await openSignedIn();
  // Collects the requests for the editor's page from here on, after `openSignedIn` has made its
  // own. A length of 1 at the end means that the app has kept the iframe with the typed text
  // instead of loading another one.
  const loads = requestsTo(page, /\/sigil\/forge\/esh/);
  const arrive = await holdRequests(page, appCode);
  await page.reload({ waitUntil: 'commit' });
  const field = prerendered(page).frameLocator('iframe').getByLabel('Name of your business');
  await field.pressSequentially('Sunny');
  arrive();
  await expect(prerendered(page)).toHaveCount(0);
  // Continues without touching the field. The result is only right if the focus and the position
  // of the cursor have survived.
  await page.keyboard.type(' Bakery');
  await expect(editor(page)).toHaveValue('Sunny Bakery');
  expect(loads).toHaveLength(1);
});

test('an answer typed before the editor has loaded stays with its user', async ({
  page,
  context,
  server,
  openSignedIn,
}) => {
  await openSignedIn('starter@example.com');
  // Holds the script of the editor, not that of the app, so the app runs while the iframe still
  // shows the prerendered question.
  const arrive = await holdRequests(page, /^\/sigil\/forge\/assets\/index-.+\.js$/);
  await page.reload({ waitUntil: 'commit' });
  await page.frameLocator('iframe').getByLabel('Name of your business').fill('Sunny');
  // The links to the core below need a running app.
  await page.waitForFunction(() => 'engine' in window);
  await coreLink(page, 'core/pre-login');
  await expect(welcome(page)).toBeVisible();
  // The editor's code arrives between the two users, when the text of the first one could still be
  // lying around.
  arrive();
  await context.addCookies([{ ...server.signIn('both@example.com'), url: page.url(), sameSite: 'Strict' }]);
  await coreLink(page, 'core/post-login');
  // A drawn logo shows that the editor is running. Only then does the value of its field say
  // something about the second user.
  await expect(logoMaker(page).locator('.logo path').first()).toBeVisible();
  await expect(editor(page)).toHaveValue('');
});

test('the home screen never appears if the session has ended', async ({ page, server, openSignedIn }) => {
  await openSignedIn();
  // Ends the session on the server alone. The browser keeps its cookie and still looks signed in.
  server.state.sessions.clear();
  await page.addInitScript(() => {
    const seen = new Set<string>();
    // Watches the document from its very start and notes the address of any iframe, so that even
    // one that is removed again at once is found at the end.
    new MutationObserver(() => {
      for (const frame of document.querySelectorAll('iframe')) seen.add(frame.src);
    }).observe(document, { childList: true, subtree: true });
    Object.assign(window, { seen });
  });
  await page.reload();
  await expect(welcome(page)).toBeVisible();
  expect(await page.evaluate(() => [...(window as any).seen])).toEqual([]);
});

test('a signed-in user who follows a link from another site never sees the welcome screen', async ({
  page,
  baseURL,
  openSignedIn,
}) => {
  await openSignedIn();
  await page.goto(`${baseURL!.replace('127.0.0.1', 'localhost')}/about/privacy`);
  const arrive = await holdRequests(page, appCode);
  // In a timeout, for the same reason as in `goBack`.
  await page.evaluate((address) => void setTimeout(() => location.assign(address)), baseURL!);
  await page.waitForURL(`${baseURL}/`, { waitUntil: 'commit' });
  // Makes sure that the document has arrived, so that the count of 0 isn't taken from an empty
  // page.
  await expect(page.locator('#root')).toBeAttached();
  await expect(prerendered(page)).toHaveCount(0);
  arrive();
  await expect(editor(page)).toBeVisible();
});

// `prepare` brings a signed-in user into the state in question and returns the address to open.
for (const { who, prepare } of [
  { who: 'a user who follows a deep link', prepare: () => '/?link=https%3A%2F%2Flinks.invalid%2Fa' },
  {
    who: 'a user who has started a logo',
    async prepare(page: Page) {
      // The server has to know about the logo before the page is requested again, so the test
      // waits for the answer to the save, not just for the typing.
      const saved = page.waitForResponse((response) => response.request().method() === 'PATCH');
      await editor(page).fill('Sunny');
      await saved;
      return '/';
    },
  },
  {
    who: 'a user who has chosen a business',
    async prepare(page: Page) {
      const saved = page.waitForResponse(/userInfo\/preferences/);
      await choose(page, 'Green Fern Yoga');
      await saved;
      return '/';
    },
  },
]) {
  test(`no screen is prerendered for ${who}`, async ({ page, openSignedIn }) => {
    await openSignedIn();
    const address = await prepare(page);
    // These requests are never let through. The app therefore can't have removed a prerendered
    // screen, and a count of 0 means that the server didn't send one.
    await holdRequests(page, appCode);
    await page.goto(address, { waitUntil: 'commit' });
    await expect(page.locator('#root')).toBeAttached();
    await expect(prerendered(page)).toHaveCount(0);
  });
}

/** The visibility of the spinner on a pressed button, or false if the button isn't busy. */
const spinnerOf = (button: Locator) =>
  button.evaluate((element) => element.ariaBusy === 'true' && getComputedStyle(element, '::after').visibility);

test.describe('a prerendered screen whose script does not load', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch dynamically imported module'] });

  const name = 'Name of your business';
  // Each case names the script that fails, the way to the button that gets pressed, and the
  // element that shows that the press was handled after all.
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
      // Found by its value: the name that was typed before the failure has to be in the editor
      // after the second attempt.
      answer: (page: Page) => logoMaker(page).locator('input[value="Sunny Bakery"]'),
    },
  ]) {
    test(`${screen}: shows a spinner on the pressed button, and finally offers to try again`, async ({
      page,
      openSignedIn,
    }) => {
      if (isSignedIn) await openSignedIn();
      const { promise: failure, resolve: fail } = withResolvers();
      // Kept in a variable because `unroute` only removes a route if it gets the same function
      // again.
      const isScript = ({ pathname }: URL) => script.test(pathname);
      // Keeps the script pending until `fail` is called, then aborts it. The spinner can be
      // checked in the first phase and the error in the second.
      await page.route(isScript, async (route) => {
        await failure;
        await route.abort();
      });
      await page.goto('/', { waitUntil: 'commit' });
      const button = await pressed(page);
      await button.click();
      await expect.poll(() => spinnerOf(button)).toBe('visible');
      fail();
      // The message appears where the script is missing: on the page for the app's own script,
      // inside the iframe for that of the editor.
      const place = script === appCode ? page : page.frameLocator('iframe');
      await expect(place.getByRole('alert')).toContainText("This page didn't load");
      // Has to come before the press on "Try again", or the new request would be aborted as well.
      await page.unroute(isScript);
      await place.getByRole('button', { name: 'Try again' }).click();
      await expect(answer(page)).toBeVisible();
      await expect(place.getByRole('alert')).toHaveCount(0);
    });
  }

  test('trying again does not wait for the requests that hang', async ({ page, server }) => {
    // The clock has to be replaced before the page starts its timers, or they couldn't be moved
    // forward.
    await page.clock.install();
    const recover = server.force({ path: /^\/assets\/.+\.js$/, delay: 60_000 });
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.locator('link[rel=modulepreload]').first()).toBeAttached();
    // Only the clock of the page jumps by 30 seconds. The server's delay of 60 seconds passes in
    // real time, so the scripts are still on their way when the page gives up on them.
    await page.clock.fastForward(30_000);
    recover();
    await press(page, 'Try again');
    await expect(welcome(page)).toBeVisible();
  });
});
