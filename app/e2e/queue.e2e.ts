/*
 * Runs the queue in iframes, removes these at random moments and compares the requests that the
 * queue has accepted with those that the server has received. The notes live in the parent page
 * and outlast the frames. At the end, one more frame stays open until it has sent whatever is
 * left.
 */
import { appFor, eventsOf, expect, test } from './fixtures.ts';
import type { Notes } from './queuePage/main.ts';

test.use({ appDir: appFor('queue') });

test('a page that is killed at 200 random moments loses no queued request, and only repeats the one being sent', async ({
  page,
  server,
}) => {
  await page.goto('/');
  const { accepted, repeatable } = await page.evaluate(async () => {
    const notes: Notes = { count: 0, accepted: [], isLast: false };
    Object.assign(window, { notes });
    const open = async () => {
      const frame = document.createElement('iframe');
      frame.src = '/';
      document.body.append(frame);
      await new Promise((resolve) => frame.addEventListener('load', resolve));
      return frame;
    };
    const repeatable: unknown[] = [];
    const killTwenty = async () => {
      for (let killed = 0; killed < 20; killed++) {
        const frame = await open();
        // Depends on progress rather than time, because the first request can be slow on a busy machine.
        const moment = notes.accepted.length + Math.random() * 3;
        // With 10 accepted requests and 2.4 added, the moment is 12.4, and the loop waits for at
        // least 11.4, so for the 12th request. An addition below 1 removes the frame after a
        // single short wait.
        do await new Promise((resolve) => setTimeout(resolve, Math.random() * 10));
        while (notes.accepted.length < moment - 1);
        frame.remove();
        // Nobody learned whether this request had arrived, so the next frame may send it again.
        repeatable.push(notes.inFlight);
      }
    };
    // Ten chains of twenty frames, so several pages use the same storage at once.
    await Promise.all(Array.from({ length: 10 }, killTwenty));
    notes.isLast = true;
    const last = await open();
    await (last.contentWindow as unknown as { work: Promise<void> }).work;
    return { accepted: notes.accepted, repeatable };
  });

  const arrived = eventsOf(server).map(({ number }) => number);
  const repeated = arrived.filter((number, index) => arrived.indexOf(number) !== index);
  // Accepted but never received would be a lost request.
  expect(accepted.filter((number) => !arrived.includes(number))).toEqual([]);
  expect(repeated.filter((number) => !repeatable.includes(number))).toEqual([]);
});
