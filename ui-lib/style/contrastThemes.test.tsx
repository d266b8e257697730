/*
 * Checks in a browser that controls still show their state while forced colors are active. Each
 * case draws one control twice, switched on and switched off, and compares the two screenshots:
 * equal pictures would mean that a user can't see the state. The hooks turn the emulated media
 * feature on before each test and off after it, so that it doesn't leak into other tests. The last
 * test reads a computed border width instead of a picture.
 */
import { Button, ColorSwatch, ProgressBarNew, RadioButton, SegmentedControl, Slider } from '@vop/controls';
import type { ReactNode } from 'react';
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Calendar } from '../components/Calendars/toolkitViews.tsx';
import { StateScreen } from '../components/StateScreen/StateScreen.tsx';
import '../preview.ts';
import styleSheet from './page.css?inline';

// `npm test` bundles the tests without their style sheets.
beforeAll(() => {
  const style = document.createElement('style');
  style.textContent = styleSheet;
  document.head.append(style);
});

/**
 * Goes through the browser's DevTools protocol, because a page can't change this media feature
 * itself. The promise is returned so that the hooks wait until the change is made.
 */
const setForcedColors = (value: 'active' | 'none') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'forced-colors', value }] });
beforeEach(() => setForcedColors('active'));
afterEach(() => setForcedColors('none'));

// Without labels, because browsers smooth the text of the selected one differently.
const items = [
  { label: '', value: 'day' },
  { label: '', value: 'week' },
];

/**
 * The fill is the only thing that differs between the two pictures. With 'none' the circle is
 * invisible, but the button stays busy and keeps its size.
 */
const busyButton = (spinnerColor: string) => ({
  'aria-busy': true,
  children: (
    <svg aria-hidden width={24} height={24} fill={spinnerColor}>
      <circle cx={12} cy={12} r={9} />
    </svg>
  ),
});

// Both drawings of a case may differ only in the state under test, or the pictures would differ
// for another reason. That is why the button has a fixed size whether or not it is a link.
test.each<[string, (isOn: boolean) => ReactNode]>([
  ['a button and a link', (isOn) => <Button link={isOn} label="Save" style={{ width: 120, height: 48 }} />],
  ['a selected color', (isOn) => <ColorSwatch color="#000000" selected={isOn} />],
  ['a selected radio button', (isOn) => <RadioButton selected={isOn} label="Day" />],
  ['the selected segment', (isOn) => <SegmentedControl items={items} value={isOn ? 'day' : 'week'} />],
  ['the value of a slider', (isOn) => <Slider value={isOn ? 1 : 0} />],
  ['progress', (isOn) => <ProgressBarNew progress={isOn ? 100 : 0} duration={0} />],
  ['the selected day', (isOn) => <Calendar current="2027-01-01" markedDates={{ '2027-01-13': { selected: isOn } }} />],
  [
    'the white spinner of a busy button',
    (isOn) => <StateScreen.Actions mainCta={busyButton(isOn ? 'white' : 'none')} />,
  ],
])('contrast themes show the difference: %s', async (_name, draw) => {
  // Unmounts before it returns, so that the two drawings are never on the page together.
  const takePicture = async (isOn: boolean) => {
    const { container, unmount } = await render(draw(isOn));
    // With `save: false` the result is the encoded image itself and not a file path, so comparing
    // the two strings compares the pictures.
    const picture = await page.elementLocator(container).screenshot({ save: false });
    await unmount();
    return picture;
  };
  expect(await takePicture(true)).not.toBe(await takePicture(false));
});

test('contrast themes leave a transparent button without a border', async () => {
  const { getByRole } = await render(<Button label="Share" backgroundColor="transparent" />);
  await expect.element(getByRole('button')).toHaveStyle({ borderTopWidth: '0px' });
});
