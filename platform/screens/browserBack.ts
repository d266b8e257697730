import { firstScreenId } from './firstScreen.ts';

/** Whether the app rests on its entry, returns there to answer a press of Back, or has gone from there. */
let phase: 'resting' | 'pressed' | 'away' = 'resting';
let isUnanswered = false;
let press = () => {};

/** Called when nobody takes a press of the back key: the browser then goes to the page before the app's. */
export const leavePage = () => {
  isUnanswered = true;
};

/**
 * Screens have no history entries of their own: the app rests on the second of two, and Back leads to the first. Taken
 * anew, both lie above all entries that a reload or a closed web view has left, each of which would take a press of Back
 * for nothing. So the app remembers where in the history it has begun.
 *
 * Runs within the page, before anybody can move on in a web view that came with it, and so can use nothing from outside.
 */
export function takePlace(isStart = true) {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  // Whoever enters the app's address within the app gets a new page in the place of the old one.
  const isReplaced = history.length === Number(sessionStorage.getItem('lastLength'));
  const isNew = isStart && load?.type === 'navigate' && !isReplaced;
  // Safari forgets the state while somebody moves on in a web view.
  const known = history.state?.firstEntry ?? sessionStorage.getItem('firstEntry');
  history.replaceState({ back: true }, '');
  history.pushState({ app: true }, '');
  const backEntry = history.length - 2;
  const firstEntry = isNew || known === null ? backEntry : Math.min(Number(known), backEntry);
  history.replaceState({ app: true, firstEntry }, '');
  sessionStorage.setItem('firstEntry', String(firstEntry));
}

function comeBack() {
  if (history.state?.back) history.go(1);
}

/** Goes to the page before the app's. Where there is none, the next press of Back leaves the browser. */
function leave() {
  const firstEntry = Number(history.state?.firstEntry ?? sessionStorage.getItem('firstEntry'));
  // The browser does not tell where the app is, only how many entries there are: the newest is the last of them.
  history.pushState({ app: true, firstEntry }, '');
  phase = 'away';
  history.go(firstEntry - history.length + (firstEntry ? 0 : 1));
  // The app can stay in view, or come into view again. A touch brings it back to its place; one of a web page is only
  // known by the focus, which goes there.
  for (const touch of ['pointerdown', 'blur']) addEventListener(touch, comeBack, { capture: true, once: true });
}

/** Also for a web view that took a press of Back though something lies above it. */
export function answerBack() {
  isUnanswered = false;
  press();
  if (isUnanswered) leave();
}

/**
 * Makes the browser's Back button press the back key. The app returns to its place before it answers, and returns with
 * `go`, since browsers skip entries that a page adds without a touch.
 */
export function followBrowserBack(pressBack: () => void) {
  press = pressBack;
  if (!document.getElementById(firstScreenId)) takePlace();
  else if (history.state?.back) {
    phase = 'away';
    comeBack();
  }
  addEventListener('pagehide', () =>
    sessionStorage.setItem('lastLength', phase === 'away' ? '' : String(history.length)),
  );
  addEventListener('popstate', ({ state }) => {
    if (state?.back && phase !== 'away') {
      phase = 'pressed';
      history.go(1);
    } else if (state?.app) {
      const isPressed = phase === 'pressed';
      phase = 'resting';
      if (isPressed) answerBack();
    }
  });
}
