/*
 * Runs trackHistory on real iframes and compares its record with how the browser's history
 * behaves. Closing an iframe of another origin comes first, then one iframe goes through a series
 * of navigations. Each step builds on the history that the previous ones left, so their order
 * matters.
 */
import { expect, test, vi } from 'vitest';
import { openModals, pressBackKey } from '../screens/BackHandler.ts';
import { connectBackButton } from '../screens/browserBack.ts';
import { trackHistory } from './frameHistory.ts';
import { type FrameWindow, ownWindow, watchDocuments } from './pageLoad.ts';

const pageUrl = (page: string) => new URL(`./testPages/${page}.html`, import.meta.url).href;

test('Back works at once after a page of another site was closed, in which the user may have followed links', async () => {
  const frame = document.createElement('iframe');
  // A data: URL has an opaque origin, so ownWindow returns undefined and dispose assumes leftover
  // entries, although stepsBack is 0.
  frame.src = 'data:text/html,elsewhere';
  document.body.append(frame);
  await new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  const tracked = trackHistory(frame, () => {});
  // Clears the state, so that an earlier one can't satisfy the final check.
  history.replaceState(null, '');
  tracked.dispose();
  frame.remove();
  await expect.poll(() => history.state).toMatchObject({ app: true });
});

test('knows the pages before the current one, and passes on Back if something covers the iframe', async () => {
  connectBackButton(pressBackKey);
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const tracked = trackHistory(frame, () => {});
  const checkDocument = watchDocuments(frame, (page) => tracked.addDocument(page!.location.href, page));
  frame.addEventListener('load', checkDocument);
  const page = () => ownWindow(frame) as FrameWindow;
  /** Resolves after the "load" event. Until then, another page would replace this one in the history. */
  const load = (open: () => void) =>
    new Promise((resolve) => {
      frame.addEventListener('load', () => setTimeout(resolve), { once: true });
      open();
    });

  // Before Back, the record is first.html#a, first.html#b, second.html, with index 2. moveTo then
  // finds first.html#b one step earlier, which leaves one page before it.
  const steps: [name: string, act: () => unknown, url: string, earlierPages: number][] = [
    ['the first page', () => load(() => page().location.assign(pageUrl('first'))), 'first.html', 0],
    ['a page that replaces its own entry', () => page().history.replaceState(null, '', '#a'), 'first.html#a', 0],
    ['a page that adds an entry', () => page().history.pushState(null, '', '#b'), 'first.html#b', 1],
    ['a link', () => load(() => page().location.assign(pageUrl('second'))), 'second.html', 2],
    ['a reload', () => load(() => page().location.reload()), 'second.html', 2],
    ['Back', () => history.back(), 'first.html#b', 1],
  ];
  const place = () => [page().location.href.replace(/.+\//, ''), tracked.stepsBack()];
  for (const [name, act, ...expected] of steps) {
    await act();
    // Back takes effect only after history.back() has returned, so the result must be polled.
    await expect.poll(place, { message: name }).toEqual(expected);
  }

  const closeModal = vi.fn();
  openModals.add(closeModal);
  // The iframe does move to #a, but followBrowser sees a step of -1 under an open modal and calls
  // history.go(1). Only the return to #b calls handleBack, so the place is unchanged once the
  // modal's callback runs.
  history.back();
  await expect.poll(() => closeModal.mock.calls.length).toBe(1);
  expect(place()).toEqual(['first.html#b', 1]);
});
