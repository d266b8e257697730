/*
 * Tests the options that the navigation styles produce, without drawing a screen. Before each test
 * the phone is reset, the library is set up and two businesses are registered, one with a dark
 * color and one with a pale color. The pair covers both outcomes of the contrast rules: white
 * buttons belong on the dark color, dark ones on the pale color.
 */
import { ThemeManager } from '@vop/controls';
import { loadStrings } from '@vop/localization';
import { layout, phone, screens } from '@vop/platform';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setupUiLibrary } from '../../start.ts';
import { PaletteColors as Colors } from '../colors.ts';
import { NavigationStyle } from './NavigationStyle.ts';
import { VopNavigation } from './VopNavigation.ts';

const NAVY = '#123061';

// The reset keeps a test that changes the operating system from affecting the next one.
beforeEach(async () => {
  await phone?.reset();
  setupUiLibrary();
  ThemeManager.setItem('themes', { b1: { primaryColor: NAVY }, pale: { primaryColor: '#ffe066' } });
});

describe('the navigation style', () => {
  // Each row has a request, the default command and the expected color of the right buttons. In
  // the fourth row the request's own command wins, but the color is the same as for 'push', since
  // a modal changes only the left button. The last two rows get empty options: 'setRoot' has no
  // business, and 'pop' has no style.
  it.each([
    [{ businessId: 'b1' }, 'push', NAVY],
    [{ businessId: 'b1', ignoreTheme: true }, 'setRoot', Colors.primary],
    [{ businessId: 'b1', isDarkTheme: true }, 'push', Colors.white],
    [{ businessId: 'b1', command: 'showModal' }, 'push', NAVY],
    [{}, 'setRoot', undefined],
    [undefined, 'pop', undefined],
  ])('%o, %s', (request, command, buttons) => {
    expect(VopNavigation.getNavigationThemeStyle(request, command).topBar?.rightButtonColor).toBe(buttons);
  });

  it('keeps buttons of a pale business visible on the white bar', () => {
    // Leaves the replacement color open and demands only that the pale color isn't used unchanged.
    const { topBar } = NavigationStyle.getScreenNavigationStyle('pale');
    expect(topBar.rightButtonColor).not.toBe('#ffe066');
  });
});

// The last two columns are the expected colors of the buttons and the status bar. The second row
// shows that Android keeps a light status bar even with dark buttons. For 'b1' and 'pale' the
// result follows from the color of the business.
it.each([
  ['android', 'light', Colors.white, 'light'],
  ['android', 'dark', Colors.default, 'light'],
  ['ios', 'dark', Colors.default, 'dark'],
  ['ios', 'b1', Colors.white, 'light'],
  ['ios', 'pale', Colors.default, 'dark'],
] as const)('on %s, a transparent bar in the style %s', (os, style, color, statusBar) => {
  phone?.set({ os });
  const options = NavigationStyle.getTransparentNavigationStyle(style);
  expect(options.topBar?.leftButtonColor).toBe(color);
  expect(options.statusBar?.style).toBe(statusBar);
});

it('adds a close button to a modal’s first screen, unless it has left buttons of its own', async () => {
  await loadStrings();
  // The setup in `beforeEach` has registered its processor before the spy exists, so the setup
  // runs again. The last recorded call then holds the processor, which the test can call directly
  // without opening a modal.
  const addProcessor = vi.spyOn(screens, 'addLayoutProcessor');
  setupUiLibrary();
  const [processor] = addProcessor.mock.lastCall!;
  const shown = (command: 'showModal' | 'push', options?: object) =>
    processor(layout.stack([layout.screen('a', { options })]), command).children[0]?.data.options?.topBar?.leftButtons;

  expect(shown('showModal')).toMatchObject([{ id: 'dismiss', accessibilityLabel: 'Close' }]);
  expect(shown('showModal', { topBar: { title: { text: 'Hi' } } })).toHaveLength(1);
  // An empty list isn't null or undefined, so it stays empty and no close button is added.
  expect(shown('showModal', { topBar: { leftButtons: [] } })).toEqual([]);
  expect(shown('push')).toBeUndefined();
});
