/*
 * Drives the web view with real pages in an iframe and compares the callbacks it makes. `show`
 * renders the view, records the callbacks as short strings in one array and waits for the first
 * page to settle. The tests then navigate through the helpers it returns and poll that array,
 * because navigation finishes asynchronously. Tests that need the array start from an empty one by
 * clearing it in place.
 */
import { createRef } from 'react';
import { Pressable } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { phone } from '../phone.ts';
import { WebView, type WebViewHandle, type WebViewProps } from './WebView.tsx';

const pageUrl = (page: string) => new URL(`./testPages/${page}.html`, import.meta.url).href;
const first = pageUrl('first');
const second = pageUrl('second');

// A test may leave the simulated phone offline, which would make the next one fail to load its
// page.
afterEach(() => phone?.reset());

/** Shows the first page and records the web view's callbacks, with page names instead of URLs. */
async function show(props: Partial<WebViewProps> = {}) {
  const calls: string[] = [];
  const ref = createRef<WebViewHandle>();
  // Only the known part of the URL is replaced, so a fragment or query stays visible, as in `2#a`.
  const note = (call: string, url: string) => calls.push(`${call}: ${url.replace(first, '1').replace(second, '2')}`);
  const view = (source: WebViewProps['source']) => (
    <WebView
      ref={ref}
      source={source}
      onLoadStart={({ nativeEvent }) => note('start', nativeEvent.url)}
      onNavigationStateChange={({ url, canGoBack }) => note(canGoBack ? 'state, can go back' : 'state', url)}
      {...props}
      onShouldStartLoadWithRequest={(request) => {
        // Noted before the answer is given, so refused requests are recorded too. The handler
        // comes after the spread props, which would otherwise replace it.
        note('request', request.url);
        return props.onShouldStartLoadWithRequest?.(request) ?? true;
      }}
    />
  );
  const screen = await render(view(props.source ?? { uri: first }));
  const frame = screen.container.querySelector('iframe')!;
  // The first page can be slow on a busy machine.
  await expect.poll(() => calls.at(-1), { timeout: 5000 }).toMatch(/^state/);
  return {
    calls,
    frame,
    screen,
    goBack: () => ref.current?.goBack(),
    // Does nothing while the frame shows another origin, because `contentDocument` is null then.
    press: (selector: string) => frame.contentDocument?.querySelector<HTMLElement>(selector)?.click(),
    // The link is created in the frame's own document, so clicking it navigates from that page and
    // not from the app.
    pressLink(href: string, target = '') {
      const link = frame.contentDocument!.createElement('a');
      frame.contentDocument!.body.append(Object.assign(link, { href, target }));
      link.click();
    },
    // Rerenders the same web view with a new source, as an app would, so the frame and its history
    // are kept.
    open: (uri: string) => screen.rerender(view({ uri })),
  };
}

test('reports the request, the start and the new state of every navigation', async () => {
  const { calls, frame, press, goBack, open } = await show();
  // The steps build on each other and can't be reordered. The first does nothing, because `show`
  // has already recorded its calls. After two steps back the history is at page 1, so the view
  // can't go back. The form then adds `2?`, and `replace` swaps that entry for page 1, which is
  // why going back is possible there although the page is the first one again.
  const navigations: [act: () => unknown, expected: string[]][] = [
    [() => {}, ['request: 1', 'start: 1', 'state: 1']],
    [() => press('#link'), ['request: 2', 'start: 2', 'state, can go back: 2']],
    [() => frame.contentWindow?.history.pushState({}, '', '#a'), ['state, can go back: 2#a']],
    [goBack, ['state, can go back: 2']],
    [goBack, ['state: 1']],
    [() => press('form button'), ['request: 2?', 'start: 2?', 'state, can go back: 2?']],
    // Navigation by the page's own script can't be intercepted.
    [() => frame.contentWindow?.location.replace(first), ['state, can go back: 1']],
    [() => open(second), ['request: 2', 'start: 2', 'state, can go back: 2']],
  ];
  for (const [act, expected] of navigations) {
    act();
    // Compares the whole list, so a missing, additional or misplaced call fails the step.
    await expect.poll(() => calls).toEqual(expected);
    // Emptied in place, because `note` keeps adding to this same array.
    calls.length = 0;
  }
  // Not named by its URL, which may contain a token.
  await expect.poll(() => frame.title).toBe('Second');
});

test('stays on its page if a navigation is refused, or only passes a result', async () => {
  const { calls, frame, press, pressLink } = await show({ onShouldStartLoadWithRequest: ({ url }) => url !== second });
  calls.length = 0;
  // Neither of these replaces the page.
  pressLink('#part');
  pressLink(second, '_blank');
  press('#link');
  press('#download');
  // The `.invalid` domain is reserved and never resolves. The request is allowed and its start is
  // reported, but the app only needs the URL with the result.
  pressLink('https://answer.invalid/?response=token');
  await expect
    .poll(() => calls)
    .toEqual([
      'state, can go back: 1#part',
      'request: 2',
      'request: 2',
      'request: https://answer.invalid/?response=token',
      'start: https://answer.invalid/?response=token',
    ]);
  // The title shows that the first document is still there after all the clicks.
  expect(frame.contentDocument?.title).toBe('First');
});

test('reports navigation to another origin, and can return from there', async () => {
  const { calls, frame, pressLink, open } = await show();
  calls.length = 0;
  // A `data:` page has an opaque origin, so the app can't look into it.
  const elsewhere = 'data:text/html,elsewhere';
  pressLink(elsewhere);
  // The document becomes null once the other origin has taken over. No state is expected for it,
  // so the calls can't show when it has arrived.
  await expect.poll(() => frame.contentDocument).toBeNull();
  expect(calls.splice(0)).toEqual([`request: ${elsewhere}`, `start: ${elsewhere}`]);
  await open(second);
  await expect.poll(() => calls).toEqual(['request: 2', 'start: 2', 'state, can go back: 2']);
});

test("an inline page can send messages to the app, but can't read its cookies", async () => {
  const onMessage = vi.fn();
  // Sends three facts at once: the base URL, whether the doctype gave it standards mode, and its
  // cookies. Reading cookies throws in a sandbox without `allow-same-origin`, hence `closed`.
  const html = `<!doctype html><script>
    const send = (text) => parent.postMessage([document.baseURI, document.compatMode, text].join(), '*');
    try { send(document.cookie) } catch { send('closed') }
  </script>`;
  await show({ source: { html, baseUrl: 'https://page.example/px' }, onMessage });
  await expect
    .poll(() => onMessage.mock.lastCall?.[0].nativeEvent.data)
    .toBe('https://page.example/px,CSS1Compat,closed');
  // Ignores messages from other windows.
  window.postMessage('elsewhere', '*');
  // The web view added its listener earlier, so it has already handled the message when this one
  // resolves.
  await new Promise((resolve) => window.addEventListener('message', resolve, { once: true }));
  expect(onMessage).toHaveBeenCalledOnce();
});

test("reports that a page can't be loaded, and shows it once the connection returns", async () => {
  const onError = vi.fn();
  phone?.set({ connection: 'none' });
  const renderError = (tryAgain: () => void) => <Pressable role="button" onPress={tryAgain} style={{ height: 48 }} />;
  // Rendered without `show`, which would wait for a state that never comes while offline.
  const screen = await render(<WebView source={{ uri: first }} onError={onError} renderError={renderError} />);
  const button = screen.getByRole('button');
  await button.click();
  // The second error has to come from the button, because the automatic retry waits for 15
  // seconds.
  await expect.poll(() => onError.mock.calls.length).toBe(2);
  await expect.element(button).toBeVisible();
  // Nobody presses the button now: the change of connection alone reloads the page, and the
  // success removes the error.
  phone?.set({ connection: 'wifi' });
  await expect.element(button).not.toBeInTheDocument();
  await expect.poll(() => screen.container.querySelector('iframe')?.title).toBe('First');
});

test('reports nothing anymore after it was closed', async () => {
  const onError = vi.fn();
  const { screen } = await show({ onError });
  phone?.set({ connection: 'none' });
  await screen.unmount();
  // Leaves time for a late failure to arrive, since its absence can't be polled for.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(onError).not.toHaveBeenCalled();
});
