import { hasPage } from '../base/host.ts';
import type { Motion } from './motion.ts';

export const prerenderedId = 'prerendered';

/** Prerendered HTML of the app's first screen, and of the screens that it opens. */
export interface PrerenderedScreens extends HTMLElement {
  /** The button that opened the visible screen. Undefined for the first screen. */
  openedBy?: HTMLElement;
  /** A pressed button that only the app can handle. */
  pressed?: HTMLElement;
}

/**
 * Makes the prerendered screens work until the app has started. They are made for phones with normal text size. Hides
 * them on any other device. Inlined into the page, so it can't use anything from outside its own body.
 */
export function makeInteractive(prerendered: PrerenderedScreens, { to, duration, easing }: Motion) {
  // Uses media queries, because reading the window's size would force an early layout.
  const isPhone = matchMedia('(min-width: 350px) and ((max-width: 599px) or (max-height: 599px))').matches;
  const isTextOrdinary = getComputedStyle(document.documentElement).fontSize === '16px';
  let isChosenByDeveloper = false;
  try {
    isChosenByDeveloper = import.meta.env.MODE !== 'production' && sessionStorage.getItem('phone') !== null;
  } catch {
    // The browser blocks site data, so no settings can be stored.
  }
  if (!isPhone || !isTextOrdinary || isChosenByDeveloper) {
    prerendered.hidden = true;
    return;
  }
  prerendered.addEventListener('click', ({ target }) => {
    const button = (target as Element).closest<HTMLElement>('[role=button], [role=link]');
    if (!button) return;
    prerendered.pressed?.removeAttribute('aria-busy');
    prerendered.pressed = undefined;
    const id = button.dataset.button;
    const steps = [...prerendered.querySelectorAll<HTMLElement>('[data-opened-by]')];
    const step = steps.find(({ dataset }) => dataset.openedBy === id);
    if (!step && id !== 'pop') {
      prerendered.pressed = button;
      button.setAttribute('aria-busy', 'true');
      return;
    }
    prerendered.querySelector('.step')?.remove();
    prerendered.openedBy = step && button;
    if (!step) return;
    const screen = document.createElement('div');
    screen.className = 'step';
    screen.innerHTML = step.textContent;
    prerendered.append(screen);
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    screen.animate(to, { duration, easing });
  });
}

export const findPrerendered = () =>
  hasPage() ? (document.getElementById(prerenderedId) as PrerenderedScreens | null) : null;

/** Whether the app is being prerendered, or replaces a prerendered screen. */
export const isFirstScreenPrerendered = () => !hasPage() || findPrerendered() !== null;

/** Whether the user sees a prerendered screen and isn't waiting for the app. */
export function isPrerenderedScreenEnough(): boolean {
  const prerendered = findPrerendered();
  return prerendered !== null && !prerendered.hidden && !prerendered.pressed;
}
