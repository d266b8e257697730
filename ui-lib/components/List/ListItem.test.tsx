/*
 * Tests list items in a real browser, since much of it depends on layout, focus and roles. The
 * first half covers presses: which callbacks run, with which selection, and when a press is left
 * to the parent. The rest measures how texts, labels, buttons and custom elements share the row's
 * space, and ends with the checkmark of multi-select mode.
 */
import { Pressable, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { type Locator, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { List } from './List.ts';
import type { ListItemProps } from './listItemProps.ts';

/**
 * For each callback, the selection values it received, in order of the presses. A callback that
 * wasn't called has no key.
 */
type Reports = Partial<Record<'onPress' | 'onSelected' | 'onValueChange', boolean[]>>;
type Row = [name: string, props: ListItemProps, pressed: string, reports: Reports];

const avatar = { name: 'Ann Lee' };

// Two presses tell a toggle from a constant: a plain row reports true twice, while avatars,
// checkboxes and multi-select mode report true, then false. Pressing the checkbox itself doesn't
// call `onPress`, but pressing its row does both. With a disabled checkbox the row still toggles
// its selection, without `onValueChange`.
test.each<Row>([
  ['a plain row', {}, 'row', { onPress: [true, true] }],
  ['the avatar of a plain row', { avatar }, 'row.avatar', { onPress: [true, false], onSelected: [true, false] }],
  [
    'a row in multi-select mode',
    { multiSelectMode: true },
    'row',
    { onPress: [true, false], onSelected: [true, false] },
  ],
  ['a row that is a plain view', { useView: true }, 'row', {}],
  ['a disabled row', { disabled: true, avatar }, 'row.avatar', {}],
  ['a draggable row', { draggable: true, avatar }, 'row.avatar', {}],
  [
    'a row with a checkbox',
    { checkbox: {} },
    'row',
    { onPress: [true, false], onSelected: [true, false], onValueChange: [true, false] },
  ],
  [
    'the checkbox itself',
    { checkbox: {} },
    'row.checkbox',
    { onSelected: [true, false], onValueChange: [true, false] },
  ],
  [
    'a row whose checkbox is disabled',
    { checkbox: { disabled: true } },
    'row',
    { onPress: [true, false], onSelected: [true, false] },
  ],
])('reports two presses on %s', async (_name, props, pressed, expected) => {
  const reports: Reports = {};
  // Makes a callback that logs under the given name. It also checks that the item handed over
  // carries the caller's own props, here `customValue`.
  const record = (name: keyof Reports) => (value: boolean, item: ListItemProps) => {
    expect(item.customValue).toBe('mine');
    reports[name] = [...(reports[name] ?? []), value];
  };
  const onPress = record('onPress');
  // The spread comes first so that the recording callbacks are added to the case's props.
  // `checkbox` stays undefined where the case has none, as even an empty object would show one.
  const item: ListItemProps = {
    ...props,
    customValue: 'mine',
    checkbox: props.checkbox && { ...props.checkbox, onValueChange: record('onValueChange') },
    // `onPress` gets the item first, the other two callbacks the value first, so the arguments are
    // swapped for `record`.
    onPress: (item, selected) => onPress(selected, item),
    onSelected: record('onSelected'),
  };
  const { getByTestId } = await render(<List.Item {...item} testID="row" title="Title" />);
  // `force` skips the wait for an enabled element; otherwise clicking a disabled row would time
  // out instead of showing that nothing is reported.
  await getByTestId(pressed).click({ force: true });
  await getByTestId(pressed).click({ force: true });
  expect(reports).toEqual(expected);
});

// A press changes the checkbox right away, before the caller responds. Rendering again with the
// old `value` of true must then undo it, even though the prop itself hasn't changed.
test('follows the caller’s `value`', async () => {
  const row = (value: boolean) => <List.Item testID="row" title="Title" checkbox={{ value }} />;
  const { getByTestId, rerender } = await render(row(true));
  const checkbox = getByTestId('row.checkbox');
  await getByTestId('row').click();
  await expect.element(checkbox).not.toBeChecked();
  // The caller ignores the change.
  await rerender(row(true));
  await expect.element(checkbox).toBeChecked();
  await rerender(row(false));
  await expect.element(checkbox).not.toBeChecked();
});

// "AL" are the initials in the avatar of the idle row. Both presses there reach the `Pressable`,
// giving 2 calls; the row with its own `onPress` keeps its press, so the count stays at 2.
test('leaves presses to the view around it, unless it handles them itself', async () => {
  const onPress = vi.fn();
  const { getByText } = await render(
    <Pressable onPress={onPress}>
      <List.Item title="Idle" avatar={avatar} />
      <List.Item title="In use" onPress={() => {}} />
    </Pressable>,
  );
  await getByText('Idle').click();
  await getByText('AL').click();
  expect(onPress).toHaveBeenCalledTimes(2);
  await getByText('In use').click();
  expect(onPress).toHaveBeenCalledTimes(2);
});

// With a checkbox, the row's button and the checkbox share the name "Title" but differ in role, so
// both must be found. In either case the first tab stop is the button, and Enter presses it once.
test.each<[string, ListItemProps, 'button' | 'checkbox']>([
  ['on its own', {}, 'button'],
  ['next to a checkbox with the same name', { checkbox: {} }, 'checkbox'],
])('is a button for screen readers and keyboards %s', async (_name, props, role) => {
  const onPress = vi.fn();
  const { getByRole } = await render(<List.Item {...props} title="Title" onPress={onPress} />);
  await expect.element(getByRole('button', { name: 'Title' })).toBeVisible();
  await expect.element(getByRole(role, { name: 'Title' })).toBeVisible();
  await userEvent.tab();
  await expect.element(getByRole('button', { name: 'Title' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledOnce();
});

/**
 * The short pair fits beside the texts in 380 pixels; the longer pair below doesn't and has to
 * wrap as a whole.
 */
const invite = [{ label: 'Later', outline: true }, { label: 'Invite' }];
const publish = [{ label: 'Zurücksetzen', outline: true }, { label: 'Veröffentlichen' }];

test.each([
  ['in one line', invite, ['Title Draft Later Invite']],
  ['in two lines if one is too short', publish, ['Title Draft', 'Zurücksetzen Veröffentlichen']],
])('shows texts and buttons %s', async (_name, button, lines) => {
  // The fixed width makes the wrapping independent of the browser window's size.
  const { getByText, getByTestId } = await render(
    <View style={{ width: 380 }}>
      <List.Item testID="row" itemSize="small" avatar={avatar} title="Title" label="Draft" button={button} />
    </View>,
  );
  // Rebuilds the visible lines from positions. A text that starts at or after the right end of the
  // previous one joins its line; one that starts further left begins a new line. So "Later" is
  // appended to "Title Draft", while "Zurücksetzen" opens a second entry.
  const shown: string[] = [];
  let end = new DOMRect();
  for (const text of ['Title', 'Draft', ...button.map(({ label }) => label)]) {
    const element = getByText(text).element();
    const box = element.getBoundingClientRect();
    // A text that is cut off would be wider than its box.
    expect(element.scrollWidth).toBeLessThanOrEqual(element.clientWidth);
    expect(box.right).toBeLessThan(380);
    if (box.left >= end.right && shown.length > 0) shown.push(`${shown.pop()} ${text}`);
    else shown.push(text);
    end = box;
  }
  expect(shown).toEqual(lines);
  const topOf = (locator: Locator) => locator.element().getBoundingClientRect().top;
  // The title keeps at least 8 pixels from the row's top, also when the content takes two lines.
  expect(topOf(getByText('Title')) - topOf(getByTestId('row'))).toBeGreaterThanOrEqual(8);
});

// Both texts have 117 characters and compete for 800 pixels. The title must keep more than 200 of
// them.
test('a long label leaves a long title its share of a wide row', async () => {
  const { getByText } = await render(
    <View style={{ width: 800 }}>
      <List.Item title={'A long title '.repeat(9)} label={'A long label '.repeat(9)} />
    </View>,
  );
  expect(getByText('A long title').element().clientWidth).toBeGreaterThan(200);
});

// `flex: 1` fills the available height, so 72 is the full height of a medium row. The separator is
// turned off so that it can't take part of it.
test('a custom element can be as high as the row', async () => {
  const { getByTestId } = await render(
    <List.Item itemSize="medium" separatorMode="none" customElement={<View testID="custom" style={{ flex: 1 }} />} />,
  );
  expect(getByTestId('custom').element().clientHeight).toBe(72);
});

// The row keeps its selection itself here, as no `selected` is passed: the first press shows the
// checkmark, the second removes it.
test('shows a checkmark while selected in multi-select mode', async () => {
  const { getByTestId } = await render(<List.Item multiSelectMode testID="row" title="Title" avatar={avatar} />);
  await getByTestId('row').click();
  await expect.element(getByTestId('row.checkmark')).toBeVisible();
  await getByTestId('row').click();
  await expect.element(getByTestId('row.checkmark')).not.toBeInTheDocument();
});
