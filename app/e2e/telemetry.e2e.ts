/*
 * Checks the events that the app reports, as they arrive at the local server. `eventsOf` reads
 * them from the received batches, and tests poll it because sending takes place in the background.
 * Moving the app to the background makes it send the events it has collected, so tests use this to
 * end a batch.
 */
import { editor, eventsOf, expect, phone, stopClock, test } from './fixtures.ts';

const namesOf = (server: Parameters<typeof eventsOf>[0]) =>
  eventsOf(server)
    .filter(({ src }) => src === 72)
    .map(({ name }) => name);

test('measures the start, the modules and the server requests', async ({ page, server, openSignedIn }) => {
  await openSignedIn();
  await phone(page, 'state', 'background');
  await expect
    .poll(() => namesOf(server))
    .toEqual(
      expect.arrayContaining([
        ...['init-preInit', 'init-init', 'init-postInit', 'init-launch'],
        ...['createModule: @vop/mobile-sigil-forge', 'initModule: @vop/vop-hub-kit-auth'],
        'fetch-hub-kit-state-businesses-v2',
      ]),
    );
  // The storage check runs before there is an engine, so its event isn't part of a batch.
  const single = () => server.state.batches.flatMap(({ events }) => (events.length === 1 ? events : []));
  // Looks only at batches with exactly one event, where the name is found in the event's own
  // fields.
  await expect.poll(() => single().map(({ fields }) => fields.name)).toContain('check-sufficient-storage');
});

test('batches events, which survive a reload and are sent once', async ({ page, server, openSignedIn }) => {
  // Set before the sign-in, so that the app already finds the experiment switched on when it
  // opens.
  server.state.experiments['specs.vhk.BiEventAggregation'] = true;
  await openSignedIn();
  const log = (...evids: number[]) =>
    page.evaluate((evids) => Promise.all(evids.map((evid) => engine.bi.log({ evid }))), evids);
  // Leaves out the app's own events; the test's are numbered from 9001.
  const arrived = () => eventsOf(server).filter(({ evid }) => Number(evid) > 9000);
  await phone(page, 'state', 'background');
  // With the clock stopped, no timer can send the batch before the test wants it to.
  await stopClock(page);

  await log(9001, 9002);
  expect(arrived()).toEqual([]);
  await page.reload();
  // The app starts one frame after the page.
  await expect(async () => {
    // The stopped clock also holds up the app's start, so each attempt moves it on a little.
    await page.clock.runFor(50);
    await expect(editor(page)).toBeVisible({ timeout: 100 });
  }).toPass();
  await log(9003);
  await phone(page, 'state', 'background');
  await expect.poll(() => arrived().map(({ evid }) => evid)).toEqual([9001, 9002, 9003]);

  const [account] = server.state.accounts;
  const id = expect.stringMatching(/^[\w-]{36}$/);
  // The third event is 9003. It is compared as a whole, so an additional field would fail the test
  // too.
  expect(arrived()[2]).toEqual({
    ...{ evid: 9003, src: 67, bsi: id, ct: expect.any(Number), uuid: account?.id },
    ...{ installationId: id, client_id: id, mobile_app_id: 'sigilforge', mobile_lng: 'en' },
    ...{ bundleVersion: '1.0.0', appVersion: '1.0.0.1', osType: 'android', osVersion: '14', deviceModel: 'Phone' },
  });
});

test('sends what was logged just before the page closes', async ({ page, server, openSignedIn }) => {
  await openSignedIn();
  // `void` keeps `evaluate` from waiting for the log call, so the page closes while it may still
  // be under way.
  await page.evaluate(() => void engine.bi.log({ evid: 9001 }));
  await page.close();
  await expect.poll(() => eventsOf(server, 9001)).toHaveLength(1);
});

test.describe('a refused signed instance', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Error fetching signed instances'] });

  test('is logged', async ({ page, server, openSignedIn }) => {
    await openSignedIn();
    // Only set after the sign-in, which needs tokens itself.
    server.force({ path: /signed-instances?$/, reply: { status: 401 } });
    await page.getByRole('button', { name: 'Design for one of my businesses' }).click();
    await expect
      .poll(() => eventsOf(server, 1094))
      .toEqual([expect.objectContaining({ src: 67, endpoint: 'signed-instances' })]);
  });
});
