/*
 * Tests the logo editor together with the app around it: the back button, the business switcher
 * and the download screen. `logoMaker(page)` reaches into the editor's frame, while `page` finds
 * what the app itself shows. The download tests share one path: sign in, choose a business, let
 * `designLogo` finish the logo, then follow a download link in the editor, which opens a screen of
 * the app.
 */
import type { Page } from '@playwright/test';
import { choose, editor, expect, holdRequests, logoMaker, phone, press, startWith, test } from './fixtures.ts';

/** Answers the editor's questions and opens the finished logo. */
async function designLogo(page: Page) {
  const frame = logoMaker(page);
  await frame.getByRole('button', { name: 'Next' }).click();
  await frame.getByText('Café or bakery').click();
  await frame.getByRole('button', { name: 'Skip to editor' }).click();
  await frame.getByRole('button', { name: 'Preview' }).click();
  await frame.getByRole('button', { name: 'Get my logo' }).click();
}

async function chooseBusiness(page: Page, title: string) {
  await choose(page, title);
  // The business has to arrive in the editor before a test goes on, or the next steps would work
  // on an empty name.
  await expect(editor(page)).toHaveValue(title);
}

test("the back button follows the editor's pages", async ({ page, openSignedIn }) => {
  await openSignedIn();
  const back = page.getByRole('button', { name: 'Back' });
  const frame = logoMaker(page);
  await expect(back).toBeHidden();

  await editor(page).fill('Copper Kettle');
  await frame.getByRole('button', { name: 'Next' }).click();
  await frame.getByRole('button', { name: 'Next' }).click();
  await expect(frame.getByRole('heading')).toHaveText('How should it feel?');
  // The button of the app and the one of the phone each go back by one page: from the third to the
  // second, then to the first. There, the app's button disappears.
  await back.click();
  await expect(frame.getByRole('heading')).toHaveText('What do you do?');
  await phone(page, 'back');
  await expect(editor(page)).toBeVisible();
  await expect(back).toBeHidden();
});

test('the user can search for a business and open it in the editor', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await press(page, 'Design for one of my businesses');
  await expect(page.getByText('Premium', { exact: true })).toHaveCount(3);
  // Finds "Green Fern Yoga" although the case differs and a hyphen stands for the space.
  await page.getByRole('searchbox').fill('gREEN-f');
  // The list has been filtered once another business is gone. Without this, the tap below could
  // succeed on the full list.
  await expect(page.getByText('Cedar & Clay')).toBeHidden();
  await page.getByText('Green Fern Yoga').click();
  await expect(editor(page)).toHaveValue('Green Fern Yoga');

  // The editor keeps its business, however the switcher is closed.
  for (const close of [() => press(page, 'Close'), () => phone(page, 'back')]) {
    await press(page, 'Design for one of my businesses');
    await expect(page.getByRole('searchbox')).toBeVisible();
    await close();
    await expect(editor(page)).toHaveValue('Green Fern Yoga');
  }
});

test('the editor also gets its business with the authorization proxy on', async ({ page, server, openSignedIn }) => {
  // Set before `openSignedIn`, so that it is in place when the app loads.
  server.state.experiments['specs.vhk.authorizationProxy'] = true;
  await openSignedIn();
  await chooseBusiness(page, 'Harbor Street Bakery');
  const { primaryColor } = server.state.businesses.find(
    ({ record }) => record.title === 'Harbor Street Bakery',
  )!.record;
  // The title alone could come from the app's own list. The color in the logo shows that the
  // details of the business reached the editor too.
  await expect(logoMaker(page).locator(`.logo [fill="${primaryColor}"]`).first()).toBeVisible();
});

test('the buttons below the logo stay in place when it arrives', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await chooseBusiness(page, 'Harbor Street Bakery');
  await designLogo(page);
  // Holds back the picture, so that the spinner stays while the first position is measured.
  const arrive = await holdRequests(page, /logo\.png$/);
  await logoMaker(page).getByRole('link', { name: 'Download PNG' }).click();
  const spinner = page.getByRole('progressbar');
  await expect(spinner).toBeVisible();
  const place = () => page.getByRole('button', { name: 'Download' }).boundingBox();
  const before = await place();
  arrive();
  await expect(spinner).toBeHidden();
  // Compares position and size, so a button that moves or grows by a single pixel fails the test.
  expect(await place()).toEqual(before);
});

test('on Android, the logo can be downloaded more than once', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await chooseBusiness(page, 'Harbor Street Bakery');
  await designLogo(page);
  await logoMaker(page).getByRole('link', { name: 'Download PNG' }).click();
  await expect(page.getByRole('heading', { name: 'Your logo' })).toBeVisible();

  for (let times = 0; times < 2; times++) {
    // Created anew in each round, because one wait only catches one download.
    const download = page.waitForEvent('download');
    await press(page, 'Download');
    expect((await download).suggestedFilename()).toBe('Harbor-Street-Bakery-logo.png');
    // Two presses within this time count as one.
    await page.waitForTimeout(300);
  }
  // The screen stays open after a download, unlike on iOS, where the next test expects it to
  // close.
  await expect(page.getByRole('heading', { name: 'Your logo' })).toBeVisible();
});

test('on iOS, the logo can be saved or shared', async ({ page, openSignedIn }) => {
  // Comes before `openSignedIn`, so that the app already starts as on iOS.
  await startWith(page, { os: 'ios' });
  await openSignedIn();
  await chooseBusiness(page, 'Harbor Street Bakery');
  await designLogo(page);
  const downloadScreen = page.getByRole('heading', { name: 'Your logo' });

  await logoMaker(page).getByRole('link', { name: 'Download PNG' }).click();
  const download = page.waitForEvent('download');
  await press(page, 'Download');
  expect((await download).suggestedFilename()).toBe('Harbor-Street-Bakery-logo.png');
  await expect(downloadScreen).toBeHidden();
  await expect(page.getByText('Your logo is saved to your photos')).toBeVisible();

  // The photo library only accepts pictures.
  await logoMaker(page).getByRole('link', { name: 'Download ZIP' }).click();
  const archive = page.waitForEvent('download');
  await press(page, 'Download');
  // An archive takes this extra choice, while the picture above was saved right after "Download".
  await press(page, 'Save file');
  expect((await archive).suggestedFilename()).toBe('Harbor-Street-Bakery-logo.zip');
  await expect(downloadScreen).toBeHidden();

  // The screen has closed after each download, so it is opened again from the editor for sharing.
  await logoMaker(page).getByRole('link', { name: 'Download ZIP' }).click();
  await press(page, 'Share');
  await page.getByRole('button', { name: 'Copy link' }).click();
  await expect(downloadScreen).toBeHidden();
});
