const controls = 'a[href], button, input, select, textarea, iframe, [tabindex]';

/** Focuses the first control of the element, or its last one, or else itself. */
function focusInside(element: HTMLElement, fromEnd = false) {
  const found = [...element.querySelectorAll<HTMLElement>(controls)].filter(({ tabIndex }) => tabIndex >= 0);
  if (fromEnd) found.reverse();
  for (const control of found) {
    control.focus({ preventScroll: true });
    // A disabled or hidden one does not take it.
    if (document.activeElement === control) return;
  }
  element.focus({ preventScroll: true });
}

/**
 * Keeps the focus inside the element while `holds` says so. The element stands between two others that can be focused,
 * so that the Tab key leads to one of them, not out of the page. Gives the focus back to `opener` in the end.
 */
export function holdFocus(element: HTMLElement, opener: Element | null, holds: () => boolean) {
  const isInside = () => element.contains(document.activeElement);

  function onFocus({ target }: FocusEvent) {
    if (holds() && !isInside()) focusInside(element, target === element.previousElementSibling);
  }

  if (!isInside()) focusInside(element);
  document.addEventListener('focusin', onFocus);
  return () => {
    document.removeEventListener('focusin', onFocus);
    const isNowhere = !document.activeElement || document.activeElement === document.body;
    if (isNowhere || isInside()) (opener as HTMLElement | null)?.focus();
  };
}
