/*
 * Checks in a browser how a dialog closes, by the user or by its parent, and how a drag moves it.
 * `Example` starts open and hands out its state setter through `setVisible`, so that a test can
 * act as the parent. The last test drags a `PanningProvider` without a dialog.
 */
import { phone } from '@vop/platform';
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PanGestureView } from '../PanGestureView.tsx';
import { PanningProvider } from '../PanningProvider.tsx';
import { Dialog, type DialogProps } from './Dialog.tsx';

/**
 * Assigned whenever `Example` renders, so it belongs to the one rendered last.
 */
let setVisible: (visible: boolean) => void;

/**
 * Does not set `visible` to false when the user dismisses the dialog, so the tests also show that
 * the dialog disappears without its parent's help.
 */
function Example(props: DialogProps) {
  const [visible, set] = useState(true);
  setVisible = set;
  return (
    <Dialog {...props} bottom testID="dialog" visible={visible} renderPannableHeader={() => <Text>Header</Text>}>
      <Text style={{ height: 200 }}>Content</Text>
    </Dialog>
  );
}

type Screen = Awaited<ReturnType<typeof render>>;

/**
 * Pulls the header down from 5 to 190 in seven moves and lets go there. The header is measured
 * once, before the pull, so the pointer's path does not depend on how the card follows.
 */
async function drag(screen: Screen) {
  const header = screen.getByText('Header').element();
  const { left, top } = header.getBoundingClientRect();
  const fire = (type: string, y: number) =>
    header.dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        cancelable: true,
        button: 0,
        buttons: 1,
        clientX: left + 5,
        clientY: top + y,
      }),
    );
  fire('mousedown', 5);
  for (let y = 10; y <= 190; y += 30) {
    // Moves with the same timestamp are ignored.
    await new Promise(requestAnimationFrame);
    fire('mousemove', y);
  }
  fire('mouseup', 190);
}

// A dismissal by the user must reach `onDismiss` once, and a change by the parent must not reach
// it at all. `onDialogDismissed` is expected once in all cases, even if the dialog is shown again.
test.each<[string, (screen: Screen) => unknown, { dismissals: number; shownAgain?: boolean }]>([
  [
    'the backdrop',
    (screen) => screen.getByTestId('dialog.backdrop').click({ position: { x: 10, y: 10 } }),
    { dismissals: 1 },
  ],
  ['Escape', () => userEvent.keyboard('{Escape}'), { dismissals: 1 }],
  ['the back key', () => phone?.back(), { dismissals: 1 }],
  ['a drag', drag, { dismissals: 1 }],
  ['its parent', () => setVisible(false), { dismissals: 0 }],
  [
    'its parent, which reopens it immediately',
    () => {
      // Renders the two changes separately. Without `flushSync`, React could batch them, and the
      // dialog would not see `visible` as false.
      flushSync(() => setVisible(false));
      flushSync(() => setVisible(true));
    },
    { dismissals: 0, shownAgain: true },
  ],
])('closed by %s', async (_name, close, { dismissals, shownAgain = false }) => {
  const onDismiss = vi.fn();
  const onDialogDismissed = vi.fn();
  const screen = await render(<Example onDismiss={onDismiss} onDialogDismissed={onDialogDismissed} />);
  await expect.element(screen.getByText('Content')).toBeVisible();
  await close(screen);
  // Closing takes time, so the checks below have to wait for its end.
  await vi.waitFor(() => expect(onDialogDismissed).toHaveBeenCalled());
  if (shownAgain) await expect.element(screen.getByText('Content')).toBeVisible();
  else await expect.element(screen.getByText('Content')).not.toBeInTheDocument();
  // The wait above is satisfied by one call or more; this rules out a second one.
  expect(onDialogDismissed).toHaveBeenCalledTimes(1);
  expect(onDismiss).toHaveBeenCalledTimes(dismissals);
});

test('only moves down when it is dragged away', async () => {
  const screen = await render(<Example />);
  const header = screen.getByText('Header');
  await expect.element(header).toBeVisible();
  await drag(screen);
  const tops: number[] = [];
  // Samples the position once per frame until the header has left the document, which covers the
  // way out after the drag.
  for (let element = header.query(); element?.isConnected; await new Promise(requestAnimationFrame)) {
    tops.push(element.getBoundingClientRect().top);
  }
  // Sorting changes nothing only if no frame is higher on the screen than the one before; equal
  // positions are allowed.
  expect(tops).toEqual(tops.toSorted((one, other) => one - other));
});

test('a dragged card springs back if its owner keeps it', async () => {
  const onDismiss = vi.fn();
  const screen = await render(
    <PanningProvider onDismiss={onDismiss}>
      <PanGestureView>
        <Text>Header</Text>
      </PanGestureView>
    </PanningProvider>,
  );
  const top = () => screen.getByText('Header').element().getBoundingClientRect().top;
  const home = top();
  // The spy leaves the card in place, so it has to return to `home`. The second round shows that
  // it can still be dragged and dismissed after that.
  for (const times of [1, 2]) {
    await drag(screen);
    expect(onDismiss).toHaveBeenCalledTimes(times);
    await expect.poll(top).toBe(home);
  }
});
