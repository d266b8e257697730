/*
 * Tests the order in which a frame controller reports opening, loading and failure. The iframe
 * loads a real page, while the answers to status requests and the passing of time are under the
 * test's control. The callbacks append to one list, so a missing, extra or misplaced report makes
 * a comparison fail.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { controlFrame, type FrameController, type FrameProps } from './webFrame.ts';

const uri = new URL('./testPages/first.html', import.meta.url).href;
const props = { renderError: () => null } as unknown as FrameProps;

let frame: HTMLIFrameElement;
let controller: FrameController;
let calls: string[];
/** Each function responds to a request for a page's status. The oldest comes first. */
let responses: ((status: number) => void)[];

beforeEach(() => {
  calls = [];
  responses = [];
  // Only these two are faked, so the iframe's own loading still takes real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Requests stay pending until a test answers them, which lets an answer come after a timeout,
  // another opening or the disposal.
  vi.spyOn(window, 'fetch').mockImplementation(
    () => new Promise((resolve) => responses.push((status) => resolve(new Response(null, { status })))),
  );
  frame = document.createElement('iframe');
  document.body.append(frame);
  controller = controlFrame(frame, {
    props: () => props,
    onOpening: () => calls.push('opening'),
    onLoaded: (title) => calls.push(`loaded ${title}`),
    onFailed: () => calls.push('failed'),
  });
});

afterEach(() => {
  controller.dispose();
  frame.remove();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Answers the oldest pending request. Advancing by 0 ms lets the promise callbacks that depend on
 * it run before the next step.
 */
const respond = (status: number) => async () => {
  responses.shift()!(status);
  await vi.advanceTimersByTimeAsync(0);
};
const [accept, refuse] = [respond(200), respond(404)];
const open = () => controller.open(uri);
const load = () => new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
const wait = () => void vi.advanceTimersByTime(20_000);
const close = () => controller.dispose();

// With two openings, the refusal answers the first request, because the oldest comes first. It
// must not count as a failure of the second page, which is accepted and loads.
test.each<[string, (() => unknown)[], string[]]>([
  ['is refused', [open, refuse, wait], ['opening', 'failed']],
  ['takes too long, but loads in the end', [open, wait, accept], ['opening', 'failed', 'loaded First']],
  ['loads long before the server tells its status', [open, load, wait, accept], ['opening', 'loaded First']],
  ['is refused after the next one was opened', [open, open, refuse, accept], ['opening', 'opening', 'loaded First']],
  ['is refused after the web view was closed', [open, close, refuse], ['opening']],
])('a page that %s', async (_name, steps, expected) => {
  for (const step of steps) await step();
  await expect.poll(() => calls).toEqual(expected);
});

test('follows the links of a prerendered page that has loaded before the web view opens it', async () => {
  frame.src = uri;
  frame.dataset.loaded = 'true';
  await load();
  open();
  await expect.poll(() => calls).toEqual(['loaded First']);
  frame.contentDocument?.querySelector<HTMLElement>('#link')?.click();
  // The click runs its listeners synchronously, so the request is already there. A length of 1
  // also proves that opening the prerendered page sent none.
  expect(responses).toHaveLength(1);
  await refuse();
  expect(calls).toEqual(['loaded First', 'failed']);
});
