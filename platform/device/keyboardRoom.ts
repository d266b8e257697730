/** In pixels. Keyboards are taller, Safari's toolbars are not. */
const minKeyboardHeight = 100;
/** On a phone in landscape, less than this is left above the keyboard. There the app keeps its size, and Safari scrolls. */
const minRoom = 200;

/** Also looks into the page that a web view shows. */
function focusedElement() {
  const { activeElement } = document;
  return activeElement instanceof HTMLIFrameElement ? activeElement.contentDocument?.activeElement : activeElement;
}

/**
 * Safari lays the keyboard over the page instead of shrinking it, so the app shrinks itself. Other browsers do as the
 * page's viewport tag says. The result stops it.
 */
export function makeRoomForKeyboard(): () => void {
  const { documentElement: page } = document;
  const view = window.visualViewport;
  let appHeight: string | null = null;

  function onResize() {
    // Pinch zoom changes both, but not their product.
    const visible = Math.round(view!.height * view!.scale);
    const isCovered = page.clientHeight - visible > minKeyboardHeight && visible >= minRoom;
    const next = isCovered ? `${visible}px` : null;
    if (next === appHeight) return;
    appHeight = next;
    page.style.setProperty('--app-height', next);
    if (!next) return;
    // Safari has scrolled to the field before the app was shorter.
    window.scrollTo(0, 0);
    focusedElement()?.scrollIntoView({ block: 'nearest' });
  }

  view?.addEventListener('resize', onResize);
  return () => view?.removeEventListener('resize', onResize);
}
