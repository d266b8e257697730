/*
 * Checks how logos are saved and merged between windows, devices, sessions and businesses. A
 * typical test changes a logo in one page and again in another one from `openDevice`, then
 * compares what the pages show with what `server.state` contains. The order of events is forced by
 * holding back requests, delaying answers or going offline, and by waiting until the server has
 * one change before the next is made. Most helpers work on a page that is already signed in, while
 * `signIn` needs one that shows the welcome screen.
 */
import type { BrowserContext, Page } from '@playwright/test';
import type { LocalServer } from '@vop/local-server';
import {
  test as base,
  choose,
  coreLink,
  editor,
  expect,
  goBack,
  holdRequests,
  logoMaker,
  press,
  welcome,
} from './fixtures.ts';

interface Fixtures {
  /** Opens the app on another device and signs in. */
  openDevice: (email?: string) => Promise<Page>;
}

const starter = 'starter@example.com';

async function signIn(page: Page, server: LocalServer, email = starter) {
  await expect(welcome(page)).toBeVisible();
  // The cookie has to be there before the link tells the app that the login is complete. It is
  // tied to the page's current address, so the app must already be open, which the check of the
  // welcome screen ensures.
  await page.context().addCookies([{ ...server.signIn(email), url: page.url(), sameSite: 'Strict' }]);
  await coreLink(page, 'core/post-login');
}

const test = base.extend<Fixtures>({
  openDevice: async ({ browser, contextOptions, baseURL, server }, use) => {
    // Each device is a browser context of its own, with separate cookies and storage. Two pages of
    // the same context are windows of one device instead.
    const devices: BrowserContext[] = [];
    await use(async (email) => {
      const device = await browser.newContext({ ...contextOptions, baseURL });
      devices.push(device);
      const page = await device.newPage();
      await page.goto('/');
      await signIn(page, server, email);
      return page;
    });
    // Runs after the test has ended, because `use` only returns then.
    for (const device of devices) await device.close();
  },
});

const logoRequest = /forge\/logos/;
/**
 * Reads the second account, the one that belongs to `starter`. It is undefined as long as that
 * account has no logo on the server.
 */
const savedLogo = ({ state }: LocalServer) => JSON.stringify(state.accounts[1]!.logo);
const question = (page: Page) => logoMaker(page).getByRole('heading');
const pressInEditor = (page: Page, name: string) => logoMaker(page).getByRole('button', { name }).click();
/**
 * The tests click the parent of this radio button to choose the answer, and read the state from
 * the button itself.
 */
const trade = (page: Page) => logoMaker(page).getByRole('radio', { name: 'Yoga and wellness' });

/** Chooses a business, so that the user's other devices open it, too. */
async function chooseAndSave(page: Page, business: string) {
  const saved = page.waitForResponse(/userInfo\/preferences/);
  await choose(page, business);
  await saved;
}

/** Answers two questions and opens the editor. */
async function design(page: Page, name: string) {
  await editor(page).fill(name);
  await pressInEditor(page, 'Next');
  await trade(page).locator('..').click();
  await pressInEditor(page, 'Skip to editor');
  // Waits for the editor, so that callers can use its buttons right away.
  await expect(question(page)).toHaveText('Make it yours');
}

/** Expects the logo to open where it was left. Returns to the first question. */
async function expectDesigned(page: Page, name: string) {
  await expect(logoMaker(page).getByLabel(`Logo: ${name}`)).toBeVisible();
  // A single Back leads from the editor to the name, however many questions were answered on the
  // way.
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue(name);
}

/** Taps the name field, so that the editor asks for changes, and expects a name from another device. */
async function expectReceived(page: Page, name: string) {
  // A field that already has the focus fires no event when it is focused again, so the focus has
  // to leave it first.
  await editor(page).blur();
  await editor(page).focus();
  await expect(editor(page)).toHaveValue(name);
}

async function logOut(page: Page) {
  await press(page, 'Log Out');
  // The button on the page and the one in the dialog have the same name. Looking inside the dialog
  // picks the one that confirms.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log Out' }).click();
}

test('a logo opens where it was left after a logout, on another device, and when its business is chosen again', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  const owner = 'owner@example.com';
  await openSignedIn(owner);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  // The name differs from the title of the business. When "Green Fern" appears later, it must come
  // from the saved logo and not from the title that a business starts with.
  await design(page, 'Green Fern');
  await logOut(page);
  await signIn(page, server, owner);
  await expectDesigned(page, 'Green Fern');
  await expectDesigned(await openDevice(owner), 'Green Fern');
  // Opening another business in between makes sure that the logo is really loaded again, rather
  // than just left open.
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await choose(page, 'Green Fern Yoga');
  await expectDesigned(page, 'Green Fern');
});

test('an app that was already signed in also opens the business that was chosen last', async ({
  page,
  context,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn();
  // Only the window closes. Its context keeps the cookies and the storage, so the app is still
  // signed in when it opens again.
  await page.close();
  const other = await openDevice('owner@example.com');
  await chooseAndSave(other, 'Green Fern Yoga');
  const reopened = await context.newPage();
  // Until then, reading anything from the page would count as a press by the user.
  const followed = reopened.waitForResponse(/signed-instance/);
  await reopened.goto('/');
  await followed;
  await expect(editor(reopened)).toHaveValue('Green Fern Yoga');
});

test.describe('if the app first opens the logo of a business, then follows another device', () => {
  test.use({ expectedErrors: ['status of 500', 'Error fetching signed instances'] });

  /** Resolves with the window once the app has requested what the other device has chosen. */
  async function follow(page: Page, { state }: LocalServer, business: string, request: RegExp) {
    await chooseAndSave(page, 'Green Fern Yoga');
    for (const name of ['Next', 'Skip to editor']) await pressInEditor(page, name);
    // The step has to be on the server, too, because the second test expects this business to open
    // in the editor again.
    await expect.poll(() => JSON.stringify(state.businesses)).toContain('/lumo-editor');
    const context = page.context();
    await page.close();
    const { businessId = '' } = state.businesses.find(({ record }) => record.title === business)?.record ?? {};
    // Written straight into the state of the server, as if another device had just saved its
    // choice.
    state.accounts[0]!.userProps.sigilForgeBusiness = businessId;
    const reopened = await context.newPage();
    // The answer with the new choice is held back. Meanwhile, the app can only open the business
    // that it remembers, and the request for the lettering shows that it does.
    const arrive = await holdRequests(reopened, /user\/steward\/state/);
    const opened = reopened.waitForResponse(/lettering/);
    await reopened.goto('/');
    await opened;
    // Has to listen before the held answer is let through, since that is what triggers the
    // request.
    const followed = reopened.waitForResponse(request);
    arrive();
    await followed;
    return reopened;
  }

  test('Back leaves the app instead of leading to the first logo', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    const reopened = await follow(page, server, '', /esh\?.+=sigilForgeApp$/);
    await expect(editor(reopened)).toHaveValue('');
    await expect(reopened.getByRole('button', { name: 'Back', exact: true })).toHaveCount(0);
    await goBack(reopened);
    // A new window starts at `about:blank`. Getting there with one Back means that following the
    // other device has added no entry to the history.
    await expect(reopened).toHaveURL('about:blank');
  });

  test('the user can choose another business if the second logo does not open', async ({
    page,
    server,
    openSignedIn,
  }) => {
    await openSignedIn();
    const { record } = server.state.businesses.find((business) => business.record.title === 'Northwind Cycles')!;
    // Contains the id of the business, so the forced error hits this one alone and the other
    // business can still be opened.
    const path = new RegExp(`${record.businessId}/signed-instance`);
    server.force({ path, reply: { status: 500 } });
    const reopened = await follow(page, server, 'Northwind Cycles', path);
    await expect(reopened.getByRole('button', { name: 'Try again' })).toBeVisible();
    await choose(reopened, 'Green Fern Yoga');
    await expect(question(reopened)).toHaveText('Make it yours');
  });
});

test('a logo that the user is designing stays open, even if another device has chosen a business', async ({
  page,
  context,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn();
  await page.close();
  const other = await openDevice('owner@example.com');
  await chooseAndSave(other, 'Green Fern Yoga');
  const reopened = await context.newPage();
  // Gives the user time to design something before the app learns what the other device has
  // chosen.
  const arrive = await holdRequests(reopened, /user\/steward\/state/);
  await reopened.goto('/');
  await design(reopened, 'Sunny');
  const arrived = reopened.waitForResponse(/user\/steward\/state/);
  arrive();
  await arrived;
  // The choice has arrived by now. Moving on through two more steps and reloading shows that the
  // app still treats the user's own logo as the current one.
  for (const name of ['Preview', 'Get my logo']) await pressInEditor(reopened, name);
  await reopened.reload();
  await expect(logoMaker(reopened).getByLabel('Logo: Sunny')).toBeVisible();
});

test('after an expired session, the next user continues with their own business', async ({
  page,
  server,
  openSignedIn,
}) => {
  const { record } = server.state.businesses.find((business) => business.record.title === 'Juniper Florist')!;
  // The business belongs to another account, which is found by the id of its owner. The test gives
  // that account this business as its last choice.
  const florist = server.state.accounts.find(({ id }) => id === record.ownerId)!;
  florist.userProps.sigilForgeBusiness = record.businessId;
  await openSignedIn();
  // The server forgets the session while the app is still open, so the reload ends at the welcome
  // screen without a logout.
  server.state.sessions.clear();
  await page.reload();
  await signIn(page, server, florist.email);
  await expect(editor(page)).toHaveValue('Juniper Florist');
});

test('the newest logo wins, even if an older one is saved later', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const arrive = await holdRequests(page, logoRequest);
  const sent = page.waitForRequest((request) => request.method() === 'PATCH');
  await editor(page).fill('Old');
  // The change has left the page but is held on its way. "Old" is therefore made first and arrives
  // last.
  await sent;
  await design(await openDevice(), 'New');
  // This is the answer that `design` gives, so the server now has more of the new logo than its
  // name.
  await expect.poll(() => savedLogo(server)).toContain('wellness');
  arrive();
  await expect(editor(page)).toHaveValue('New');
  // Asked again after the older change has gone through, because it must not have replaced
  // anything.
  expect(savedLogo(server)).toContain('wellness');
});

test('all windows and devices show the same logo, and stay on their step', async ({
  page,
  context,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const other = await context.newPage();
  await other.goto('/');
  // Two names in a row show that the window keeps receiving changes after the first one.
  for (const name of ['North', 'Northwind']) {
    await editor(other).fill(name);
    await expect(editor(page)).toHaveValue(name);
  }
  await pressInEditor(page, 'Next');
  const device = await openDevice();
  // The new device opens at the second question, where the other page is, so it can answer without
  // pressing "Next" first.
  await trade(device).locator('..').click();
  await expect(trade(page)).toBeChecked();
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Northwind');
  // One Back leaves the app: the changes that came from elsewhere must not have added entries to
  // the history.
  await goBack(page);
  await expect(page).toHaveURL('about:blank');
});

test('a touch on an old version changes nothing else', async ({ page, server, openSignedIn, openDevice }) => {
  await openSignedIn(starter);
  await editor(page).fill('Old');
  await expect.poll(() => savedLogo(server)).toContain('Old');
  // From here on, the page hears nothing from the server. It still knows the logo as "Old" while
  // the other device renames it.
  const arrive = await holdRequests(page, logoRequest);
  await pressInEditor(page, 'Next');
  await design(await openDevice(), 'New');
  await expect.poll(() => savedLogo(server)).toContain('New');
  await logoMaker(page).getByRole('radio', { name: 'Café or bakery' }).locator('..').click();
  arrive();
  await expect.poll(() => savedLogo(server)).toContain('cafe');
  // The late change brings its answer with it but not the old name, so both the new name and the
  // new answer have to be in the saved logo.
  expect(savedLogo(server)).toContain('New');
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('New');
});

test('a forgotten new logo gives way to changes from another device', async ({ page, openSignedIn, openDevice }) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  // The new logo is opened but gets no name, so nothing is lost if the page drops it.
  for (const name of ['Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  await expect(editor(page)).toHaveValue('');
  const device = await openDevice();
  await press(device, 'Back');
  const saved = device.waitForResponse((response) => response.request().method() === 'PATCH');
  await editor(device).fill('Changed');
  // The change must be on the server before the click below, because that click makes the page ask
  // for changes.
  await saved;
  await editor(page).click();
  await expect(logoMaker(page).getByLabel('Logo: Changed')).toBeVisible();
});

test('a change from another window leaves the dialog above a new logo open', async ({
  page,
  context,
  openSignedIn,
}) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  const other = await context.newPage();
  await other.goto('/');
  // Leads this window to the field with the name, which is where it makes its change later.
  await press(other, 'Back');
  for (const name of ['Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  await press(page, 'Log Out');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // The page below the dialog has to go from the new logo back to the finished one. This heading
  // changes when the news arrives, so the second look at the dialog comes after that.
  await editor(other).fill('Changed');
  await expect(question(page)).toHaveText('Your logo is ready');
  await expect(page.getByRole('alertdialog')).toBeVisible();
});

test('the first step of a new logo keeps its place in the history', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  for (const name of ['Preview', 'Get my logo']) await pressInEditor(page, name);
  // The quotes make this match the complete value of the saved step. The new device then opens at
  // the finished logo.
  await expect.poll(() => savedLogo(server)).toContain('"/premium"');
  const device = await openDevice();
  await pressInEditor(device, 'Start a new logo');
  await editor(device).fill('New');
  await pressInEditor(device, 'Next');
  await press(device, 'Back');
  await press(device, 'Log Out');
  await expect(device.getByRole('alertdialog')).toBeVisible();
  // This Back must close the dialog and nothing else. The one after it shows that the first step
  // of the new logo still has the finished logo right before it.
  await goBack(device);
  await expect(device.getByRole('alertdialog')).toHaveCount(0);
  await press(device, 'Back');
  await expect(question(device)).toHaveText('Your logo is ready');
});

test('the name of a new logo is still there after looking at the finished one again', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  for (const name of ['Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  await editor(page).fill('New');
  // Two steps back through the finished logo, from its last page to the preview. The way forward
  // then leads to the new logo again, which must still have its name.
  for (const title of ['Your logo is ready', 'Your logo at work']) {
    await press(page, 'Back');
    await expect(question(page)).toHaveText(title);
  }
  for (const name of ['Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  await expect(editor(page)).toHaveValue('New');
  // Takes the new logo through all of its steps, so that it becomes the finished one before
  // another is started.
  for (const name of ['Next', 'Skip to editor', 'Preview', 'Get my logo', 'Start a new logo'])
    await pressInEditor(page, name);
  await expect(editor(page)).toHaveValue('');
});

test('naming a new logo only stops if the finished one has changed', async ({ page, openSignedIn, openDevice }) => {
  await openSignedIn(starter);
  await editor(page).fill('Finished');
  for (const name of ['Next', 'Next']) await pressInEditor(page, name);
  const styles = logoMaker(page).getByRole('checkbox');
  // Ticks the fourth style before the first, so that the order of the choices differs from the
  // order on the page.
  for (const index of [3, 0]) await styles.nth(index).locator('..').click();
  for (const name of ['Skip to editor', 'Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  const device = await openDevice();
  const saved = device.waitForResponse((response) => response.request().method() === 'PATCH');
  await pressInEditor(device, 'Start a new logo');
  await editor(device).fill('New');
  await saved;
  // The other device has only named a new logo and left the finished one as it was. The page
  // therefore stays at the name field and takes over the new name.
  await expectReceived(page, 'New');
});

test('a logo whose new name cannot be drawn opens at the question that says so', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  await pressInEditor(page, 'Preview');
  // The saved step is the preview, so a device that went by the step alone would open there.
  await expect.poll(() => savedLogo(server)).toContain('/prepremium');
  const device = await openDevice();
  await press(device, 'Back');
  await editor(device).fill('ქ');
  await expect(logoMaker(device).getByText('We can’t draw this yet')).toBeVisible();
  // A name that can't be drawn is still saved, so that a third device gets it and can open at the
  // name.
  await expect.poll(() => savedLogo(server)).toContain('ქ');
  await expect(editor(await openDevice())).toHaveValue('ქ');
});

test('a new logo contains nothing of the old one, even if an older change arrives later', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  await editor(page).fill('Old');
  for (const name of ['Next', 'Skip to editor']) await pressInEditor(page, name);
  await expect.poll(() => savedLogo(server)).toContain('/lumo-editor');
  const arrive = await holdRequests(page, logoRequest);
  // `postData` is null for requests without a body, which counts as no match here.
  const sent = page.waitForRequest((request) => Boolean(request.postData()?.includes('bird')));
  await logoMaker(page).getByRole('radio', { name: 'Bird' }).locator('..').click();
  // The bird is chosen for the old logo and held on its way, while the other device starts a new
  // one.
  await sent;
  const device = await openDevice();
  for (const name of ['Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(device, name);
  await editor(device).fill('New');
  for (const name of ['Next', 'Skip to editor']) await pressInEditor(device, name);
  await expect.poll(() => savedLogo(server)).toContain('New');
  arrive();
  await expect(logoMaker(page).getByLabel('Logo: New')).toBeVisible();
  // The late change belongs to the old logo. If it were merged by its field alone, the bird would
  // turn up in the new one.
  expect(savedLogo(server)).not.toContain('bird');
});

test('the last change wins, even if the clock of another device is an hour fast', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const fast = await openDevice();
  // 3,600,000 milliseconds are one hour. The reload lets the app start with the wrong clock.
  await fast.clock.setSystemTime(Date.now() + 3_600_000);
  await fast.reload();
  await editor(fast).fill('First');
  await expect.poll(() => savedLogo(server)).toContain('First');
  await expectReceived(page, 'First');
  // By the clocks, this change is almost an hour older than "First": if that was made at 13:00 on
  // the fast device, it is 12:00 here. It still has to win, because this page had already received
  // "First" when the user typed.
  await editor(page).fill('Second');
  await expect.poll(() => savedLogo(server)).toContain('Second');
  await expectReceived(fast, 'Second');
  // Its clock jumps while the page is open.
  await fast.clock.setSystemTime(Date.now() + 7_200_000);
  // The same again with a lead of two hours, which the running app hasn't seen before.
  await editor(fast).fill('Third');
  await expect.poll(() => savedLogo(server)).toContain('Third');
  await expectReceived(page, 'Third');
  await editor(page).fill('Fourth');
  await expect.poll(() => savedLogo(server)).toContain('Fourth');
  await expectReceived(fast, 'Fourth');
});

test('a logo keeps its name if the user clears the field and then picks another design', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn(starter);
  await editor(page).fill('Sunny');
  // Three times "Next" leads past the questions to the designs. The last "Logo 1" opens the
  // editor, where the tabs are.
  for (const name of ['Next', 'Next', 'Next', 'Logo 1', 'Logo 1', 'Next', 'Logo 1']) await pressInEditor(page, name);
  await logoMaker(page).getByRole('tab', { name: 'Name' }).click();
  await editor(page).fill('');
  await press(page, 'Back');
  // Picking a design while the field is cleared must bring back the last name. The reload then
  // shows that this name was also saved.
  await pressInEditor(page, 'Logo 2');
  await expect(question(page)).toHaveText('Make it yours');
  await page.reload();
  await expect(logoMaker(page).getByLabel('Logo: Sunny')).toBeVisible();
});

test('a new logo only replaces the finished one at its second step', async ({ page, server, openSignedIn }) => {
  await openSignedIn(starter);
  await design(page, 'Finished');
  const finished = logoMaker(page).getByLabel('Logo: Finished');
  for (const name of ['Preview', 'Get my logo', 'Start a new logo']) await pressInEditor(page, name);
  await expect(editor(page)).toHaveValue('');
  // Waits for the request that carries the new logo next to the finished one.
  const saved = page.waitForResponse((response) => Boolean(response.request().postData()?.includes('begun')));
  // The text has 12 characters, so this makes a name of 12,000. The server has to accept the
  // request, or the shorter name after it might not be saved either.
  await editor(page).fill('Far too long'.repeat(1000));
  expect((await saved).status()).toBe(200);
  await editor(page).fill('New');
  await press(page, 'Back');
  await expect(finished).toBeVisible();
  await expect.poll(() => savedLogo(server)).toContain('New');
  // The new logo has a name on the server by now, but its second step was never opened. The reload
  // therefore shows the finished one.
  await page.reload();
  await expect(finished).toBeVisible();

  await pressInEditor(page, 'Start a new logo');
  await expect(editor(page)).toHaveValue('New');
  expect(savedLogo(server)).toContain('Finished');
  await pressInEditor(page, 'Next');
  // Opening the second step is the moment when the new logo takes the place of the old one on the
  // server.
  await expect.poll(() => savedLogo(server)).not.toContain('Finished');
});

test('a new logo stays once the user has opened its next step, however often they press Back', async ({
  page,
  server,
  openSignedIn,
}) => {
  await openSignedIn('owner@example.com');
  await choose(page, 'Green Fern Yoga');
  for (const name of ['Next', 'Skip to editor', 'Preview', 'Get my logo', 'Start a new logo', 'Next'])
    await pressInEditor(page, name);
  await trade(page).locator('..').click();
  // Goes back and forth between the first two steps to show that neither the name nor the answer
  // gets lost.
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await pressInEditor(page, 'Next');
  await expect(trade(page)).toBeChecked();
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await press(page, 'Back');
  await expect(question(page)).toHaveText('Your logo is ready');
  await page.reload();
  // The page showed the finished logo before the reload. The new one opens all the same, because
  // its second step had been reached.
  await expect(trade(page)).toBeChecked();
  expect(JSON.stringify(server.state.businesses)).toContain('wellness');
});

test('a logo that could not be saved before a logout stays with its user', async ({ page, server, openSignedIn }) => {
  await openSignedIn(starter);
  // The server receives the change but doesn't answer for a minute, so the user logs out before
  // the save is confirmed.
  const recover = server.force({ path: logoRequest, delay: 60_000 });
  const sent = page.waitForRequest((request) => request.method() === 'PATCH');
  await editor(page).fill('First');
  await sent;
  await logOut(page);
  recover();
  await signIn(page, server, 'owner@example.com');
  await expect(editor(page)).toHaveValue('');
  await editor(page).fill('Second');
  // The first account belongs to the user who is signed in now.
  await expect.poll(() => JSON.stringify(server.state.accounts[0]!.logo)).toContain('Second');
  // The change of the first user must not have been sent with the session of the second one.
  expect(savedLogo(server)).toBeUndefined();
  await logOut(page);
  await signIn(page, server);
  // The server has no logo of this user yet, so the name can only come from the copy that the
  // browser has kept.
  await expect(editor(page)).toHaveValue('First');
  await expect.poll(() => savedLogo(server)).toContain('First');
});

test('the user can continue while the server does not respond', async ({ page, server, openSignedIn }) => {
  await openSignedIn(starter);
  server.force({ path: logoRequest, delay: 60_000 });
  // Browsers only open six connections to a server.
  for (let change = 1; change <= 7; change++) {
    const sent = page.waitForRequest((request) => request.method() === 'PATCH');
    await editor(page).fill(`Bakery ${change}`);
    await sent;
  }
  await pressInEditor(page, 'Next');
  await expect(question(page)).toHaveText('What do you do?');
});

test('the chosen business stays open, even if another one has a newer logo', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  const owner = 'owner@example.com';
  await openSignedIn(owner);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  const other = await openDevice(owner);
  await expect(editor(other)).toHaveValue('Green Fern Yoga');
  await choose(other, 'Northwind Cycles');
  await expect(editor(other)).toHaveValue('Northwind Cycles');
  // Makes the logo of the first business the newest one, while the other device stays with the
  // second business.
  await editor(page).fill('Green Fern');
  // The closing quote matters: the title "Green Fern Yoga" is in the same text and would match
  // without it.
  await expect.poll(() => JSON.stringify(server.state.businesses)).toContain('Green Fern"');
  await other.reload();
  await expect(editor(other)).toHaveValue('Northwind Cycles');
});

test("a hidden business takes its logo with it, and leaves the user's own alone", async ({
  page,
  server,
  openSignedIn,
}) => {
  await openSignedIn();
  await editor(page).fill('Own');
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await editor(page).fill('Green Fern');
  const { businessId } = server.state.businesses.find(({ record }) => record.title === 'Green Fern Yoga')!.record;
  // Calls the core directly. The brackets use the value of `businessId` as the key, so the new
  // state applies to this business.
  const setHidden = (isHidden: boolean) =>
    page.evaluate((hidden) => engine.invoke('core.updateBusinessState', { hidden }), { [businessId]: isHidden });
  await setHidden(true);
  // Hiding the business doesn't take away the logo that is open. The change shows after the
  // reload, when the user's own logo opens instead.
  await expect(editor(page)).toHaveValue('Green Fern');
  await page.reload();
  await expect(editor(page)).toHaveValue('Own');
  await setHidden(false);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern');
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'ERR_INTERNET_DISCONNECTED'] });

  test('a logo is saved once the connection is back', async ({ page, context, server, openSignedIn }) => {
    await openSignedIn(starter);
    await context.setOffline(true);
    const failed = page.waitForEvent('requestfailed', (request) => request.method() === 'PATCH');
    await editor(page).fill('Southwind');
    // Going online before the request has failed would let the first attempt succeed, and the test
    // would not show that the app tries again.
    await failed;
    await context.setOffline(false);
    await expect.poll(() => savedLogo(server)).toContain('Southwind');
  });

  test('a picked logo contains nothing of the one that another device has picked', async ({
    page,
    context,
    server,
    openSignedIn,
    openDevice,
  }) => {
    // Picks by position, so that the two pages can choose different designs from the same list.
    const pickLogo = (page: Page, index: number) => logoMaker(page).locator('.picks button').nth(index).click();
    await openSignedIn(starter);
    await editor(page).fill('Southwind');
    for (let step = 0; step < 3; step++) await pressInEditor(page, 'Next');
    for (let step = 0; step < 2; step++) await pickLogo(page, 0);
    await pressInEditor(page, 'Next');
    await expect.poll(() => savedLogo(server)).toContain('/lumo-templates');
    const device = await openDevice();
    // Takes the first device offline. The other one has its own context and stays connected.
    await context.setOffline(true);
    await pickLogo(device, 1);
    await logoMaker(device).getByRole('tab', { name: 'Name' }).click();
    await editor(device).fill('Northwind');
    await expect.poll(() => savedLogo(server)).toContain('Northwind');
    await pickLogo(page, 3);
    // Finds the copy of the logo that waits in the storage of the page, by its key. It shows what
    // the page has picked without the server knowing it yet.
    const readUnsaved = () => Object.entries(localStorage).find(([key]) => key.includes('/logos/'))?.[1];
    const { icon, font, colors, layout } = JSON.parse(await page.evaluate(readUnsaved));
    await context.setOffline(false);
    // All four parts have to come from the same pick. A mixture with the design that the other
    // device has picked would fail here.
    await expect.poll(() => server.state.accounts[1]!.logo).toMatchObject({ icon, font, colors, layout });
    // The name isn't part of a design, so the one from the other device stays.
    expect(savedLogo(server)).toContain('Northwind');
  });

  test('a change of the layout keeps the icon that another device has chosen', async ({
    page,
    context,
    server,
    openSignedIn,
    openDevice,
  }) => {
    const chooseIn = (page: Page, name: string) => logoMaker(page).getByRole('radio', { name }).locator('..').click();
    await openSignedIn(starter);
    await design(page, 'Southwind');
    await expect.poll(() => savedLogo(server)).toContain('/lumo-editor');
    const device = await openDevice();
    await context.setOffline(true);
    await chooseIn(device, 'Bird');
    await expect.poll(() => savedLogo(server)).toContain('bird');
    await logoMaker(page).getByRole('tab', { name: 'Layout' }).click();
    // Unlike a picked design, this changes a single part of the logo. The bird that the other
    // device has saved meanwhile has to survive it.
    await chooseIn(page, 'Badge');
    await context.setOffline(false);
    await expect.poll(() => savedLogo(server)).toContain('badge');
    expect(savedLogo(server)).toContain('bird');
  });

  test('a logo survives a closed window, the end of the session, and cleared caches', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    // Set before the app opens, so that the order to clear its caches is already there when it
    // asks for the rules.
    server.state.productionRules = [{ ruleType: 'clear_using_cache', ruleData: { clearAll: true } }];
    await openSignedIn(starter);
    await editor(page).fill('Southwind');
    await pressInEditor(page, 'Next');
    await expect.poll(() => savedLogo(server)).toContain('Southwind');
    await context.setOffline(true);
    await trade(page).locator('..').click();
    // The answer was given without a connection, so after this it exists only in the storage of
    // the browser.
    await page.close();
    server.state.sessions.clear();
    // Stands for a change from another device: the name is newer than "Southwind", while the
    // answer to the question is missing on the server.
    server.state.accounts[1]!.logo!.name = { value: 'Northwind', at: Date.now() };
    await context.setOffline(false);

    const next = await context.newPage();
    await next.goto('/');
    await signIn(next, server);
    await expect(trade(next)).toBeChecked();
    await expect.poll(() => savedLogo(server)).toContain('wellness');
    // The two sides are merged: the answer comes from the browser, and the name from the server.
    expect(savedLogo(server)).toContain('Northwind');
    // The kept copy has to go once the server has everything, or it would stay in the browser for
    // good.
    await expect.poll(() => next.evaluate(() => Object.keys(localStorage).join())).not.toContain('/logos/');
  });
});
