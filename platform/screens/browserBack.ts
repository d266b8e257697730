let leaving = false;

/** Called when nobody takes a press of the back key: the browser then goes to the page before the app's. */
export const leavePage = () => {
  leaving = true;
};

function comeBack() {
  if (history.state?.back) history.go(1);
}

/**
 * Makes the browser's Back button press the back key. Screens have no history entries of their own: the app rests on
 * the second of two, Back leads to the first, and from there the app returns. It returns with `go`, since browsers skip
 * entries that a page adds without a touch.
 */
export function followBrowserBack(pressBack: () => void) {
  // After a reload both entries are still there.
  if (!history.state?.app) {
    history.replaceState({ back: true }, '');
    history.pushState({ app: true }, '');
  }
  addEventListener('popstate', ({ state }) => {
    if (!state?.back) return;
    leaving = false;
    pressBack();
    history.go(leaving ? -1 : 1);
    // Without an earlier page the app stays in view; its next touch brings it back to its place.
    if (leaving) addEventListener('pointerdown', comeBack, { capture: true, once: true });
  });
}
