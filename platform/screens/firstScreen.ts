import { Image } from 'react-native';
import { hasPage } from '../base/host.ts';
import { events } from './events.ts';
import type { Motion } from './motion.ts';

export const firstScreenId = 'first-screen';

/** The page can come with the app's first screens drawn: the one with which it opens, and those to which that one leads. */
interface DrawnScreens extends HTMLElement {
  /** The button that has opened the screen in view; none for the first screen. */
  openedBy?: HTMLElement;
  /** What somebody has pressed and what only the app can answer. */
  pressed?: HTMLElement;
}

/**
 * Runs within the page, before the screens and the app's code are there, and so can use nothing from outside. The screens
 * are drawn for a phone with ordinary text: any other device waits for the app to draw its own.
 */
export function playFirstSteps(drawn: DrawnScreens, { to, duration, easing }: Motion) {
  // By media queries: to tell the window's size, the browser would lay out the page before its time.
  const isPhone = matchMedia('(min-width: 350px) and ((max-width: 599px) or (max-height: 599px))').matches;
  const isTextOrdinary = getComputedStyle(document.documentElement).fontSize === '16px';
  const isChosenByDeveloper = import.meta.env.MODE !== 'production' && sessionStorage.getItem('phone') !== null;
  if (!isPhone || !isTextOrdinary || isChosenByDeveloper) {
    drawn.hidden = true;
    return;
  }
  drawn.addEventListener('click', ({ target }) => {
    const button = (target as Element).closest<HTMLElement>('[role=button], [role=link]');
    if (!button) return;
    drawn.pressed?.removeAttribute('aria-busy');
    drawn.pressed = undefined;
    const id = button.dataset.button;
    const steps = [...drawn.querySelectorAll<HTMLElement>('[data-opened-by]')];
    const step = steps.find(({ dataset }) => dataset.openedBy === id);
    if (!step && id !== 'pop') {
      drawn.pressed = button;
      button.setAttribute('aria-busy', 'true');
      return;
    }
    drawn.querySelector('.step')?.remove();
    drawn.openedBy = step && button;
    if (!step) return;
    const screen = document.createElement('div');
    screen.className = 'step';
    screen.innerHTML = step.textContent;
    drawn.append(screen);
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    screen.animate(to, { duration, easing });
  });
}

const findDrawn = () => (hasPage() ? (document.getElementById(firstScreenId) as DrawnScreens | null) : null);

/** Whether somebody sees a drawn screen and waits for nothing. */
export function isDrawnScreenEnough(): boolean {
  const drawn = findDrawn();
  return drawn !== null && !drawn.hidden && !drawn.pressed;
}

const backgroundAddress = /url\("(.+?)"\)/;

/** Loads them as the app's own pictures, so that it draws them together with their screen. */
const loadPictures = (drawn: HTMLElement) =>
  Promise.allSettled(
    [...drawn.querySelectorAll<HTMLElement>('[style*="background-image"]')].map(({ style }) =>
      Image.prefetch(backgroundAddress.exec(style.backgroundImage)?.[1] ?? ''),
    ),
  );

const buttonsOf = (screen?: Element | null) => [
  ...(screen?.querySelectorAll<HTMLElement>('[role=button], [role=link]') ?? []),
];

const screenInView = (root: HTMLElement) => root.querySelector('section:not([inert])');

/** The button of the app's screen that stands in the place of a drawn one. */
const counterpart = (root: HTMLElement, button?: Element | null) =>
  buttonsOf(screenInView(root))[buttonsOf(button?.closest('section')).indexOf(button as HTMLElement)];

/** Presses a button of the app and waits for the screen that it opens. Tells whether it has come. */
const open = (button: HTMLElement, root: HTMLElement) =>
  new Promise<boolean>((resolve) => {
    const former = screenInView(root);
    const listeners = [
      events.appeared.add(() => {
        const screen = screenInView(root);
        // An overlay appears as well: the sign that the screen takes its time.
        if (screen && screen !== former) end(true);
      }),
      // Its code could not be fetched, and the user is told so.
      events.missing.add(() => end(false)),
    ];
    const end = (hasCome: boolean) => {
      for (const listener of listeners) listener.remove();
      resolve(hasCome);
    };
    button.click();
  });

/** What fades in goes on from where it is; a fade that is over was long ago. */
function joinAnimations(drawn: HTMLElement, root: HTMLElement) {
  const [running] = drawn.getAnimations({ subtree: true });
  for (const animation of root.getAnimations({ subtree: true })) animation.startTime = running?.startTime ?? 0;
}

/** Opens in the app what has been opened on the drawn screens. Tells whether both show the same screen then. */
async function follow(drawn: DrawnScreens, root: HTMLElement): Promise<boolean> {
  let openedBy: HTMLElement | undefined;
  while (openedBy !== drawn.openedBy) {
    const back = screenInView(root)?.querySelector<HTMLElement>('[data-testid="pop"]');
    const button = openedBy ? back : counterpart(root, drawn.openedBy);
    openedBy = openedBy ? undefined : drawn.openedBy;
    if (!button || !(await open(button, root))) return false;
  }
  return true;
}

/**
 * Whatever the app shows first takes the place of the drawn screens. If that is the same screen, the steps, the press and
 * the focus go over to it; it may come later than others.
 */
export function takeOverFirstScreen(root: HTMLElement) {
  const drawn = findDrawn();
  if (!drawn) return;
  if (drawn.hidden) return drawn.remove();
  root.inert = true;
  root.ariaHidden = 'true';
  const pictures = loadPictures(drawn);
  const first = drawn.querySelector<HTMLElement>('[data-name]')?.dataset.name;
  const appearance = events.appeared.add(async ({ componentName }) => {
    if (componentName === first) appearance.remove();
    await pictures;
    const isSame = componentName === first && (await follow(drawn, root));
    root.inert = false;
    root.ariaHidden = null;
    if (isSame) {
      // Its ring is no animation of the screen.
      drawn.pressed?.removeAttribute('aria-busy');
      joinAnimations(drawn, root);
      counterpart(root, document.activeElement)?.focus({ preventScroll: true });
      counterpart(root, drawn.pressed)?.click();
    }
    drawn.remove();
  });
}
