/*
 * Tests the signed-in part of the app: the logo editor in its iframe, the list of businesses, and
 * the way between them. The fixtures start a session and find elements, while the tests change the
 * server's state, force bad replies, cut the connection or move the page's clock. What the name
 * field or the question shows then tells which business and which draft is open. Conditions that
 * the app should meet at its start are set before signing in or before a reload, later ones after
 * it.
 */
import type { Page } from '@playwright/test';
import {
  choose,
  coreLink,
  editor,
  eventsOf,
  expect,
  goBack,
  holdRequests,
  logoMaker,
  press,
  startWith,
  test,
  welcome,
} from './fixtures.ts';

const question = (page: Page) => logoMaker(page).getByRole('heading');

/** Answers the first question. */
async function nameLogo(page: Page, name: string) {
  await editor(page).fill(name);
  await logoMaker(page).getByRole('button', { name: 'Next' }).click();
  // Waiting for the second question lets callers continue from there, without racing against the
  // change of questions.
  await expect(question(page)).toHaveText('What do you do?');
}

test.describe('a page that cannot load', () => {
  // The tests of this group provoke these errors themselves.
  test.use({ expectedErrors: ['Failed to load resource', 'Error fetching signed instances'] });
  const tryAgain = (page: Page) => page.getByRole('button', { name: 'Try again' });

  test('says that the user is offline, and loads once the connection is back', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    await openSignedIn();
    // The list is opened while there still is a connection, so that only the editor's page fails
    // to load.
    await press(page, 'Design for one of my businesses');
    await context.setOffline(true);
    await page.getByText('Green Fern Yoga').click();
    await expect(page.getByText("You're offline", { exact: true })).toBeVisible();
    await tryAgain(page).click();
    // The attempt while offline must end with the button on offer again, not with an endless
    // loader.
    await expect(tryAgain(page)).toBeVisible();
    // Nothing is pressed after this: the return of the connection alone has to load the page.
    await context.setOffline(false);
    await expect(editor(page)).toHaveValue('Green Fern Yoga');
    // The app opens it again at the next start.
    await expect.poll(() => server.state.accounts[0]!.userProps).toHaveProperty('sigilForgeBusiness');
  });

  for (const { reply, email } of [
    { reply: 'drop', email: 'owner@example.com' },
    { reply: { status: 500 }, email: 'owner@example.com' },
    { reply: { status: 401 }, email: 'owner@example.com' },
    { reply: { status: 404, body: '' }, email: 'starter@example.com' },
    { reply: { status: 431 }, email: 'starter@example.com' },
  ] as const) {
    test(`loads for ${email} after ${JSON.stringify(reply)} and "Try again"`, async ({
      page,
      server,
      openSignedIn,
    }) => {
      await openSignedIn(email);
      // Forced only after signing in, so the first load succeeds and the reload meets the bad
      // reply. The returned function ends this, and it must be called before "Try again".
      const recover = server.force({ path: '/sigil/forge/esh', reply });
      await page.reload();
      await expect(page.getByText("This page didn't load")).toBeVisible();
      recover();
      await tryAgain(page).click();
      await expect(editor(page)).toBeVisible();
    });
  }

  test('offers to try again if the server does not respond', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    // Far longer than the 20 seconds skipped below, so the server can't answer before the app
    // gives up.
    server.force({ path: '/sigil/forge/esh', delay: 60_000 });
    // Replaces the page's timers, which is what lets the test skip the wait. Timers that were
    // started earlier wouldn't follow this clock.
    await page.clock.install();
    // The timeout starts with the request.
    const requested = page.waitForRequest(/companyName=Green/);
    await choose(page, 'Green Fern Yoga');
    await requested;
    await page.clock.fastForward(20_000);
    await expect(tryAgain(page)).toBeVisible();
  });

  test('offers the same if its iframe was prerendered', async ({ page, server, openSignedIn }) => {
    await openSignedIn('starter@example.com');
    server.force({ path: '/sigil/forge/esh', delay: 60_000 });
    await page.clock.install();
    // The load event waits for iframes, and this one is held back for a minute. Waiting only for
    // the commit lets the test go on.
    await page.reload({ waitUntil: 'commit' });
    // Shows that the app has started and is waiting, before the time is skipped.
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.clock.fastForward(20_000);
    await expect(tryAgain(page)).toBeVisible();
  });

  test('opens without the business if the user has lost it', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    const { record } = server.state.businesses.find((business) => business.record.title === 'Green Fern Yoga')!;
    // Gives the business to the second account behind the app's back. The open page still lists
    // it, and only learns of the loss when it is chosen.
    record.ownerId = server.state.accounts[1]!.id;
    await choose(page, 'Green Fern Yoga');
    // An empty name means that the editor has opened without a business, instead of showing an
    // error.
    await expect(editor(page)).toHaveValue('');
  });

  test('leads to the sign-in if the session has ended', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    // The page isn't told that its session is gone. It finds out by the request that the choice
    // causes.
    server.state.sessions.clear();
    await choose(page, 'Green Fern Yoga');
    await expect(welcome(page)).toBeVisible();
  });

  test('loads with the business that was chosen in the meantime', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    // Drops both the editor's page and the business's token, as the two are requested separately.
    const recover = server.force({ path: /forge\/esh|signed-instance/, reply: 'drop' });
    // Starts to listen before the choice, or the message could be missed.
    const failed = page.waitForEvent('console', (message) =>
      message.text().includes('Error fetching signed instances'),
    );
    await choose(page, 'Green Fern Yoga');
    await expect(page.getByText("This page didn't load")).toBeVisible();
    // Otherwise, the token may still arrive and load the page before the test does.
    await failed;
    recover();
    await tryAgain(page).click();
    // "Try again" has to load the chosen business, not the page that was open before.
    await expect(editor(page)).toHaveValue('Green Fern Yoga');
  });
});

test('a long business name is cut to the length that a logo can have', async ({ page, server, openSignedIn }) => {
  const business = server.state.businesses.find(({ record }) => record.title === 'Green Fern Yoga')!;
  // Seven characters repeated 300 times make 2100. The 40 that remain are five whole repeats and
  // the first five characters of the next.
  business.record.title = '緑のシダのヨガ'.repeat(300);
  await openSignedIn();
  await press(page, 'Design for one of my businesses');
  await page.getByText(business.record.title).click();
  await expect(editor(page)).toHaveValue(business.record.title.slice(0, 40));
});

test('a changed name is kept when its business is chosen again', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await editor(page).fill('Southwind');
  await choose(page, 'Northwind Cycles');
  // The draft wins over the business's own name, which would be "Northwind Cycles" again.
  await expect(editor(page)).toHaveValue('Southwind');
});

test('Back leaves the app after a new logo for another business', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await nameLogo(page, 'Southwind');
  // Goes through the whole flow up to a new logo. Each click waits until its button has appeared.
  for (const name of ['Skip to editor', 'Preview', 'Get my logo', 'Start a new logo']) {
    await logoMaker(page).getByRole('button', { name }).click();
  }
  await expect(editor(page)).toHaveValue('');
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeHidden();
  await goBack(page);
  // The blank page is what the window showed before the app. A single Back has to reach it, so
  // neither the finished logo nor the change of business may leave an entry behind.
  await expect(page).toHaveURL('about:blank');
});

test('in a window without an earlier page, Back works again after a touch in the editor', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn();
  const opening = context.waitForEvent('page');
  await page.evaluate(() => void open(location.href, '_blank', 'noopener'));
  const opened = await opening;
  await expect(editor(opened)).toBeVisible();
  // Read from the top window. The iframe has a history state of its own.
  const place = () => opened.evaluate(() => history.state);
  await expect.poll(place).toMatchObject({ app: true });
  await goBack(opened);
  // With no page to return to, the app stays visible and only the state tells that Back has tried
  // to leave.
  await expect.poll(place).toEqual({ back: true });
  // The touch lands inside the iframe, yet it must make the app's own entry current again.
  await editor(opened).click();
  await expect.poll(place).toMatchObject({ app: true });
});

test('pressing Back and "Log Out" in quick succession keeps the editor', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await press(page, 'Design for one of my businesses');
  // The test doesn't wait for the list to close, so the next press comes while the screens are
  // still changing.
  await goBack(page);
  await press(page, 'Log Out');
  await press(page, 'Cancel');
  await expect(editor(page)).toBeVisible();
});

test('Back cancels opening the list of businesses while it loads', async ({ page, openSignedIn }) => {
  // The app loads the list's code in advance.
  const arrive = await holdRequests(page, /SiteSwitcherScreen/);
  await openSignedIn();
  await editor(page).fill('Southwind');
  await press(page, 'Design for one of my businesses');
  const loaders = page.getByRole('progressbar');
  // After a second, the engine's loader replaces the editor's.
  await expect.poll(() => loaders.evaluateAll((all) => all.map(({ clientHeight }) => clientHeight))).toEqual([64]);
  await goBack(page);
  // The draft must have survived, since opening the list was only cancelled.
  await expect(editor(page)).toHaveValue('Southwind');
  await expect(loaders).toHaveCount(0);
  // Released only now, so everything above was checked while the list's code was still missing.
  arrive();
});

test('each window keeps its own business, and a new window continues with the latest', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn();
  await editor(page).fill('Northwind');
  const second = await context.newPage();
  await second.goto('/');
  // Nothing has been chosen yet, so the new window continues with the draft that has no business.
  await expect(editor(second)).toHaveValue('Northwind');
  await choose(second, 'Green Fern Yoga');
  await expect(editor(second)).toHaveValue('Green Fern Yoga');
  const third = await context.newPage();
  await third.goto('/');
  // The latest choice was made in the second window, and the third takes it over.
  await expect(editor(third)).toHaveValue('Green Fern Yoga');

  await page.reload();
  // A reload isn't a new window: the first one returns to its own draft, although another window
  // has chosen a business since.
  await expect(editor(page)).toHaveValue('Northwind');
  await choose(page, 'Copper Kettle Coffee');
  await expect(editor(page)).toHaveValue('Copper Kettle Coffee');
  await third.reload();
  // The same the other way round. The later choice of "Copper Kettle Coffee" in the first window
  // must not reach this one.
  await expect(editor(third)).toHaveValue('Green Fern Yoga');
});

test.describe('if the server cannot save the choice of a business', () => {
  test.use({ expectedErrors: ['status of 500'] });

  test('the app tries again', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    // Installed before the choice, so that the wait before the next attempt runs on this clock and
    // can be skipped.
    await page.clock.install();
    const path = /userInfo\/preferences/;
    const recover = server.force({ path, reply: { status: 500 } });
    const failed = page.waitForResponse(path);
    await choose(page, 'Green Fern Yoga');
    await failed;
    // The server has to work again before the time is skipped, or the next attempt would fail like
    // the first.
    recover();
    await page.clock.fastForward(10_000);
    await expect.poll(() => server.state.accounts[0]!.userProps).toHaveProperty('sigilForgeBusiness');
  });
});

test('the list of businesses leads back to the logo without one', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await editor(page).fill('Southwind');
  await press(page, 'Design for one of my businesses');
  await expect(page.getByText('Green Fern Yoga')).toBeVisible();
  // The entry is only offered while a business is open. It appears after the choice below.
  await expect(page.getByText('Without a business')).toBeHidden();
  await page.getByText('Green Fern Yoga').click();
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await choose(page, 'Without a business');
  await expect(editor(page)).toHaveValue('Southwind');
});

test('the list of businesses is offered as soon as the user has one', async ({ page, server, openSignedIn }) => {
  await openSignedIn('starter@example.com');
  const button = page.getByRole('button', { name: 'Design for one of my businesses' });
  await expect(button).toBeHidden();
  // Makes the signed-in user the owner of a business, directly in the server's state.
  server.state.businesses[0]!.record.ownerId = server.state.accounts[1]!.id;
  // Makes the app ask for its state again, without a reload. The button has to appear in the
  // running app.
  await page.evaluate(() => engine.invoke('core.refreshState'));
  await expect(button).toBeVisible();
});

test('a business opens together with its token, even if that is late', async ({ page, server, openSignedIn }) => {
  await openSignedIn();
  await editor(page).fill('Southwind');
  // The pattern matches URLs that end in "signed-instance" or "signed-instances".
  server.force({ path: /signed-instances?$/, delay: 1000 });
  await choose(page, 'Northwind Cycles');
  // Typed while the token may still be on its way. If this went into the earlier draft, that would
  // read "Northwind" at the end instead of "Southwind".
  await editor(page).fill('Northwind');
  await choose(page, 'Without a business');
  await expect(editor(page)).toHaveValue('Southwind');
});

test('a double tap opens the list of businesses, but chooses none', async ({ page, openSignedIn }) => {
  await openSignedIn();
  const { x, y } = (await page.getByText('Design for one of my businesses').boundingBox())!;
  // Presses at fixed coordinates hit whatever is there at that time. The second may therefore land
  // on the list that the first has opened, where it must not choose a business.
  await page.mouse.click(x, y, { clickCount: 2, delay: 100 });
  await expect(page.getByText('Green Fern Yoga')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Choose a business' })).toBeVisible();
});

test('the app opens where it was left, but not for another user', async ({ page, context, server, openSignedIn }) => {
  await openSignedIn();
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await nameLogo(page, 'Southwind');
  await page.reload();
  // Both the business and the place within the editor's questions outlast the reload.
  await expect(question(page)).toHaveText('What do you do?');
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Southwind');
  // A new window takes over the same place as the reloaded one.
  const reopened = await context.newPage();
  await reopened.goto('/');
  await expect(question(reopened)).toHaveText('What do you do?');
  await reopened.close();

  // Changes the user while the app keeps running. The cookie has to be replaced between the two
  // links, so that the app already finds the new session when it continues after the login.
  await coreLink(page, 'core/pre-login');
  await context.addCookies([{ ...server.signIn('starter@example.com'), url: page.url() }]);
  await coreLink(page, 'core/post-login');
  // The other user gets an empty first question, with neither the name nor the place of the
  // previous one.
  await expect(editor(page)).toHaveValue('');
});

test('Back closes an open dialog first, then returns to the previous question', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await nameLogo(page, 'Southwind');
  await press(page, 'Log Out');
  const alert = page.getByRole('alertdialog');
  await expect(alert).toBeVisible();
  // This Back may only close the dialog, so the question behind it is still the second one.
  await goBack(page);
  await expect(alert).toBeHidden();
  await expect(question(page)).toHaveText('What do you do?');
  await goBack(page);
  await expect(editor(page)).toHaveValue('Southwind');
});

test('the editor returns if the list of businesses is blocked', async ({ page, server, openSignedIn }) => {
  // Added before signing in, so that the rule is there when the app starts.
  server.state.productionRules.push({ ruleType: 'disable_screen', ruleData: { screenId: 'sigil-forge.SiteSwitcher' } });
  await openSignedIn();
  await editor(page).fill('Southwind');
  await press(page, 'Design for one of my businesses');
  await expect(page.getByText("You Aren't Able to View This Screen")).toBeVisible();
  await press(page, 'Close');
  await expect(editor(page)).toHaveValue('Southwind');
});

test('a user without a business can log out', async ({ page, openSignedIn }) => {
  await openSignedIn('starter@example.com');
  await press(page, 'Log Out');
  // Looks inside the dialog, because the button that opened it has the same name.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log Out' }).click();
  await expect(welcome(page)).toBeVisible();
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource'] });

  for (const os of ['android', 'ios'] as const) {
    test(`"Download" says why it fails, and works later, on ${os}`, async ({ page, context, server, openSignedIn }) => {
      // Has to come before signing in, which opens the app.
      if (os === 'ios') await startWith(page, { os });
      await openSignedIn();
      await nameLogo(page, 'Southwind');
      await logoMaker(page).getByRole('button', { name: 'Skip to editor' }).click();
      await logoMaker(page).getByRole('button', { name: 'Preview' }).click();
      await logoMaker(page).getByRole('button', { name: 'Get my logo' }).click();
      // The logo is finished by now, so the missing connection affects only what follows.
      await context.setOffline(true);
      await logoMaker(page).getByRole('link', { name: 'Download PNG' }).click();
      // The link inside the editor leads to a screen of the app, which opens without a connection.
      // Only its "Download" needs one.
      await expect(page.getByRole('heading', { name: 'Your logo' })).toBeVisible();
      await press(page, 'Download');
      await expect(page.getByText("You're offline. Get online to download your logo.").last()).toBeVisible();
      await context.setOffline(false);
      // The button ignores a second press for a moment. Once this notice has closed, it works again.
      await expect(page.getByText(/^(No internet|Connecting)/).last()).toBeHidden();
      // Listens before the press, as the download could begin before the test gets to wait for it.
      const download = page.waitForEvent('download');
      await press(page, 'Download');
      expect((await download).suggestedFilename()).toMatch(/logo\.png$/);
      await expect.poll(() => eventsOf(server, 102)).toHaveLength(2);
    });
  }

  test('every icon is visible', async ({ page, context, openSignedIn }) => {
    const code = page.waitForResponse(/SiteSwitcherScreen/);
    await openSignedIn();
    // The response is reported once its headers arrive. Going offline before the body is complete
    // would leave the list without its code.
    await (await code).finished();
    await context.setOffline(true);
    await press(page, 'Log Out');
    await press(page, 'Cancel');
    await press(page, 'Design for one of my businesses');
    await expect(page.getByRole('searchbox')).toBeVisible();
    // The icons of the close button, the search field and the offline notice. Pictures that fail to load don't render.
    const widths = () =>
      page
        .locator('section:not([inert]) img')
        .evaluateAll((images) => (images as HTMLImageElement[]).map(({ naturalWidth }) => naturalWidth));
    // A picture that is missing has a natural width of 0 and drops out here. Polling gives the
    // others time to load.
    await expect.poll(async () => (await widths()).filter((width) => width === 24)).toHaveLength(3);
  });
});
