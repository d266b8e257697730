import { windowStorage } from '../storage/instantStorage.ts';
import { prerenderedId } from './prerenderedScreens.ts';

/**
 * "resting": on the app's history entry. "pressed": returning to it to handle Back. "returning": returning to it for
 * another reason. "away": left the app.
 */
let phase: 'resting' | 'pressed' | 'returning' | 'away' = 'resting';
let isUnhandled = false;
let onBack = () => {};

/** Called if nothing handled the back key: the browser then goes to the page before the app. */
export const leavePage = () => {
  isUnhandled = true;
};

/**
 * Screens don't have history entries. Instead, the app uses two entries: it stays on the second, and Back goes to the
 * first, which tells the app that Back was pressed. Reloads and closed web views leave entries behind that would make
 * Back seem to do nothing. This adds both entries again on top of them, and remembers where in the history the app
 * began.
 *
 * Also inlined into the page, to run before the user can navigate in a web view there. So it can't use anything from
 * outside its own body.
 */
export function addHistoryEntries(isStart = true) {
  let storage: Storage | undefined;
  try {
    storage = sessionStorage;
  } catch {
    // The browser blocks site data. Leaving the app may take more presses of Back then.
  }
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  // If the user enters the app's URL again, the browser replaces the entry instead of adding one.
  const isReplaced = history.length === Number(storage?.getItem('lastLength'));
  const isNew = isStart && load?.type === 'navigate' && !isReplaced;
  // Safari loses the state when the user navigates in a web view.
  const known = history.state?.firstEntry ?? storage?.getItem('firstEntry');
  history.replaceState({ back: true }, '');
  history.pushState({ app: true }, '');
  const backEntry = history.length - 2;
  const firstEntry = isNew || known == null ? backEntry : Math.min(Number(known), backEntry);
  history.replaceState({ app: true, firstEntry }, '');
  storage?.setItem('firstEntry', String(firstEntry));
}

function returnToApp() {
  const isReturning = phase === 'pressed' || phase === 'returning';
  if (isReturning || !history.state?.back) return;
  phase = 'returning';
  history.go(1);
}

/** Goes to the page before the app. If there is none, the next press of Back leaves the browser. */
function leave() {
  const firstEntry = Number(history.state?.firstEntry ?? windowStorage.getItem('firstEntry'));
  // Browsers only tell the number of entries, not the current position. Adding one makes the app's position the last.
  history.pushState({ app: true, firstEntry }, '');
  phase = 'away';
  history.go(firstEntry - history.length + (firstEntry ? 0 : 1));
  // The app may still be visible, or become visible again. The next touch returns it to its entry. Touches in a web
  // view only show as a loss of focus.
  for (const touch of ['pointerdown', 'blur']) addEventListener(touch, returnToApp, { capture: true, once: true });
}

/** Also called when a web view received a press of Back that was meant for something on top of it. */
export function handleBack() {
  isUnhandled = false;
  onBack();
  if (isUnhandled) leave();
}

/**
 * Makes the browser's Back button act as the back key. The app returns to its entry first. It uses `go` for that,
 * because browsers skip entries that a page adds without user interaction.
 */
export function connectBackButton(pressBack: () => void) {
  onBack = pressBack;
  if (!document.getElementById(prerenderedId)) addHistoryEntries();
  else returnToApp();
  addEventListener('pagehide', () =>
    windowStorage.setItem('lastLength', phase === 'away' ? '' : String(history.length)),
  );
  addEventListener('popstate', ({ state }) => {
    if (state?.back && phase !== 'away') {
      if (phase === 'resting') phase = 'pressed';
      // Reloads leave several such entries in a row, so this can take more than one step.
      history.go(1);
    } else if (state?.app) {
      const isPressed = phase === 'pressed';
      phase = 'resting';
      if (isPressed) handleBack();
    }
  });
}
