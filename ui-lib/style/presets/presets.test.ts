/*
 * Checks the props that come out of theming, by calling `ThemeManager.themeProps` directly instead
 * of rendering components. Each test starts from a reset phone, a freshly set up library and a
 * stored theme whose primary colour is `PINK`, so results can be expected as that pink or a tint
 * of it. Tests that depend on the device change the simulated phone first and theme the props
 * afterwards, since the presets read platform, window and insets when they run.
 */
import { Constants, Colors as colorTools, Spacings, ThemeManager } from '@vop/controls';
import { loadStrings } from '@vop/localization';
import { phone } from '@vop/platform';
import { StyleSheet } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { HapticService } from '../../services/HapticService.ts';
import { pressReporter } from '../../services/pressReporter.ts';
import { setupUiLibrary } from '../../start.ts';
import { PaletteColors as Colors } from '../colors.ts';
import { getDialogMaxHeight } from '../dialogGeometry.ts';

/**
 * Opts a component in to the theme of the business. A button without it keeps `bg-primary` and
 * gets no background colour.
 */
const BUSINESS = { useCustomTheme: true };
const PINK = '#c0307a';
/**
 * Uses the same tint function as the presets, so the tests pin down which level is chosen and not
 * the resulting colour value.
 */
const tint = (level: number) => colorTools.getColorTint(PINK, level);
/**
 * The scope names the theme b1 in every call, so the props decide whether its pink is used.
 */
const themed = (name: string, props: object = {}) =>
  ThemeManager.themeProps<Record<string, any>>(name, props, { themeId: 'b1' });

// The phone is reset before the setup, so that the library doesn't start out with the platform or
// window of the preceding test.
beforeEach(async () => {
  await phone?.reset();
  setupUiLibrary();
  await loadStrings();
  ThemeManager.setItem('themes', { b1: { primaryColor: PINK } });
});

/**
 * The two sizes used below have different side margins: 60 for 820 by 1180 (portrait) and 160 for
 * 1024 by 768 (landscape).
 */
const tablet = (width: number, height: number) => phone?.set({ isTablet: true, window: { width, height } });

describe('presets', () => {
  // The rows with nested records show who wins a merge. The field's button keeps its `testID`, but
  // its red `iconColor` gives way to the pink, whereas a chip's own `labelColor` stays red next to
  // the preset's outline.
  it.each([
    ['a premium button', 'Button', { ...BUSINESS, premium: true }, { backgroundColor: Colors.premium30 }],
    ['a plain button', 'Button', {}, { backgroundColor: undefined, 'bg-primary': true }],
    ["a business's button", 'Button', BUSINESS, { backgroundColor: PINK }],
    ['a disabled full-width button', 'Button', { fullWidth: true, disabled: true }, { color: Colors.grey50 }],
    ['a badge without icon', 'Badge', BUSINESS, { backgroundColor: undefined, labelFormatterLimit: 2 }],
    ['a badge with icon', 'Badge', { ...BUSINESS, icon: 1 }, { backgroundColor: PINK }],
    ['a loader', 'Loader', BUSINESS, { color: [tint(50), tint(70)] }],
    ['a loader that covers', 'Loader', { ...BUSINESS, overlay: true }, { color: [PINK, tint(70)] }],
    ["a business's progress bar", 'AnimatedScanner', BUSINESS, { backgroundColor: PINK }],
    ['a tinted view', 'View', { ...BUSINESS, colorTint: 30 }, { backgroundColor: tint(30) }],
    ['an ordinary text', 'Text', {}, { grey10: true, white: false, color: null, body: true }],
    ['a text in the dark theme', 'Text', { useDarkTheme: true }, { grey10: false, white: true }],
    ['a white logo, for contrast themes', 'Image', { assetName: 'vop' }, { tintColor: Colors.white }],
    ["a business's label", 'Label', BUSINESS, { backgroundColor: tint(80), color: tint(10) }],
    ['an e-mail field', 'TextField', { validate: 'email' }, { autoCapitalize: 'none', body: true }],
    ['a number field', 'TextField', { validate: 'number' }, { keyboardType: 'numeric' }],
    ['a locked field', 'TextField', { editable: false }, { rightIconStyle: { tintColor: Colors.disabledText } }],
    [
      'the button of a field',
      'TextField',
      { ...BUSINESS, rightButtonProps: { iconColor: 'red', testID: 'clear' } },
      { rightButtonProps: { iconColor: PINK, testID: 'clear', style: { tintColor: PINK } } },
    ],
    [
      'chips with a record of their own',
      'FilterChips',
      { backgroundColor: Colors.white, chipItemProps: { labelColor: 'red' } },
      { chipItemProps: { labelColor: 'red', outlineColor: Colors.grey60 } },
    ],
    ['a tab that is no selection', 'TabBar.Item', { ...BUSINESS, ignore: true }, { labelStyle: { color: PINK } }],
    ['a failed step', 'Wizard.Step', { state: 'error' }, { color: Colors.error, enabled: true, circleSize: 24 }],
    ['a dialog of its own make', 'Dialog', {}, {}],
    [
      'a dialog from the template',
      'Dialog',
      { useTemplate: true, containerStyle: { borderRadius: 0 } },
      { bottom: true, width: 366, containerStyle: { borderRadius: 0, maxHeight: 633, marginBottom: 12 } },
    ],
    [
      'the dialog of a date field',
      'DateTimePicker',
      { dialogProps: { bottom: false } },
      { dialogProps: { bottom: false, width: 366 } },
    ],
  ])('%s', (_, name, props, expected) => {
    // Compares only the keys that a row lists, so a preset may return more props without breaking
    // the row.
    expect(themed(name, props)).toMatchObject(expected);
  });

  // Rows without `background` pass undefined. Links and icon buttons get no pressed fill, an
  // outline gives a light tint of its own colour, and a labelled button depends on its background:
  // grey on white, a tint on pink.
  it.each([
    { props: { link: true }, expected: undefined },
    { props: { iconSource: 1 }, expected: undefined },
    { props: { outline: true, outlineColor: PINK }, expected: tint(70) },
    { props: { label: 'Save' }, background: Colors.white, expected: Colors.grey70 },
    { props: { label: 'Save' }, background: PINK, expected: tint(20) },
  ])('the pressed fill of a button with $props on $background', ({ props, background, expected }) => {
    // Theming a bare button yields the function; the props under test only go in with the call.
    expect(themed('Button').getActiveBackgroundColor(background, props)).toBe(expected);
  });

  // On iOS the bottom inset is added to the height, 48 + 34 = 82. Android stays at 48 although it
  // has the same inset.
  it.each([
    ['ios', 82],
    ['android', 48],
  ] as const)('a full-width button reaches into the safe area on %s', async (os, height) => {
    phone?.set({ os, insets: { top: 47, bottom: 34, left: 0, right: 0 } });
    // The new insets reach `Constants` with a delay. Waiting on Android too proves that its 48
    // doesn't come from an inset that is still zero.
    await vi.waitFor(() => expect(Constants.getSafeAreaInsets().bottom).toBe(34));
    const { style } = themed('Button', { fullWidth: true, useSafeArea: true });
    expect(StyleSheet.flatten(style).height).toBe(height);
  });

  // The overlay colour needs all three: Android, a GIF and a radius. The first row shows that a
  // query after the extension doesn't hide the GIF; each other row lacks one condition.
  it.each([
    ['android', 'a.gif?v=2', 8, Colors.white],
    ['android', 'a.gif', undefined, undefined],
    ['android', 'a.png', 8, undefined],
    ['ios', 'a.gif', 8, undefined],
  ] as const)('on %s the corners of %s with radius %s', (os, uri, borderRadius, expected) => {
    phone?.set({ os });
    expect(themed('Image', { source: { uri }, borderRadius }).overlayColor).toBe(expected);
  });

  // A tag may be a plain string or an object with a label. Marking a tag also changes what a
  // screen reader says, from 'Logo tag' to 'remove Logo tag'.
  it.each([
    ['Logo', false, { backgroundColor: PINK, labelStyle: { color: Colors.white }, accessibilityLabel: 'Logo tag' }],
    ['Logo', true, { backgroundColor: tint(10), iconStyle: { width: 8 }, accessibilityLabel: 'remove Logo tag' }],
    [{ label: 'Logo', invalid: true }, false, { labelStyle: { color: Colors.red30 }, backgroundColor: Colors.white }],
    [{ label: 'Logo', invalid: true }, true, { containerStyle: { borderColor: Colors.red10 } }],
  ])('styles the tag %o, marked: %s', (tag, isMarked, expected) => {
    expect(themed('ChipsInput', BUSINESS).getTagProps(tag, isMarked, 'Logo')).toMatchObject(expected);
  });

  // Theming writes the colours into the caller's own item objects, which is why the test reads
  // them from `rightItems`. The item that came with red keeps it.
  it('sets the colors of a drawer’s items only once', () => {
    const rightItems = [{}, { background: 'red' }, {}, {}, {}] as { background?: string }[];
    themed('Drawer', { ...BUSINESS, rightItems });
    const colors = [tint(20), 'red', tint(40), tint(30), tint(30)];
    expect(rightItems.map((item) => item.background)).toEqual(colors);
    // This call has no custom theme, yet the colours from the first one stay in place.
    themed('Drawer', { rightItems });
    expect(rightItems.map((item) => item.background)).toEqual(colors);
  });

  // The wrapped handler passes its arguments on and reports the press even if the caller gave no
  // `onPress`. Without a `nativeID` the report carries the placeholder 'undefinedNativeId'.
  it('reports presses, and triggers haptic feedback for switches', () => {
    const report = vi.spyOn(pressReporter, 'report');
    const onPress = vi.fn();
    themed('TouchableOpacity', { onPress }).onPress('props', 'event');
    themed('TouchableOpacity', { nativeID: 'save' }).onPress();
    expect(onPress).toHaveBeenCalledWith('props', 'event');
    expect(report.mock.calls).toEqual([
      ['undefinedNativeId', 'press'],
      ['save', 'press'],
    ]);
    // The same handler has to give the same wrapper, or components that compare props would see a
    // change on every render.
    expect(themed('TouchableOpacity', { onPress }).onPress).toBe(themed('TouchableOpacity', { onPress }).onPress);

    const trigger = vi.spyOn(HapticService, 'triggerHaptic');
    const onValueChange = vi.fn();
    themed('Switch', { onValueChange }).onValueChange(true);
    // A switch without a handler still triggers the feedback, hence two triggers but one call of
    // `onValueChange`.
    themed('Switch').onValueChange(true);
    expect(onValueChange).toHaveBeenCalledExactlyOnceWith(true);
    expect(trigger).toHaveBeenCalledTimes(2);
  });

  it('keeps content within the side margins of a tablet', () => {
    tablet(1024, 768);
    // 1024 - 2 * 160 = 704. `toEqual` also rules out any further props.
    expect(themed('TabController', { asCarousel: true })).toEqual({ asCarousel: true, carouselPageWidth: 704 });
    const bar = themed('TabController.TabBar', { ...BUSINESS, darkTheme: true });
    expect(bar).toMatchObject({ containerWidth: 704, labelColor: Colors.white, activeBackgroundColor: Colors.grey20 });
    // The bar itself spans the whole screen: it is 1024 wide and starts 160 before the content.
    expect(StyleSheet.flatten(bar.containerStyle)).toMatchObject({ width: 1024, marginStart: -160 });
    tablet(820, 1180);
    expect(themed('Wizard').containerStyle).toMatchObject({ width: 820, paddingHorizontal: Spacings.s5 + 60 });
  });

  it('extends full-width buttons over the side margins of tablets, but not on phones in landscape', () => {
    const place = () => StyleSheet.flatten(themed('Button', { fullWidth: true }).style);
    tablet(820, 1180);
    expect(place()).toMatchObject({ width: 820, start: -60 });
    phone?.set({ isTablet: false, window: { width: 844, height: 390 } });
    // At 844 this phone is wider than the tablet in portrait, so the width alone must not bring in
    // `width` or `start`.
    expect(place()).toEqual({ height: 48 });
  });
});

// Stands outside `describe`, but the `beforeEach` at the top still runs before each row.
it.each([
  ['a phone', { window: { width: 390, height: 844 } }, 609],
  ['a phone with a home indicator', { os: 'ios', insets: { top: 47, bottom: 34, left: 0, right: 0 } }, 629],
  ['a tablet', { isTablet: true, window: { width: 820, height: 1180 } }, 1030],
] as const)('limits the height of dialogs on %s', (_, facts, height) => {
  phone?.set(facts);
  // Runs again because the phone's facts have changed since `beforeEach`, so that nothing set up
  // for the reset phone is left over.
  setupUiLibrary();
  expect(getDialogMaxHeight()).toBe(height);
});
