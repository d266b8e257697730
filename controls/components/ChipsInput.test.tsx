/*
 * Checks the ways to change the tags and the text: typing with Enter, Backspace in an empty field,
 * presses on a tag, and the ref. The callbacks never feed new tags back as props, so the tests
 * also rely on the field showing its own changes.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ChipsInput, type ChipsInputHandle } from './ChipsInput.tsx';
import { Text } from './Text.tsx';

/**
 * An object tag, to check that callbacks pass on the whole object and not just its label.
 */
const invalid = { label: 'Tail0r', invalid: true };

test('Enter turns the text into a tag, Backspace marks the last tag and then removes it', async () => {
  const onChangeTags = vi.fn();
  const onChangeText = vi.fn();
  const { getByRole } = await render(
    <ChipsInput accessibilityLabel="Trades" tags={['Bakery', invalid]} {...{ onChangeTags, onChangeText }} />,
  );
  const { ADDED, REMOVED } = ChipsInput.changes;
  const field = getByRole('textbox', { name: 'Trades' });
  // The spaces check the trimming. The second Enter finds an empty field and must not add a tag.
  await userEvent.type(field, ' ab {Enter}{Enter}');
  await expect.element(field).toHaveValue('');
  expect(onChangeText).toHaveBeenLastCalledWith('');
  // This Backspace only marks the new tag, so the call for adding it is still the only one.
  await userEvent.keyboard('{Backspace}');
  expect(onChangeTags.mock.calls).toEqual([[['Bakery', invalid, 'ab'], ADDED, 'ab']]);
  // Typing unmarks the tag, so removing it takes two presses again.
  await userEvent.keyboard('c{Backspace}{Backspace}{Backspace}{Backspace}{Backspace}');
  // Of the five Backspaces, the first deletes the c. The next two mark and remove ab, and the last
  // two do the same to the invalid tag.
  expect(onChangeTags.mock.calls.slice(1)).toEqual([
    [['Bakery', invalid], REMOVED, 'ab'],
    [['Bakery'], REMOVED, invalid],
  ]);
  await expect.element(getByRole('button')).toHaveTextContent('Bakery');
});

test('a second press removes a tag, and the field keeps the focus', async () => {
  // Puts the mark into the text, so that the test can find the marked tag by its name.
  const renderTag = vi.fn((_tag, _index, isMarked, label) => <Text>{`${isMarked ? 'remove ' : ''}${label}`}</Text>);
  // With two equal tags, a press must affect one of them and not both.
  const { getByRole, rerender } = await render(<ChipsInput tags={['Bakery', 'Bakery']} renderTag={renderTag} />);
  await getByRole('button').last().click();
  await getByRole('button', { name: 'remove Bakery' }).click();
  await expect.element(getByRole('button')).toHaveTextContent(/^Bakery$/);
  await expect.element(getByRole('textbox')).toHaveFocus();
  // New tags from the parent replace the list that the field has changed itself.
  await rerender(<ChipsInput tags={['Florist', invalid]} renderTag={renderTag} />);
  await expect.element(getByRole('button').first()).toHaveTextContent('Florist');
});

test('can be focused, cleared and blurred by ref', async () => {
  const ref = createRef<ChipsInputHandle>();
  // The `value` prop stays the same, so clearing has to change the text that the field keeps. The
  // tag must survive it.
  const { getByRole } = await render(<ChipsInput ref={ref} tags={['Bakery']} value="ab" />);
  ref.current?.focus();
  await expect.element(getByRole('textbox')).toHaveFocus();
  ref.current?.clear();
  await expect.element(getByRole('textbox')).toHaveValue('');
  ref.current?.blur();
  await expect.element(getByRole('textbox')).not.toHaveFocus();
  await expect.element(getByRole('button')).toBeVisible();
});
