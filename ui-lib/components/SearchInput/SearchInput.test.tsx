/*
 * Tests the search field in a browser, through what a user sees and through its ref. Typing and
 * clicks go through the browser, and `expect.element` retries until the page has caught up. The
 * import of the preview module is for its side effects.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { SearchInput } from './SearchInput.tsx';
import type { SearchInputHandle } from './searchInputProps.ts';

test('reports the typed text, and keeps the focus when cleared', async () => {
  const onChangeText = vi.fn();
  const { getByRole } = await render(<SearchInput onChangeText={onChangeText} />);
  const field = getByRole('searchbox');
  const clear = getByRole('button', { name: 'clear' });
  await expect.element(clear).not.toBeInTheDocument();
  await userEvent.type(field, 'ab');
  await clear.click();
  await expect.element(field).toHaveValue('');
  await expect.element(field).toHaveFocus();
  await expect.element(clear).not.toBeInTheDocument();
  // One call per typed character, and clearing reports an empty text as well.
  expect(onChangeText.mock.calls).toEqual([['a'], ['ab'], ['']]);
});

test('shows a new `value`, but keeps typed text while `value` stays the same', async () => {
  const { getByRole, rerender } = await render(<SearchInput value="ab" />);
  await userEvent.type(getByRole('searchbox'), 'c');
  // The same `value` again must not undo the typing. The empty one further down differs from the
  // last `value`, so it replaces the text.
  await rerender(<SearchInput value="ab" />);
  await expect.element(getByRole('searchbox')).toHaveValue('abc');
  await rerender(<SearchInput value="" />);
  await expect.element(getByRole('searchbox')).toHaveValue('');
});

test('can be canceled, and focused by ref', async () => {
  const ref = createRef<SearchInputHandle>();
  // Focusing from the handler lets one click test both the cancel button and the ref.
  const onDismiss = vi.fn(() => ref.current?.focus());
  const { getByRole, getByText } = await render(<SearchInput ref={ref} onDismiss={onDismiss} />);
  await getByText('Cancel').click();
  expect(onDismiss).toHaveBeenCalledOnce();
  await expect.element(getByRole('searchbox')).toHaveFocus();
});

test('with tags, every entered text becomes a chip', async () => {
  const onChangeTags = vi.fn();
  const ref = createRef<SearchInputHandle>();
  const { getByRole } = await render(
    <SearchInput ref={ref} type={SearchInput.inputTypes.TAGS} label="To:" tags={['a']} onChangeTags={onChangeTags} />,
  );
  const field = getByRole('searchbox');
  // Enter turns "b" into a tag, while "c" stays behind as unfinished text and so causes no second
  // call.
  await userEvent.type(field, 'b{Enter}c');
  expect(onChangeTags).toHaveBeenCalledExactlyOnceWith(['a', 'b'], SearchInput.onChangeTagsActions.ADDED, 'b');
  // Clears the text but not the tags, which leaves the field empty for the next key.
  ref.current?.clearInput();
  await expect.element(field).toHaveValue('');
  // In an empty field, the first Backspace doesn't remove the last tag but offers a button for it.
  await userEvent.keyboard('{Backspace}');
  await expect.element(getByRole('button', { name: 'remove b tag' })).toBeVisible();
});
