import { Image } from 'react-native';
import { hasPage } from '../base/host.ts';
import { events } from './events.ts';

export const firstScreenId = 'first-screen';

interface DrawnScreen extends HTMLElement {
  /** What somebody has pressed last, before the app was there to answer. */
  pressed?: HTMLElement;
}

/**
 * Runs within the page, before the app's code is there, and so can use nothing from outside. The drawn screen is that of
 * a phone with ordinary text: any other device waits for the app to draw its own.
 */
export function keepPresses(drawn: DrawnScreen) {
  const { clientWidth, clientHeight } = document.documentElement;
  const isPhone = clientWidth >= 350 && Math.min(clientWidth, clientHeight) < 600;
  const isTextOrdinary = getComputedStyle(document.documentElement).fontSize === '16px';
  // Only builds for development store such settings.
  const isChosenByDeveloper = sessionStorage.getItem('phone') !== null;
  if (!isPhone || !isTextOrdinary || isChosenByDeveloper) return drawn.remove();
  // Elsewhere a frame loads anew when it moves to its place in the app.
  if (!Object.hasOwn(Element.prototype, 'moveBefore')) drawn.querySelector('iframe')?.remove();
  drawn.addEventListener('click', ({ target }) => {
    const button = (target as Element).closest<HTMLElement>('[data-button]');
    if (!button) return;
    drawn.pressed?.style.removeProperty('opacity');
    drawn.pressed = button;
    button.style.opacity = '0.5';
  });
}

const backgroundAddress = /url\("(.+?)"\)/;

/** Loads them as the app's own pictures, so that it draws them together with their screen. */
const loadPictures = (drawn: HTMLElement) =>
  Promise.allSettled(
    [...drawn.querySelectorAll<HTMLElement>('[style*="background-image"]')].map(({ style }) =>
      Image.prefetch(backgroundAddress.exec(style.backgroundImage)?.[1] ?? ''),
    ),
  );

/** The button of the app's screen that stands in the place of one of the drawn screen. */
const counterpart = (root: HTMLElement, element?: Element | null) => {
  const id = element?.closest<HTMLElement>('[data-button]')?.dataset.button;
  return id === undefined ? null : root.querySelector<HTMLElement>(`[data-testid="${id}"]`);
};

/** What fades in goes on from where it is; a fade that is over was long ago. */
function joinAnimations(drawn: HTMLElement, root: HTMLElement) {
  const [running] = drawn.getAnimations({ subtree: true });
  for (const animation of root.getAnimations({ subtree: true })) animation.startTime = running?.startTime ?? 0;
}

const findDrawn = () => (hasPage() ? (document.getElementById(firstScreenId) as DrawnScreen | null) : null);

/** Whether somebody sees the drawn screen and waits for nothing. */
export function isDrawnScreenEnough(): boolean {
  const drawn = findDrawn();
  return drawn !== null && !drawn.pressed;
}

/**
 * The page can come with its first screen drawn. Whatever the app shows first takes its place. The press and the focus go
 * over to the app's own such screen, which may come later.
 */
export function takeOverFirstScreen(root: HTMLElement) {
  const drawn = findDrawn();
  if (!drawn) return;
  root.inert = true;
  root.ariaHidden = 'true';
  const pictures = loadPictures(drawn);
  const appearance = events.appeared.add(async ({ componentName }) => {
    const isSame = componentName === drawn.dataset.name;
    if (isSame) appearance.remove();
    await pictures;
    root.inert = false;
    root.ariaHidden = null;
    if (isSame) {
      joinAnimations(drawn, root);
      counterpart(root, document.activeElement)?.focus({ preventScroll: true });
      counterpart(root, drawn.pressed)?.click();
    }
    drawn.remove();
  });
}
