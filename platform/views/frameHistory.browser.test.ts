import { expect, test, vi } from 'vitest';
import { openModals, pressBackKey } from '../device/BackHandler.ts';
import { connectBackButton } from '../screens/browserBack.ts';
import { trackHistory } from './frameHistory.ts';
import { type FrameWindow, ownWindow, watchDocuments } from './pageLoad.ts';

const pageUrl = (page: string) => new URL(`./testPages/${page}.html`, import.meta.url).href;

test('knows the pages before the current one, and passes on Back if something covers the iframe', async () => {
  connectBackButton(pressBackKey);
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const tracked = trackHistory(frame, () => {});
  const checkDocument = watchDocuments(frame, (page) => tracked.add(page!.location.href, page));
  frame.addEventListener('load', checkDocument);
  const page = () => ownWindow(frame) as FrameWindow;
  const reload = () =>
    new Promise((resolve) => {
      frame.addEventListener('load', resolve, { once: true });
      page().location.reload();
    });

  const steps: [name: string, act: () => unknown, expected: string[]][] = [
    ['the first page', () => page().location.assign(pageUrl('first')), ['first']],
    ['a page that replaces its own entry', () => page().history.replaceState(null, '', '#a'), ['first#a']],
    ['a page that adds an entry', () => page().history.pushState(null, '', '#b'), ['first#a', 'first#b']],
    ['a link', () => page().location.assign(pageUrl('second')), ['first#a', 'first#b', 'second']],
    ['a reload', reload, ['first#a', 'first#b', 'second']],
    ['Back', () => history.back(), ['first#a', 'first#b']],
  ];
  const pages = () => tracked.pages().map(({ url }) => url.replace(/.+\/(\w+)\.html/, '$1'));
  for (const [name, act, expected] of steps) {
    await act();
    await expect.poll(pages, { message: name }).toEqual(expected);
  }

  const closeModal = vi.fn();
  openModals.add(closeModal);
  history.back();
  await expect.poll(() => closeModal.mock.calls.length).toBe(1);
  expect(page().location.hash).toBe('#b');
  expect(pages()).toEqual(['first#a', 'first#b']);
});
