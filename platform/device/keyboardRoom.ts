/** In pixels. Keyboards are taller than this. Safari's toolbars, which also cover the page, are not. */
const minKeyboardHeight = 100;
/**
 * In pixels. Phones in landscape have less room above the keyboard, so the app keeps its size there and Safari scrolls.
 */
const minRoom = 200;

/** Returns the focused element, even if it is in a web view's page. */
function focusedElement() {
  const { activeElement } = document;
  return activeElement instanceof HTMLIFrameElement ? activeElement.contentDocument?.activeElement : activeElement;
}

/**
 * Shrinks the app while the keyboard is open, because in Safari the keyboard covers the page. Other browsers shrink the
 * page themselves, as its viewport tag asks. Returns a function that stops this.
 */
export function makeRoomForKeyboard(): () => void {
  const { documentElement: page } = document;
  const view = window.visualViewport;
  let appHeight: string | null = null;

  function onResize() {
    // Multiplied, so that pinch zoom doesn't affect the result.
    const visible = Math.round(view!.height * view!.scale);
    const isCovered = page.clientHeight - visible > minKeyboardHeight && visible >= minRoom;
    const next = isCovered ? `${visible}px` : null;
    if (next === appHeight) return;
    appHeight = next;
    page.style.setProperty('--app-height', next);
    if (!next) return;
    // Safari scrolled to the field before the app shrank, so scroll again.
    window.scrollTo(0, 0);
    focusedElement()?.scrollIntoView({ block: 'nearest' });
  }

  view?.addEventListener('resize', onResize);
  return () => view?.removeEventListener('resize', onResize);
}
