import { Pressable } from 'react-native';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { List } from './List.ts';
import type { ListItemProps } from './listItemProps.ts';

type Reports = Partial<Record<'onPress' | 'onSelected' | 'onValueChange', boolean[]>>;
type Row = [name: string, props: ListItemProps, pressed: string, reports: Reports];

const avatar = { name: 'Ann Lee' };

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
  const record = (name: keyof Reports) => (value: boolean, item: ListItemProps) => {
    expect(item.customValue).toBe('mine');
    reports[name] = [...(reports[name] ?? []), value];
  };
  const onPress = record('onPress');
  const item: ListItemProps = {
    ...props,
    customValue: 'mine',
    checkbox: props.checkbox && { ...props.checkbox, onValueChange: record('onValueChange') },
    onPress: (item, selected) => onPress(selected, item),
    onSelected: record('onSelected'),
  };
  const { getByTestId } = await render(<List.Item {...item} testID="row" title="Title" />);
  await getByTestId(pressed).click({ force: true });
  await getByTestId(pressed).click({ force: true });
  expect(reports).toEqual(expected);
});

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

test('shows a checkmark while selected in multi-select mode', async () => {
  const { getByTestId } = await render(<List.Item multiSelectMode testID="row" title="Title" avatar={avatar} />);
  await getByTestId('row').click();
  await expect.element(getByTestId('row.checkmark')).toBeVisible();
  await getByTestId('row').click();
  await expect.element(getByTestId('row.checkmark')).not.toBeInTheDocument();
});
