let leaving = false;
/** Whether the app moves through its own entries, which is no press of Back. */
let returning = false;
let press = () => {};

/** Called when nobody takes a press of the back key: the browser then goes to the page before the app's. */
export const leavePage = () => {
  leaving = true;
};

function comeBack() {
  if (history.state?.back) history.go(1);
}

/**
 * Takes the app back to its own entry. The pages of a web view lie above it, and stay there when the web view has gone,
 * or the app was loaded anew: each of them would take a press of Back for nothing.
 */
export function dropWebPages() {
  // Not every browser can go to an entry without knowing how many steps that takes.
  const { navigation } = globalThis as { navigation?: Navigation };
  if (!navigation || !history.state?.app || returning) return;
  const entry = navigation.entries()[(navigation.currentEntry?.index ?? 0) - 1];
  if (!entry) return;
  returning = true;
  navigation.traverseTo(entry.key).finished?.then(
    () => history.go(1),
    () => {
      returning = false;
    },
  );
}

/** For a web view that took a press of Back though something lies above it. */
export function giveBackPress() {
  history.go(1);
  press();
}

/**
 * Makes the browser's Back button press the back key. Screens have no history entries of their own: the app rests on
 * the second of two, Back leads to the first, and from there the app returns. It returns with `go`, since browsers skip
 * entries that a page adds without a touch.
 */
export function followBrowserBack(pressBack: () => void) {
  press = pressBack;
  // After a reload both entries are still there.
  if (history.state?.app) dropWebPages();
  else {
    history.replaceState({ back: true }, '');
    history.pushState({ app: true }, '');
  }
  addEventListener('popstate', ({ state }) => {
    if (returning) {
      returning = !state?.app;
      return;
    }
    if (!state?.back) return;
    leaving = false;
    pressBack();
    history.go(leaving ? -1 : 1);
    // Without an earlier page the app stays in view; its next touch brings it back to its place.
    if (leaving) addEventListener('pointerdown', comeBack, { capture: true, once: true });
  });
}
