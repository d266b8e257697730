import { findCutTexts, findOverflow, findTornTexts } from '../../../gallery/checks/layout.ts';

const labels = ['aria-label', 'placeholder', 'title'];

/** The element's own texts, including those for screen readers. */
const textsOf = (element: Element) => [
  ...[...element.childNodes].filter((node) => node instanceof Text).map(({ data }) => data),
  ...labels.map((name) => element.getAttribute(name) ?? ''),
];

/**
 * Runs in the page. Finds texts on the top screen that are in the wrong language, have unfilled placeholders or read
 * badly.
 */
export function findScreenFaults(foreign: string[]) {
  const screen = document.querySelector('section:not([inert])') ?? document.body;
  const isShown = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const shown = [...screen.querySelectorAll('*')].filter((element) => isShown(element) && !element.closest('style'));
  return [
    ...shown.flatMap(textsOf).filter((text) => foreign.includes(text.trim()) || /\{\{|\}\}/.test(text)),
    ...[...findCutTexts(screen), ...findOverflow(screen), ...findTornTexts(screen)]
      .filter((element) => shown.includes(element))
      .map(({ textContent }) => `cut or torn: ${textContent}`),
  ];
}

Object.assign(window, { findScreenFaults });
