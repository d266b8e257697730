/*
 * Runs the commands of `screens` against the shared stage and checks the tree they leave, the
 * events they emit and the animation they choose. Nothing subscribes to the stage here, so screens
 * count as shown as soon as their code has loaded. Events are collected as strings in `reports`
 * and `tree()` prints the open stacks on one line, which lets a table row state both outcomes.
 * Before each test the stage is reset, the names are registered again and the listeners are added
 * anew.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BackHandler, pressBackKey } from './BackHandler.ts';
import { layout } from './layout.ts';
import { screens } from './screens.ts';
import { stage } from './stage.ts';
import { stacksOf } from './tree.ts';
import type { ScreenComponent } from './types.ts';

const screen: ScreenComponent = () => null;
/**
 * Rejects like a failed download. The tests look for this message to see that the original error
 * reaches the caller of a command.
 */
const failing = () => Promise.reject(new Error('offline'));

/**
 * Tests replace this array to drop the events of their setup. The listeners read the variable at
 * each event, so they write to the new array.
 */
let reports: string[];

/** The screens on each stack, with modals last and the selected tab in brackets. */
const tree = () => {
  const { root } = stage.tree;
  return stacksOf(stage.tree)
    .map(({ screens }, index) => {
      const names = screens.map(({ name }) => name).join(' ');
      // The stacks of the root come before the modals, so the index of a modal never equals the
      // selected tab. With the first tab selected, the stacks A B and C become "[A B] | C".
      return root.tabs && index === root.selected ? `[${names}]` : names;
    })
    .join(' | ');
};

const one = (name: string) => layout.screen(name, { id: name.toLowerCase() });
/**
 * The option belongs to the screen that comes in, not to the one it covers.
 */
const withoutAnimation = (kind: 'push' | 'stackRoot') =>
  layout.screen('D', { options: { animation: { [kind]: false } } });
/**
 * Ids follow from the names: stack('A', 'B') gets the id "ab-stack" and holds the screens "a" and
 * "b".
 */
const stack = (...names: string[]) => layout.stack(names.map(one), { id: `${names.join('').toLowerCase()}-stack` });
const twoTabs = (selectedIndex = 0) =>
  layout.tabs([stack('A', 'B'), stack('C')], { id: 'tabs', options: { bottomTabs: { selectedIndex } } });

// The reset has to come first, because it also removes the listeners that are added below.
// Registering the names again undoes what a test has registered in their place.
beforeEach(() => {
  screens.reset();
  for (const name of 'ABCDEF') screens.register(name, () => screen);
  screens.register('Broken', () => Object.assign(() => null, { preload: failing }));
  reports = [];
  // A command is reported with its target, or else the id of its layout, and the number of modals
  // left. Only undefined parts are dropped, so a count of 0 stays: closing all modals gives
  // "dismissAllModals 0".
  screens.onCommand((name, { componentId, layout }) =>
    reports.push(
      [name, componentId ?? layout?.id, screens.modalCount()].filter((part) => part !== undefined).join(' '),
    ),
  );
  screens.onAppeared(({ componentName }) => reports.push(componentName));
  screens.onTabSelected(({ previousIndex, selectedIndex }) => reports.push(`tab ${previousIndex}>${selectedIndex}`));
});

describe('commands', () => {
  const onStack = () => screens.setRoot(stack('A'));
  const onTabs = () => screens.setRoot(twoTabs());
  const inModal = async () => {
    await onStack();
    await screens.showModal(stack('C', 'D'));
  };

  // Each row holds a title, the setup, the command, the expected tree and the expected reports. In
  // the row with two pushes, the second can refer to "b" because the first has already changed the
  // tree. Both changes reach the scene together, so only C is reported as appeared, not B.
  it.each<[string, () => Promise<void>, () => unknown, string, string[]]>([
    ['push by the id of a screen', onStack, () => screens.push('a', one('B')), 'A B', ['push a 0', 'B']],
    [
      "pushes that aren't awaited",
      onStack,
      () => [screens.push('a-stack', one('B')), screens.push('b', one('C'))],
      'A B C',
      ['push a-stack 0', 'push b 0', 'C'],
    ],
    ['pop to the first screen', onTabs, () => screens.popToRoot('ab-stack'), '[A] | C', ['pop b 0', 'A']],
    [
      'a new stack that reuses ids',
      onTabs,
      () => screens.setStackRoot('ab-stack', [one('A'), one('F')]),
      '[A F] | C',
      ['setStackRoot ab-stack 0', 'F'],
    ],
    [
      'select a tab',
      onTabs,
      () => screens.mergeOptions('tabs', { bottomTabs: { selectedId: 'c-stack' } }),
      'A B | [C]',
      ['tab 0>1', 'C'],
    ],
    [
      'select the current tab',
      onTabs,
      () => screens.mergeOptions('tabs', { bottomTabs: { selectedIndex: 0 } }),
      '[A B] | C',
      [],
    ],
    ['root on another tab', onStack, () => screens.setRoot(twoTabs(1)), 'A B | [C]', ['setRoot tabs 0', 'C']],
    ['modal', onStack, () => screens.showModal(stack('C', 'D')), 'A | C D', ['showModal cd-stack 1', 'D']],
    [
      'close a modal by the id of one of its screens',
      inModal,
      () => screens.dismissModal('c'),
      'A',
      ['dismissModal cd-stack 0', 'A'],
    ],
    ['close all modals', inModal, () => screens.dismissAllModals(), 'A', ['dismissAllModals 0', 'A']],
    [
      'new root under a modal',
      inModal,
      () => screens.setRoot(stack('E')),
      'E',
      ['dismissAllModals 0', 'setRoot e-stack 0', 'E'],
    ],
    ['overlay', onStack, () => screens.showOverlay(one('F')), 'A', ['F']],
    ['back on a stack', onTabs, pressBackKey, '[A] | C', ['pop b 0', 'A']],
    [
      'back in a modal',
      inModal,
      () => [pressBackKey(), pressBackKey()],
      'A',
      ['pop d 1', 'dismissModal cd-stack 0', 'A'],
    ],
  ])('%s', async (_name, before, command, expected, expectedReports) => {
    await before();
    // Drops what the setup has reported, so that a row lists only the effects of its own command.
    reports = [];
    // A command may return a promise, a list of them or nothing, as `mergeOptions` does.
    // Flattening turns each case into a list that Promise.all accepts.
    await Promise.all([command()].flat());
    // Option changes and the back key give no promise to await, and their effects arrive in later
    // microtasks, so the reports are polled.
    await vi.waitFor(() => expect(reports).toEqual(expectedReports));
    expect(tree()).toBe(expected);
  });
});

// The first column is the expected transition, where undefined means that the screens change
// without one. The last row has a modal open: `setRoot` closes it and replaces the root in the
// same step, so no "dismiss" is left over.
it.each<[string | undefined, string, () => Promise<unknown>]>([
  ['push', 'a pushed screen', () => screens.push('b', one('D'))],
  [undefined, 'a pushed screen without animation', () => screens.push('b', withoutAnimation('push'))],
  ['pop', 'the previous screen', () => screens.popToRoot('b')],
  ['replace', 'a new stack', () => screens.setStackRoot('b', [one('D')])],
  [undefined, 'a new stack without animation', () => screens.setStackRoot('b', [withoutAnimation('stackRoot')])],
  ['present', 'a modal', () => screens.showModal(stack('D'))],
  ['dismiss', 'the screen under a modal', () => screens.showModal(stack('D')).then(() => screens.dismissModal('d'))],
  [undefined, 'another tab', async () => screens.mergeOptions('tabs', { bottomTabs: { selectedIndex: 1 } })],
  [undefined, 'a new root', () => screens.showModal(stack('D')).then(() => screens.setRoot(stack('E')))],
])('uses the animation "%s" for %s', async (transition, _name, command) => {
  await screens.setRoot(twoTabs());
  await command();
  await vi.waitFor(() => expect(stage.scene().active).not.toBe(undefined));
  expect(stage.scene().transition).toBe(transition);
});

describe("code that can't be loaded", () => {
  it.each<[string, () => Promise<unknown>, string, string[]]>([
    ['pushed', () => screens.push('a', one('Broken')), '[A B] | C', ['push a 0']],
    [
      'in a modal',
      () => screens.showModal(stack('Broken')),
      '[A B] | C',
      ['showModal broken-stack 1', 'dismissModal broken-stack 0'],
    ],
    ['as a root', () => screens.setRoot(stack('Broken')), '[A B] | C', ['setRoot broken-stack 0']],
    [
      'as the first of a stack',
      () => screens.setStackRoot('c-stack', [one('Broken')]),
      '[A B] | C',
      ['setStackRoot c-stack 0'],
    ],
  ])(
    '%s: rejects the command and returns to the previous screens',
    async (_name, command, expected, expectedReports) => {
      // Waiting until this root is shown matters, because the stage falls back to the last root
      // that was completely shown.
      await screens.setRoot(twoTabs());
      reports = [];
      await expect(command()).rejects.toThrow('offline');
      // Needs no polling. The stage rejects the command and restores the tree in the same
      // synchronous step, and handlers of the rejection only run after it.
      expect(tree()).toBe(expected);
      // Comparing the whole list also proves that no screen is reported as appeared a second time.
      // In the modal case, the stage itself emits the "dismissModal" event.
      expect(reports).toEqual(expectedReports);
    },
  );

  it('is requested again when its tab is selected', async () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    await screens.setRoot(layout.tabs([stack('A'), stack('Broken')], { id: 'tabs' }));
    // The covered tab loads once the visible one is in place. No command waits for it, so its
    // error is logged instead of rejecting `setRoot`, and the screen stays in the tree.
    await vi.waitFor(() => expect(log).toHaveBeenCalledOnce());
    screens.mergeOptions('tabs', { bottomTabs: { selectedIndex: 1 } });
    // The selection changes the tree to "A | [Broken]" at once. The polling therefore waits for
    // the second failure, which brings back the root with its first tab selected.
    await vi.waitFor(() => expect(tree()).toBe('[A] | Broken'));
    expect(reports.slice(-2)).toEqual(['tab 0>1', 'tab 1>0']);
    // The failed state isn't final: selecting the tab loads the name once more and now gets a
    // working component.
    screens.register('Broken', () => screen);
    screens.mergeOptions('tabs', { bottomTabs: { selectedIndex: 1 } });
    await vi.waitFor(() => expect(reports.at(-1)).toBe('Broken'));
    log.mockRestore();
  });
});

describe('unknown names, reused ids and repeated commands', () => {
  // Returns the promise, so A is in place before a test begins. This runs after the outer setup,
  // which has reset the stage.
  beforeEach(() => screens.setRoot(stack('A')));

  it('shows an empty screen for an unknown name', async () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    await screens.push('a', one('Nowhere'));
    expect(log).toHaveBeenCalledExactlyOnceWith('No screen is registered as "Nowhere"');
    expect(tree()).toBe('A Nowhere');
    log.mockRestore();
  });

  // Code is kept for each open screen, not for each name. The first A therefore keeps its
  // component while the second gets the newer one.
  it('uses the newest generator for a name', async () => {
    const newer: ScreenComponent = () => null;
    screens.register('A', () => newer);
    await screens.push('a', one('A'));
    expect(stage.scene().panes.map(({ component }) => component)).toEqual([screen, newer]);
  });

  it('asks the resolver for an unregistered name, and asks again after the resolver was replaced', async () => {
    // The resolver registers the name it is asked for. That is why the second push of "Lazy"
    // doesn't ask again, while replacing the resolver makes the third push ask the new one.
    const resolve = (component: ScreenComponent) => vi.fn((name: string) => screens.register(name, () => component));
    const [older, newer] = [resolve(screen), resolve(() => null)];
    screens.setResolver(older);
    await screens.push('a', one('Lazy'));
    await screens.push('a', one('Lazy'));
    screens.setResolver(newer);
    await screens.push('a', one('Lazy'));
    expect([older.mock.calls, newer.mock.calls]).toEqual([[['Lazy']], [['Lazy']]]);
  });

  it('assigns a new id to a second screen with the same id', async () => {
    await screens.push('a', one('A'));
    const [first, second] = stage.scene().panes.map(({ screen }) => screen.id);
    expect(first).toBe('a');
    expect(second).not.toBe('a');
  });

  // The error has to arrive as a rejection rather than be thrown at the call, and before anything
  // in the tree has changed.
  it.each([
    () => screens.push('gone', one('B')),
    () => screens.setStackRoot('gone', [one('B')]),
    () => screens.popToRoot('gone'),
  ])('rejects %s', async (command) => {
    await expect(command()).rejects.toThrow('No stack contains "gone"');
    expect(tree()).toBe('A');
  });

  it('only closes a modal once, and never the one below', async () => {
    await screens.showModal(stack('B'));
    await screens.showModal(stack('C'));
    reports = [];
    // The first call removes the modal. The second finds it gone from the tree but still in the
    // scene, so it just waits for the end of the change. The unknown id does nothing, and B must
    // stay open.
    await Promise.all([screens.dismissModal('c'), screens.dismissModal('c'), screens.dismissModal('gone')]);
    await screens.dismissOverlay('gone');
    screens.mergeOptions('gone', { topBar: { visible: false } });
    expect(tree()).toBe('A | B');
    expect(reports).toEqual(['dismissModal c-stack 1', 'B']);
  });

  it('only leaves the app if no listener handles the back key', () => {
    const exit = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
    // Returning true marks the key as handled, so `exitApp` isn't called until this listener is
    // removed.
    const handler = screens.onBackAtRoot(() => true);
    pressBackKey();
    expect(exit).not.toHaveBeenCalled();
    handler.remove();
    pressBackKey();
    expect(exit).toHaveBeenCalledOnce();
    exit.mockRestore();
  });
});
