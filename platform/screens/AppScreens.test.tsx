/*
 * Tests the rendered screens in a browser: pushes, modals, overlays, focus, touches and
 * animations. Each test starts with screen A as the root, and with reduced motion unless it turns
 * motion on. Test screens write to `notes` and a listener for all screens writes to `appeared`, so
 * that tests can compare the order of events. The phone is reset after each test, because settings
 * and storage outlive it.
 */
import { Component, useEffect, useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { phone } from '../phone.ts';
import { Modal } from '../views/Modal.tsx';
import { AppScreens } from './AppScreens.tsx';
import { layout } from './layout.ts';
import { lazyScreen, loadWithScreens } from './lazyScreen.ts';
import { screens } from './screens.ts';
import type { Options, ScreenComponent } from './types.ts';

interface ScreenProps {
  componentId: string;
}

/**
 * Names in order of appearance. It begins with "A", because the listener is added before the root
 * is set.
 */
let appeared: string[];
/** What the test screens record. */
let notes: string[];

/**
 * The name is also the component ID, so `screens.push('A', …)` addresses the screen by name.
 */
const one = (name: string, options?: Options) => layout.screen(name, { id: name, options });
const stack = (...names: string[]) => layout.stack(names.map((name) => one(name)));
const titled = (text: string): Options => ({ topBar: { title: { text } } });
const title = (name: string) => page.getByRole('heading', { name, exact: true });
const button = (name: string) => page.getByRole('button', { name, exact: true });

/** Whether a touch in the middle of the element reaches it. */
function acceptsTouches(element: Element) {
  const { x, y, width, height } = element.getBoundingClientRect();
  // A box of 100 by 40 at (10, 20) is probed at (60, 40). Inert and hidden elements are skipped,
  // and a point outside the viewport gives null, which counts as not contained.
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

const Note = ({ text }: { text: string }) => (
  <Pressable role="button" onPress={() => notes.push(text)}>
    <Text>{text}</Text>
  </Pressable>
);

class InClass extends Component<ScreenProps> {
  override componentDidMount() {
    screens.onAppeared(() => notes.push('class'), this.props.componentId);
  }
  override render() {
    return null;
  }
}

/**
 * React runs `componentDidMount` of the child before this effect, so "class" comes before "effect"
 * in the notes.
 */
function Listening({ componentId }: ScreenProps) {
  useEffect(() => {
    const subscription = screens.onAppeared(() => notes.push('effect'), componentId);
    return () => subscription.remove();
  }, [componentId]);
  return <InClass componentId={componentId} />;
}

/**
 * Merges options while React is still rendering, before the screen is mounted.
 */
class Merging extends Component<ScreenProps> {
  constructor(props: ScreenProps) {
    super(props);
    notes.push('constructed');
    screens.mergeOptions(props.componentId, titled('From the constructor'));
  }
  override render() {
    return null;
  }
}

/**
 * The frame would load again if its element were moved or recreated, so a second "page loaded"
 * would reveal that.
 */
const Rich = () => (
  <View onLayout={({ nativeEvent }) => notes.push(`width ${nativeEvent.layout.width}`)}>
    <TextInput autoFocus accessibilityLabel="Field" />
    <iframe title="Page" srcDoc="<p>Page</p>" onLoad={() => notes.push('page loaded')} />
  </View>
);

/**
 * The margin moves the button down, away from one that an overlay shows at the top.
 */
function WithDialog() {
  const [open, setOpen] = useState(true);
  return (
    <Modal visible={open} transparent onRequestClose={() => setOpen(false)}>
      <View style={{ marginTop: 300 }}>
        <Note text="in the dialog" />
      </View>
    </Modal>
  );
}

beforeEach(async () => {
  appeared = [];
  notes = [];
  // Makes every media query match, which includes the one for reduced motion.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  // Only watches: errors are still printed, and tests can check that there were none.
  vi.spyOn(console, 'error');
  for (const name of ['A', 'B', 'C']) {
    screens.register(name, () => Object.assign(() => <Note text={`in ${name}`} />, { options: titled(name) }));
  }
  for (const [name, component] of Object.entries({ Listening, Merging, Rich, WithDialog })) {
    screens.register(name, () => component);
  }
  screens.onAppeared(({ componentName }) => appeared.push(componentName));
  await render(<AppScreens />);
  // Comes after rendering, because the rendered screens tell the stage that they have appeared.
  await screens.setRoot(stack('A'));
});

afterEach(async () => {
  vi.restoreAllMocks();
  await phone?.reset();
});

it('keeps the order of pushes whichever code loads first, and the options and wrapper of a lazy screen', async () => {
  // Replaced once the lazy screen starts to load, so call it only after the push.
  let finishLoading = () => {};
  const code: ScreenComponent = Object.assign(() => <Text>Slow text</Text>, { options: () => titled('Slow') });
  const Lazy = lazyScreen(
    () =>
      new Promise((done) => {
        finishLoading = () => done(code);
      }),
  );
  const wrap = (props: object) => (
    <View testID="wrapper">
      <Lazy {...props} />
    </View>
  );
  // The wrapper carries `preload` itself, so that the code behind it can be loaded before it
  // renders.
  screens.register('Slow', () => Object.assign(wrap, { preload: Lazy.preload }));
  const slow = screens.push('A', one('Slow'));
  // Pushes onto a screen whose code is still loading.
  await screens.push('Slow', one('B'));
  await expect.element(title('B')).toBeVisible();
  finishLoading();
  await slow;
  await button('Back').click();
  await expect.element(title('Slow')).toBeVisible();
  await expect.element(page.getByTestId('wrapper')).toHaveTextContent('Slow text');
  // "Slow" was pushed first but comes last: B covers it when its code arrives, so it only appears
  // after going back.
  expect(appeared).toEqual(['A', 'B', 'Slow']);
});

it("opens a screen that is already loaded, even if texts for others can't be fetched", async () => {
  const Loaded = lazyScreen(async () => () => <Text>Loaded text</Text>);
  // Finishes loading before the failing loader is set below.
  await Loaded.preload!();
  loadWithScreens(() => Promise.reject(new Error('No connection')));
  // The loader outlasts the test. Registered early, this restores it even if an expectation fails.
  onTestFinished(() => loadWithScreens(async () => {}));
  screens.register('Loaded', () => Loaded);
  await screens.push('A', one('Loaded'));
  await expect.element(page.getByText('Loaded text')).toBeVisible();
  // A screen that isn't loaded yet does fail, which proves that the failing loader was in use.
  await expect(lazyScreen(async () => () => null).preload!()).rejects.toThrow('No connection');
});

it('reports each appearance, including the first, to listeners that the screen itself adds', async () => {
  await screens.push('A', one('Listening'));
  await screens.push('Listening', one('B'));
  await button('Back').click();
  await vi.waitFor(() => expect(appeared.at(-1)).toBe('Listening'));
  await screens.showModal(stack('C'));
  await screens.dismissModal('C');
  // One pair for each of three appearances: the push, going back from B, and dismissing the modal.
  expect(notes).toEqual(['class', 'effect', 'class', 'effect', 'class', 'effect']);
  expect(appeared).toEqual(['A', 'Listening', 'B', 'Listening', 'C', 'Listening']);
});

it('reports a screen again if the next one is dismissed while it is opening', async () => {
  // Turns motion on, so that there is time to dismiss the modal while it opens.
  vi.mocked(window.matchMedia).mockReturnValue({ matches: false } as MediaQueryList);
  // Not awaited, because the next steps must run during the animation.
  void screens.showModal(stack('C'));
  await vi.waitFor(() => expect(document.getAnimations()).not.toEqual([]));
  await screens.dismissModal('C');
  // C is absent because it never finished opening, while A is reported a second time.
  expect(appeared).toEqual(['A', 'A']);
});

it('applies options that a constructor merges, and only calls it once', async () => {
  await screens.push('A', one('Merging'));
  await expect.element(title('From the constructor')).toBeVisible();
  expect(notes).toEqual(['constructed']);
  // React logs an error if rendering one component updates another, so this shows that the merge
  // avoids that.
  expect(console.error).not.toHaveBeenCalled();
});

it('keeps the state of a covered screen, but blocks its touches and focus', async () => {
  await screens.push('A', one('Rich'));
  const field = page.getByLabelText('Field').element() as HTMLInputElement;
  // Either can come first.
  const onceEach = ['page loaded', 'width 390'];
  await vi.waitFor(() => expect(notes.toSorted()).toEqual(onceEach));
  expect(document.activeElement).toBe(field);

  await screens.push('Rich', one('B'));
  expect(acceptsTouches(field)).toBe(false);
  // Has no effect on an inert screen, so the focus must end up on B.
  field.focus();
  await expect.poll(() => document.activeElement).toBe(title('B').element().closest('section'));

  await screens.showModal(stack('C'));
  await screens.dismissAllModals();
  await button('Back').click();
  await vi.waitFor(() => expect(acceptsTouches(field)).toBe(true));
  // The focus isn't returned to a text field, as that would open the keyboard.
  expect(document.activeElement).not.toBe(field);
  // Still one note of each kind, so the frame wasn't reloaded and the layout wasn't reported
  // again.
  expect(notes.toSorted()).toEqual(onceEach);
});

it("unblocks the previous screen if the next one can't be loaded", async () => {
  let fail = () => {};
  // Stays pending until `fail` is called, which leaves time to check the screen below while it is
  // blocked.
  const preload = () =>
    new Promise<never>((_done, reject) => {
      fail = () => reject(new Error('offline'));
    });
  screens.register('Broken', () => Object.assign(() => null, { preload }));
  const push = screens.push('A', one('Broken'));
  const inA = button('in A').element();
  await vi.waitFor(() => expect(acceptsTouches(inA)).toBe(false));
  expect(title('A').element()).toBeVisible();
  fail();
  await expect(push).rejects.toThrow('offline');
  await button('in A').click();
  expect(notes).toEqual(['in A']);
  expect(appeared).toEqual(['A']);
});

it('keeps the back button if a screen throws', async () => {
  // Keeps the expected error out of the test output.
  vi.mocked(console.error).mockImplementation(() => {});
  screens.register('Faulty', () => () => {
    throw new Error('no data');
  });
  await screens.push('A', one('Faulty'));
  await button('Back').click();
  await expect.element(title('A')).toBeVisible();
});

it('shows an overlay above an open dialog, and both can be pressed', async () => {
  await screens.push('A', one('WithDialog'));
  // Without interception, touches beside the overlay's own button reach the dialog below.
  await screens.showOverlay(one('B', { overlay: { interceptTouchOutside: false } }));
  await button('in B').click();
  await button('in the dialog').click();
  expect(notes).toEqual(['in B', 'in the dialog']);
});

it('closes modals when the root is replaced, but keeps overlays', async () => {
  await screens.showModal(stack('B'));
  const overlay = await screens.showOverlay(one('B'));
  await screens.setRoot(stack('C'));
  expect(screens.modalCount()).toBe(0);
  // Overlays aren't rendered in a `section`, so the single one belongs to C, and those of A and
  // the modal are gone.
  expect(document.querySelectorAll('section')).toHaveLength(1);
  await expect.element(title('C')).toBeVisible();
  await expect.element(button('in B')).toBeVisible();
  await screens.dismissOverlay(overlay);
  await expect.element(button('in B')).not.toBeInTheDocument();
});

it('closes a modal if no listener handles its left button', async () => {
  const dismiss = one('B', { topBar: { leftButtons: [{ id: 'dismiss', accessibilityLabel: 'Close' }] } });
  await screens.showModal(layout.stack([dismiss]));
  const listener = screens.onButtonPressed('B', ({ buttonId }) => notes.push(buttonId));
  await button('Close').click();
  // The listener gets the first press and the modal stays open. Once it is removed, the same
  // button closes the modal.
  expect(notes).toEqual(['dismiss']);
  listener.remove();
  await button('Close').click();
  await expect.element(title('A')).toBeVisible();
  expect(screens.modalCount()).toBe(0);
});

// Start of the movement on a page 390 wide: iOS starts one full width to the side, 390 or,
// right-to-left, -390. Android starts lower down, without a sideways shift.
it.each([
  { os: 'android', isRTL: false, x: 0, y: true },
  { os: 'ios', isRTL: false, x: 390, y: false },
  { os: 'ios', isRTL: true, x: -390, y: false },
] as const)(
  'moves a pushed screen in from the correct side: $os, right-to-left $isRTL',
  async ({ os, isRTL, x, y }) => {
    vi.mocked(window.matchMedia).mockReturnValue({ matches: false } as MediaQueryList);
    // Set before the push, because the motion is chosen by `device.os` when the transition starts.
    phone?.set({ os, isRTL });
    const push = screens.push('A', one('B'));
    const moves = await vi.waitFor(() => {
      const animations = document.getAnimations();
      // Both screens, and the shield against double taps.
      expect(animations).toHaveLength(3);
      return animations;
    });
    // Rewinds to the first frame, so that the measured position doesn't depend on how much time
    // has passed.
    for (const move of moves) move.currentTime = 0;
    const pane = title('B').element().closest('section')!;
    const { m41, m42 } = new DOMMatrix(getComputedStyle(pane).transform);
    expect([m41, m42 > 0]).toEqual([x, y]);
    // Fires the "finish" event, which reports the arrival and lets the push resolve without
    // waiting.
    for (const move of moves) move.finish();
    await push;
    // Finished animations that fill forwards stay in this list, so an empty one shows that they
    // were cancelled.
    expect(document.getAnimations()).toEqual([]);
    const back = button('Back').element().getBoundingClientRect();
    // 195 is half of 390, so the button must be in the right half only for right-to-left.
    expect(back.x > 195).toBe(isRTL);
  },
);
