/*
 * Checks how stacked modals hold the focus and hand it back. `Opener` pairs a button with a modal
 * that may contain another `Opener`, so the test opens two levels and then closes them with the
 * keyboard.
 */
import { type ReactNode, useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from './Modal.tsx';

/** A button that opens a modal, which may contain another one. */
function Opener({ name, children }: { name: string; children?: ReactNode }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setVisible(true)}>
        {name}
      </button>
      <Modal visible={visible} animationType="slide" onRequestClose={() => setVisible(false)}>
        <button type="button" aria-label={`First of ${name}`} />
        {children}
      </Modal>
    </>
  );
}

test('keeps the focus until Escape closes it, starting with the topmost modal', async () => {
  // `exact` is needed because "First of one" also contains "one".
  const focused = (name: string) => expect.element(page.getByRole('button', { name, exact: true })).toHaveFocus();
  await render(
    <Opener name="one">
      <Opener name="two" />
    </Opener>,
  );
  await page.getByRole('button', { name: 'one' }).click();
  await focused('First of one');
  // Going back from the first button wraps around to the last one in the dialog, the opener of the
  // inner modal.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  await focused('two');
  await userEvent.keyboard('{Tab}');
  await focused('First of one');

  await page.getByRole('button', { name: 'two' }).click();
  await focused('First of two');
  // The inner modal has a single button, so Tab returns to it.
  await userEvent.keyboard('{Tab}');
  await focused('First of two');
  await userEvent.keyboard('{Escape}');
  await focused('two');
  await userEvent.keyboard('{Escape}');
  await focused('one');
});
