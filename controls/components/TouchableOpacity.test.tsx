/*
 * Checks in a browser which presses reach a pressable control, and which colors a button takes.
 * The tests press controls by text, by keyboard or at exact coordinates, then compare what the
 * callbacks recorded. `Crowd` supplies one fixed layout for the tests that depend on distances, so
 * its sizes and their coordinates have to change together.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Colors } from '../foundation/tokens.ts';
import { Button, type ButtonProps } from './Button.tsx';
import { Switch } from './Switch.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

test('passes its props to `onPress`, by touch and by keyboard', async () => {
  const onPress = vi.fn();
  const screen = await render(
    <TouchableOpacity customValue={7} onPress={onPress}>
      <Text>Row</Text>
    </TouchableOpacity>,
  );
  // The click also leaves the focus on the row, which lets Enter press it again. The default
  // throttle time of 0 holds neither press back.
  await screen.getByText('Row').click();
  await userEvent.keyboard('{Enter}');
  expect(onPress.mock.calls.map(([props]) => props.customValue)).toEqual([7, 7]);
});

test('ignores further presses within the throttle time', async () => {
  const onPress = vi.fn();
  const screen = await render(<Button label="Go" onPress={onPress} throttleTime={5000} />);
  await screen.getByText('Go').click();
  await screen.getByText('Go').click();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('accepts the next press as soon as it is no longer busy', async () => {
  const onPress = vi.fn();
  const button = (isBusy: boolean) => <Button label="Go" aria-busy={isBusy} onPress={onPress} throttleTime={5000} />;
  const screen = await render(button(false));
  await screen.getByText('Go').click();
  // Becoming busy doesn't clear the time of the last press; only the change back does. So the next
  // press is still throttled, while the one after `button(false)` passes before the 5000 ms are
  // over.
  await screen.rerender(button(true));
  await screen.getByText('Go').click();
  expect(onPress).toHaveBeenCalledTimes(1);
  await screen.rerender(button(false));
  await screen.getByText('Go').click();
  expect(onPress).toHaveBeenCalledTimes(2);
});

/**
 * Within the row, the dots' centers are at (45, 45) and (75, 45).
 */
const dot = { position: 'absolute', top: 40, width: 10, height: 10 } as const;

/** Two dots 30 points apart on a pressable row, with a switch at its end. */
const Crowd = ({ report }: { report(name: string): void }) => (
  <View testID="crowd" style={{ width: 300, height: 200 }}>
    <TouchableOpacity onPress={() => report('row')} style={{ height: 90 }}>
      <TouchableOpacity onPress={() => report('first')} style={{ ...dot, left: 40 }} />
      <TouchableOpacity onPress={() => report('second')} style={{ ...dot, left: 70 }} />
      <Switch onValueChange={() => report('switch')} style={{ position: 'absolute', top: 35, left: 200 }} />
    </TouchableOpacity>
    <View style={{ height: 60 }}>
      <Button label="Alone" size="small" onPress={() => report('button')} style={{ marginTop: 20 }} />
    </View>
  </View>
);

// Coordinates count from the top left corner of `Crowd`. A dot reaches 22 points from its center:
// y = 24 is 21 away and hits it, y = 21 is 24 away and falls to the row. At x = 58 both dots are
// in reach, 13 and 17 points away, and the nearer one wins. The button starts at 90 + 20 = 110, so
// y = 106 is 4 points above it and y = 97 is 13.
test.each<[string, number, number, string[]]>([
  ['21 points above the first dot', 45, 24, ['first']],
  ['24 points above it', 45, 21, ['row']],
  ['between the dots, nearer to the first', 58, 45, ['first']],
  ['between the dots, nearer to the second', 62, 45, ['second']],
  ['above a switch', 220, 25, ['switch']],
  ['below the row, near a button', 150, 106, ['button']],
  ['below the row, near no control', 150, 97, []],
])('a press %s', async (_name, x, y, pressed) => {
  const calls: string[] = [];
  const screen = await render(<Crowd report={(name) => calls.push(name)} />);
  await screen.getByTestId('crowd').click({ position: { x, y } });
  expect(calls).toEqual(pressed);
});

test('a press that started elsewhere doesn’t reach a control', async () => {
  const calls: string[] = [];
  const screen = await render(<Crowd report={(name) => calls.push(name)} />);
  const at = (x: number, y: number) => ({ sourcePosition: { x, y } });
  // Starts on the empty area below both views, which end at 90 + 60 = 150, and lets go at the
  // point that presses the button in the table above.
  await screen
    .getByTestId('crowd')
    .dropTo(screen.getByTestId('crowd'), { ...at(150, 190), targetPosition: { x: 150, y: 106 } });
  expect(calls).toEqual([]);
});

test.each(['upper', 'lower'])('the %s control is pressed even if it moves away under the finger', async (name) => {
  const calls: string[] = [];
  const { container, getByText } = await render(
    ['upper', 'lower'].map((name) => (
      <TouchableOpacity key={name} onPress={() => calls.push(name)} style={{ height: 60 }}>
        <Text>{name}</Text>
      </TouchableOpacity>
    )),
  );
  // Moves the button down, as a bar or picture that appears above it would.
  const push = () => Object.assign(container.style, { paddingTop: '60px' });
  // The shift equals the height of one control. After it, a finger that went down on `upper` is
  // over blank padding, and one on `lower` is over `upper`, so the place of release can't decide
  // what is pressed.
  container.addEventListener('mousedown', push, { once: true });
  await getByText(name).click();
  await expect.poll(() => calls).toEqual([name]);
});

test('accepts presses after the phone’s clock was set back', async () => {
  const onPress = vi.fn();
  const screen = await render(<Button label="Go" onPress={onPress} />);
  await screen.getByText('Go').click();
  // A throttle based on this clock would now get a negative difference, which is below even a
  // throttle time of 0, and would ignore the presses that follow.
  vi.spyOn(Date, 'now').mockReturnValue(0);
  await expect
    .poll(async () => {
      await screen.getByText('Go').click();
      return onPress.mock.calls.length;
    })
    .toBeGreaterThan(1);
  vi.restoreAllMocks();
});

test('`hitSlop` extends the pressable area', async () => {
  const onPress = vi.fn();
  const screen = await render(
    <View style={{ padding: 60 }}>
      <TouchableOpacity testID="small" hitSlop={50} onPress={onPress} style={{ width: 10, height: 10 }} />
    </View>,
  );
  // The point is 45 points left of the control's edge, within the slop of 50. It is 50 from the
  // center, so the default reach of 22 wouldn't cover it.
  await screen.getByTestId('small').click({ position: { x: -45, y: 5 }, force: true });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled touchable keeps presses from the views below it', async () => {
  const below = vi.fn();
  const onPress = vi.fn();
  const screen = await render(
    <TouchableOpacity onPress={below}>
      <Button disabled label="Save" onPress={onPress} />
    </TouchableOpacity>,
  );
  // `force` is needed because a normal click waits until its target is enabled.
  await screen.getByText('Save').click({ force: true });
  expect(below).not.toHaveBeenCalled();
  expect(onPress).not.toHaveBeenCalled();
  await expect.element(screen.getByRole('button', { name: 'Save', disabled: true }).last()).toBeVisible();
});

// `outline` and `link` drop the fill even if a background is given. Their color goes to the label
// unless `color` overrides it. A pale link is darkened, from `#ffe066` to `#8f7200`, but a white
// outline keeps its white label.
test.each<[string, ButtonProps, { fill: string; label: string }]>([
  ['plain', { backgroundColor: '#2f5d50' }, { fill: '#2f5d50', label: Colors.white }],
  ['by modifier', { 'bg-white': true, grey10: true }, { fill: Colors.white, label: Colors.grey10 }],
  [
    'outline',
    { outline: true, outlineColor: '#2f5d50', backgroundColor: '#fff' },
    { fill: 'transparent', label: '#2f5d50' },
  ],
  ['link', { link: true, linkColor: '#2f5d50', 'bg-primary': true }, { fill: 'transparent', label: '#2f5d50' }],
  ['pale link', { link: true, linkColor: '#ffe066' }, { fill: 'transparent', label: '#8f7200' }],
  ['outline on a dark page', { outline: true, outlineColor: 'white' }, { fill: 'transparent', label: 'white' }],
  [
    'custom label color',
    { link: true, linkColor: '#2f5d50', color: '#aa0000' },
    { fill: 'transparent', label: '#aa0000' },
  ],
])('colors of a button: %s', async (_name, props, { fill, label }) => {
  const screen = await render(<Button {...props} label="Go" testID="button" />);
  await expect.element(screen.getByTestId('button')).toHaveStyle({ backgroundColor: fill });
  await expect.element(screen.getByText('Go')).toHaveStyle({ color: label });
});
