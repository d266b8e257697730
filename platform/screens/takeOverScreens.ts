import { Image } from 'react-native';
import { events } from './events.ts';
import { findPrerendered, type PrerenderedScreens } from './prerenderedScreens.ts';

const backgroundAddress = /url\("(.+?)"\)/;

/** Loads the pictures for the app, so that its own screen appears complete. */
const loadPictures = (prerendered: HTMLElement) =>
  Promise.allSettled(
    [...prerendered.querySelectorAll<HTMLElement>('[style*="background-image"]')].map(({ style }) =>
      Image.prefetch(backgroundAddress.exec(style.backgroundImage)?.[1] ?? ''),
    ),
  );

const buttonsOf = (screen?: Element | null) => [
  ...(screen?.querySelectorAll<HTMLElement>('[role=button], [role=link]') ?? []),
];

const screenInView = (app: HTMLElement) => app.querySelector('section:not([inert])');

/** Finds the button on the app's screen that matches a prerendered one. */
const counterpart = (app: HTMLElement, button?: Element | null) =>
  buttonsOf(screenInView(app))[buttonsOf(button?.closest('section')).indexOf(button as HTMLElement)];

/** Presses a button of the app. Resolves with whether its screen has opened. */
const openScreen = (button: HTMLElement, app: HTMLElement) =>
  new Promise<boolean>((resolve) => {
    const former = screenInView(app);
    const listeners = [
      events.appeared.add(() => {
        const screen = screenInView(app);
        // Ignore the loading overlay, which appears if the screen takes long.
        if (screen && screen !== former) end(true);
      }),
      // The screen's code couldn't be loaded. The user sees an error message.
      events.missing.add(() => end(false)),
    ];
    const end = (hasCome: boolean) => {
      for (const listener of listeners) listener.remove();
      resolve(hasCome);
    };
    button.click();
  });

/** Makes the app's animations continue where the prerendered ones are, or skips them if those have finished. */
function joinAnimations(prerendered: HTMLElement, app: HTMLElement) {
  const [running] = prerendered.getAnimations({ subtree: true });
  for (const animation of app.getAnimations({ subtree: true })) animation.startTime = running?.startTime ?? 0;
}

/** Waits until the user has let go of a button. Replacing it while it is being pressed would cancel the press. */
async function whenReleased(prerendered: HTMLElement) {
  const isPressed = () => buttonsOf(prerendered).some((button) => button.matches(':active'));
  while (isPressed()) await new Promise(requestAnimationFrame);
}

/** Opens the same screen in the app. Resolves with whether both show the same screen. */
async function follow(prerendered: PrerenderedScreens, app: HTMLElement): Promise<boolean> {
  let openedBy: HTMLElement | undefined;
  await whenReleased(prerendered);
  while (openedBy !== prerendered.openedBy) {
    const back = screenInView(app)?.querySelector<HTMLElement>('[data-testid="pop"]');
    const button = openedBy ? back : counterpart(app, prerendered.openedBy);
    openedBy = openedBy ? undefined : prerendered.openedBy;
    if (!button || !(await openScreen(button, app))) return false;
    await whenReleased(prerendered);
  }
  return true;
}

/**
 * Replaces the prerendered screens with the app's own. If the app shows the same screen, it also takes over what the
 * user has opened, pressed and focused, even if another screen appears first.
 */
export function takeOverScreens(app: HTMLElement) {
  const prerendered = findPrerendered();
  if (!prerendered) return;
  if (prerendered.hidden) return prerendered.remove();
  app.inert = true;
  app.ariaHidden = 'true';
  const pictures = loadPictures(prerendered);
  const first = prerendered.querySelector<HTMLElement>('[data-name]')?.dataset.name;
  const appearance = events.appeared.add(async ({ componentName }) => {
    if (componentName === first) appearance.remove();
    await pictures;
    const isSame = componentName === first && (await follow(prerendered, app));
    app.inert = false;
    app.ariaHidden = null;
    if (isSame) {
      // Stops the spinner, which isn't one of the screen's animations.
      prerendered.pressed?.removeAttribute('aria-busy');
      joinAnimations(prerendered, app);
      counterpart(app, document.activeElement)?.focus({ preventScroll: true });
      counterpart(app, prerendered.pressed)?.click();
    }
    prerendered.remove();
  });
}
