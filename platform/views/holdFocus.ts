const controls = 'a[href], button, input, select, textarea, iframe, [tabindex]';

/** Focuses the element's first or last control, or the element itself if there is none. */
function focusInside(element: HTMLElement, fromEnd = false) {
  const found = [...element.querySelectorAll<HTMLElement>(controls)].filter(({ tabIndex }) => tabIndex >= 0);
  if (fromEnd) found.reverse();
  for (const control of found) {
    control.focus({ preventScroll: true });
    // Disabled and hidden controls can't be focused.
    if (document.activeElement === control) return;
  }
  element.focus({ preventScroll: true });
}

/**
 * Keeps the focus within the element while `holds` returns true. The element must be between two focusable ones, so
 * that the Tab key reaches one of those instead of leaving the page. Returns a function that gives the focus back to
 * `opener`.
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
