/*
 * Runs the sheet in a browser and checks how often and in what order it calls back: first the
 * chosen option's `onPress`, then `onDismiss` with a reason. The tests control a small host
 * component through the variable `open`. The host assigns it while rendering, so a test has to
 * render the host before it calls `open`.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { ActionSheet, type ActionSheetProps } from './ActionSheet.tsx';

let open: (request: ActionSheetProps | undefined) => void;

/** Keeps one request at a time, like the app's screens. */
function Host() {
  const [request, setRequest] = useState<ActionSheetProps>({ visible: false });
  // Without a new request the current one stays and is just hidden, so the closing sheet keeps its
  // content and its `onDismiss`.
  open = (next) => setRequest((current) => (next ? { ...next, visible: true } : { ...current, visible: false }));
  return <ActionSheet {...request} />;
}

type Screen = Awaited<ReturnType<typeof render>>;
const press = (text: string) => (screen: Screen) => screen.getByText(text, { exact: true }).click();

// Each row holds a way to close the sheet and the calls expected from it. 'Share' reports index 1,
// because the section header before it takes index 0.
test.each<[string, (screen: Screen) => unknown, string[]]>([
  ['an option', press('Share'), ['Share 1', 'action']],
  ['a cell of a grid', press('Mail'), ['Mail 0', 'action']],
  ['Escape', () => userEvent.keyboard('{Escape}'), ['canceled']],
  ['the caller', () => open(undefined), ['canceled']],
])('reports once why it was closed by %s', async (name, close, expected) => {
  const calls: string[] = [];
  const screen = await render(<Host />);
  const onPress = ({ label, title }: { label?: string; title?: string }, index: number) =>
    void calls.push(`${label ?? title} ${index}`);
  open({
    options: [
      { isSectionHeader: true, label: 'This logo' },
      { label: 'Share', onPress },
    ],
    gridOptions: name.includes('grid') ? [{ title: 'Mail', onPress }] : undefined,
    // Hides the request, as the sheet demands of its callers. Otherwise it would open again and
    // the dialog would not disappear.
    onDismiss(reason) {
      calls.push(reason);
      open(undefined);
    },
  });
  await expect.element(screen.getByRole('dialog')).toBeVisible();
  await close(screen);
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  expect(calls).toEqual(expected);
});

test('an option can open another sheet', async () => {
  const calls: string[] = [];
  const screen = await render(<Host />);
  const second: ActionSheetProps = {
    options: [{ label: 'To a friend' }],
    onDismiss: (reason) => calls.push(`2 ${reason}`),
  };
  // By the time this `onDismiss` runs, the host already holds the second request. The first sheet
  // must still call its own callback, which is why '1 action' is expected and not '2 action'.
  open({
    options: [{ label: 'Share', onPress: () => open(second) }],
    onDismiss: (reason) => calls.push(`1 ${reason}`),
  });
  await press('Share')(screen);
  await expect.element(screen.getByText('To a friend')).toBeVisible();
  await expect.element(screen.getByText('Share')).not.toBeInTheDocument();
  expect(calls).toEqual(['1 action']);
  open(undefined);
  await vi.waitFor(() => expect(calls).toEqual(['1 action', '2 canceled']));
});

test('an option can keep the sheet open', async () => {
  const onPress = vi.fn();
  const onDismiss = vi.fn();
  const screen = await render(<Host />);
  const option = { label: 'Zoom in', avoidDismiss: true, onPress };
  open({ options: [option], onDismiss });
  await press('Zoom in')(screen);
  await press('Zoom in')(screen);
  // Two presses give two calls, both with the option and its index 0, since the sheet stays open
  // in between.
  expect(onPress.mock.calls).toEqual([
    [option, 0],
    [option, 0],
  ]);
  expect(onDismiss).not.toHaveBeenCalled();
});
