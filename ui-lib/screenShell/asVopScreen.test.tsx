/*
 * Tests the screen and component wrappers in a real browser, inside the app's own navigation.
 * Before each test the fake connection is set to online, the two shared screens are registered and
 * `AppScreens` is rendered; the test then opens screens by name. The tests cover business colors,
 * closing modals, connection changes and the shared toast and action sheet. The connection and
 * toast live outside the rendered tree, so they have to be reset between tests.
 */
import { Button, Keyboard, Text, TextField, ThemeManager, View } from '@vop/controls';
import { layout, phone, screens } from '@vop/platform';
import { Component } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../preview.ts';
import { AppScreens } from '../../platform/screens/AppScreens.tsx';
import { asConnectedKeyboard } from './asConnectedKeyboard.tsx';
import { asVopComponent, type VopComponentProps } from './asVopComponent.tsx';
import { asVopScreen, type VopScreenProps } from './asVopScreen.tsx';
import { openActionSheet, toggleToast } from './GlobalUiStore.tsx';
import type { LifecycleMethods } from './lifecycleMethods.ts';
import { setConnected } from './previewConnection.tsx';

type Props = VopScreenProps & { methods?: Partial<LifecycleMethods> };

/**
 * Registers during render, so the methods are in place before an effect or a button press can call
 * them. The methods come from `passProps`, so each test can choose its own.
 */
const Screen = asVopScreen(({ componentId, registerLifecycleMethods, methods }: Props) => {
  registerLifecycleMethods(methods ?? {});
  return <Button useCustomTheme label={componentId} testID={componentId} />;
});

/** A class screen with its own lifecycle methods, as older screens have. */
const OwnMethods = asVopScreen(
  class extends Component<Props> {
    /**
     * Both methods are instance fields, which the wrapper can reach only through its ref to the
     * class instance.
     */
    onDismissModal = () => this.props.methods?.onDismissModal?.();
    shouldDismissModal = () => false;
    override render = () => <Text>{this.props.componentId}</Text>;
  },
);

/**
 * The screen receives `id` as its `componentId`, which `Screen` also uses as its test id.
 */
const screen = (id: string, passProps = {}, name = 'Screen') => layout.screen(name, { id, passProps });
const showModal = (...args: Parameters<typeof screen>) => screens.showModal(layout.stack([screen(...args)]));
/**
 * Screens below a modal stay in the page, so there can be several close buttons. The last one
 * belongs to the topmost modal.
 */
const pressClose = () => page.getByTestId('dismiss').last().click();
/** Resolves when the toast is visible. `expect.element` doesn't work here: each retry advances the fake clock. */
const raiseToast = (onDismiss: () => void) =>
  new Promise((onAnimationEnd) =>
    toggleToast({ visible: true, message: 'Saved', autoDismiss: 3000, testID: 'toast', onDismiss, onAnimationEnd }),
  );

// The connection is set before rendering, so a test that ended offline can't affect the first
// render of the next one.
beforeEach(async () => {
  setConnected(true);
  screens.register('Screen', () => Screen);
  screens.register('OwnMethods', () => OwnMethods);
  await render(<AppScreens />);
});
// Real timers come back first, so that the cleanup after it doesn't wait for a clock that no
// longer moves.
afterEach(async () => {
  vi.useRealTimers();
  toggleToast({});
  await phone!.reset();
});

it('uses the color of its own business', async () => {
  ThemeManager.setItem('themes', { bakery: { primaryColor: '#bd317c' }, florist: { primaryColor: '#2d7b40' } });
  await screens.setRoot(layout.stack([screen('plain')]));
  await showModal('bakery', { businessId: 'bakery' });
  await showModal('florist', { businessId: 'florist' });
  // Reads the color that the browser really paints, which it reports as `rgb(...)` whatever
  // notation the theme uses.
  const fill = (id: string) => getComputedStyle(page.getByTestId(id).element()).backgroundColor;
  // #bd317c is 189, 49, 124 and #2d7b40 is 45, 123, 64. Both are expected unchanged, so a test
  // color must already have enough contrast with white. Both modals are open at once, which shows
  // that one screen's theme doesn't replace another's.
  expect([fill('bakery'), fill('florist')]).toEqual(['rgb(189, 49, 124)', 'rgb(45, 123, 64)']);
  expect([fill('bakery'), fill('florist')]).not.toContain(fill('plain'));
});

it('the close button closes the modal, unless `shouldDismissModal` returns false', async () => {
  await screens.setRoot(layout.stack([screen('root')]));
  const calls: string[] = [];
  const methods = (mayClose: boolean): Partial<LifecycleMethods> => ({
    shouldDismissModal: () => mayClose,
    onDismissModal: () => void calls.push('pressed'),
    modalDidDismiss: () => void calls.push(`closed, ${screens.modalCount()} left`),
  });
  await showModal('staying', { methods: methods(false) });
  await pressClose();
  // `onDismissModal` runs even though the modal stays. `modalDidDismiss` doesn't run, so there is
  // no "closed" entry.
  expect([calls, screens.modalCount()]).toEqual([['pressed'], 1]);

  await showModal('closing', { methods: methods(true) });
  await pressClose();
  // Two modals were open and the upper one closed, which leaves 1. The count is already lower when
  // `modalDidDismiss` runs, because the wrapper waits for the dismissal first.
  await expect.poll(() => calls).toEqual(['pressed', 'pressed', 'closed, 1 left']);
});

it('calls the lifecycle methods of a class, and says that they are deprecated', async () => {
  // Records the warnings and keeps them out of the test output.
  const logError = vi.spyOn(console, 'error').mockImplementation(() => {});
  const onDismissModal = vi.fn();
  await screens.setRoot(layout.stack([screen('root')]));
  await showModal('staying', { methods: { onDismissModal } }, 'OwnMethods');
  await pressClose();
  // The modal stays open because `shouldDismissModal` of the class returns false. The default of
  // the lifecycle methods would have closed it.
  expect([onDismissModal.mock.calls.length, screens.modalCount()]).toEqual([1, 1]);
  // The text before the first comma names the method. The order is that of the loop in
  // `warnAboutDeprecatedMethods`. The root screen is a function component, so it adds no warnings.
  expect(logError.mock.calls.map(([text]) => text.split(',')[0])).toEqual([
    "asVopScreen will deprecate 'shouldDismissModal'",
    "asVopScreen will deprecate 'onDismissModal'",
  ]);
  logError.mockRestore();
});

it('tells a screen when the connection is back', async () => {
  const onRegainConnectivity = vi.fn();
  await screens.setRoot(layout.stack([screen('root', { methods: { onRegainConnectivity } })]));
  setConnected(false);
  // Waits until the offline state is rendered. If the connection came back before that, React
  // could merge both changes and the screen would never see a regained connection.
  await expect.element(page.getByText(/^No internet/).first()).toBeVisible();
  expect(onRegainConnectivity).not.toHaveBeenCalled();
  setConnected(true);
  await expect.poll(() => onRegainConnectivity.mock.calls.length).toBe(1);
});

it.each([
  { os: 'ios', keyboardRoom: 300 },
  // On Android the screen already ends above the keyboard.
  { os: 'android', keyboardRoom: 0 },
] as const)('shows the offline bar in a strip above the keyboard: %o', async ({ os, keyboardRoom }) => {
  // The platform and keyboard height are set before the screen is rendered.
  phone?.set({ os, keyboardHeight: 300, insets: { top: 40, bottom: 30, left: 0, right: 0 } });
  const Strip = asConnectedKeyboard(Keyboard.KeyboardAccessoryView);
  const WithKeyboard = asVopScreen(() => (
    <View flex>
      <View flex />
      <Strip useSafeArea testID="strip">
        <TextField accessibilityLabel="Message" />
      </Strip>
    </View>
  ));
  screens.register('WithKeyboard', () => WithKeyboard);
  setConnected(false);
  await screens.setRoot(layout.stack([screen('root', {}, 'WithKeyboard')]));
  const bars = page.getByText(/^No internet/);
  // Polls because the screen's own bar disappears only after the strip has registered in an
  // effect. The one that remains must be the bar in the strip.
  await expect.poll(() => bars.elements().length).toBe(1);
  const strip = page.getByTestId('strip').element();
  expect(strip).toContain(bars.element());

  await page.getByRole('textbox', { name: 'Message' }).click();
  // Measures the gap between the strip and the bottom of the window: the full keyboard height of
  // 300 on iOS, and 0 on Android.
  await expect.poll(() => window.innerHeight - strip.getBoundingClientRect().bottom).toBe(keyboardRoom);
});

it('tells other components when the connection is back', async () => {
  const onRegainConnectivity = vi.fn();
  const Part = asVopComponent(({ registerLifecycleMethods, isConnected }: VopComponentProps) => {
    registerLifecycleMethods({ onRegainConnectivity });
    return <Text>{isConnected ? 'on' : 'off'}</Text>;
  });
  // Rendered without a screen around it: `asVopComponent` follows the connection by itself.
  await render(<Part />);
  setConnected(false);
  await expect.element(page.getByText('off', { exact: true })).toBeVisible();
  expect(onRegainConnectivity).not.toHaveBeenCalled();
  setConnected(true);
  await expect.poll(() => onRegainConnectivity.mock.calls.length).toBe(1);
});

it('shows a toast for its full time, even if its screen closes', async () => {
  await screens.setRoot(layout.stack([screen('root')]));
  await showModal('modal');
  // Only these two timers are faked, so animation frames and promises go on as usual while the
  // test controls the toast's countdown.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const onDismiss = vi.fn();
  const toast = page.getByTestId('toast');

  await raiseToast(onDismiss);
  // Each open screen renders the shared toast, so the root and the modal give two elements.
  // Closing the modal leaves one.
  expect(toast.elements()).toHaveLength(2);
  vi.advanceTimersByTime(2000);
  await screens.dismissModal('modal');
  expect(toast.elements()).toHaveLength(1);

  // The same text again counts as a new toast.
  await raiseToast(onDismiss);
  // The first toast had used 2000 of its 3000 ms. If its timer still ran, it would fire after
  // another 1000 ms, well within these 2999.
  vi.advanceTimersByTime(2999);
  expect(toast.elements()).toHaveLength(1);
  expect(onDismiss).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onDismiss).toHaveBeenCalledTimes(1);
  await expect.element(toast).not.toBeInTheDocument();
});

it('hides a toast on time, even if another screen shows it by then', async () => {
  await screens.setRoot(layout.stack([screen('first')]));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const onDismiss = vi.fn();
  const toast = page.getByTestId('toast');
  await raiseToast(onDismiss);
  vi.advanceTimersByTime(2000);
  await screens.setRoot(layout.stack([screen('second')]));
  expect(page.getByTestId('first').elements()).toEqual([]);
  // 2000 + 999 = 2999 ms, one short of the full time. The countdown therefore neither stopped with
  // the first screen nor started again with the second.
  vi.advanceTimersByTime(999);
  expect(toast.elements()).toHaveLength(1);
  expect(onDismiss).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onDismiss).toHaveBeenCalledTimes(1);
  await expect.element(toast).not.toBeInTheDocument();
});

it('dismisses a toast once, however many screens show it', async () => {
  await screens.setRoot(layout.stack([screen('root')]));
  await showModal('first');
  await showModal('second');
  const onDismiss = vi.fn();
  toggleToast({ visible: true, message: 'Saved', autoDismiss: 50, testID: 'toast', onDismiss });
  // The root and two modals each show the toast. All three copies disappear, but they share one
  // `onDismiss` call.
  await expect.poll(() => page.getByTestId('toast').elements().length).toBe(3);
  await expect.poll(() => page.getByTestId('toast').elements().length).toBe(0);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

it('opens an action sheet on the topmost screen only, and another one from its option', async () => {
  await screens.setRoot(layout.stack([screen('root')]));
  await showModal('modal');
  const onDismiss = vi.fn();
  const next = { options: [{ label: 'The end' }], onDismiss: (reason: string) => onDismiss('second', reason) };
  openActionSheet({
    options: [{ label: 'Go on', onPress: () => openActionSheet(next) }],
    onDismiss: (reason) => onDismiss('first', reason),
  });
  // A click needs exactly one match, so this would fail if the root screen showed the sheet as
  // well.
  await page.getByText('Go on').click();
  await page.getByText('The end').click();
  await expect.poll(() => page.getByText('The end').elements()).toEqual([]);
  // The first sheet reports its dismissal before the second one does, and opening a sheet from an
  // option still counts as an `action`.
  expect(onDismiss.mock.calls).toEqual([
    ['first', 'action'],
    ['second', 'action'],
  ]);
});
