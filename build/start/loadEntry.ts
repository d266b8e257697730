const tables = import.meta.glob<{ default: Record<string, string> }>('../../ui-lib/strings/??.ts', { eager: true });

declare global {
  interface Window {
    /** Set by pages that render asynchronously. */
    shown?: Promise<void>;
  }
}

/** The texts "failed to load" and "try again" in each language. */
const failureTexts = Object.fromEntries(
  Object.entries(tables).map(([file, { default: table }]) => [
    file.slice(-5, -3),
    [table['WebView.FAILED_TITLE']!, table['WebView.TRY_AGAIN']!] as const,
  ]),
);

/** Inlined into the page, so it can't use anything from outside its own body. */
function loadEntry(load: () => Promise<unknown>, texts: typeof failureTexts) {
  const note = document.createElement('div');
  // Leaving the page cancels its scripts. That is not a failure.
  let hasLeft = false;
  addEventListener('pagehide', () => {
    hasLeft = true;
  });
  const showFailure = () => {
    if (note.isConnected) return;
    const language = window.frameElement?.getAttribute('lang') || navigator.language;
    const [title, buttonLabel] = texts[language.slice(0, 2).replace('nb', 'no')] ?? texts.en!;
    const button = document.createElement('button');
    button.textContent = buttonLabel;
    button.onclick = () => {
      // Requests that hang would block the reload: browsers open only a few connections to one host.
      window.stop();
      location.reload();
    };
    button.style.cssText = 'min-height:44px;border:0;background:none;color:#9dc1ff;font:inherit;font-weight:600';
    note.role = 'alert';
    note.dir = 'auto';
    note.style.cssText =
      'position:fixed;z-index:2;inset:12px 12px auto;display:flex;align-items:center;justify-content:space-between;gap:12px;' +
      'max-width:420px;margin:0 auto;padding:4px 12px 4px 16px;border-radius:14px;background:#20242c;color:#fff;' +
      'font:500 0.9375rem/1.35 "Manrope Variable",system-ui,sans-serif;box-shadow:0 8px 24px rgb(0 0 0/24%)';
    note.append(title, button);
    document.body.append(note);
  };
  const start = () =>
    setTimeout(() => {
      for (const link of document.querySelectorAll<HTMLLinkElement>('[data-rel]')) link.rel = link.dataset.rel!;
      const timeout = setTimeout(showFailure, 30_000);
      load()
        .then(() => note.remove())
        .catch((error) => {
          if (hasLeft) return;
          console.error(error);
          showFailure();
        })
        .finally(() => clearTimeout(timeout));
    });
  const frame = document.querySelector<HTMLIFrameElement>('#prerendered:not([hidden]) iframe');
  // Without `moveBefore`, moving an iframe reloads it.
  if (frame && !frame.moveBefore) frame.remove();
  const isFrameReady = () => !frame?.isConnected || frame.dataset.loaded || performance.now() > 3000;
  const check = () => (isFrameReady() ? start() : requestAnimationFrame(check));
  document.hidden ? start() : requestAnimationFrame(check);
}

/** The page's inline script. It loads the entry script, and offers to reload the page if that fails. */
export const inlineScript = (entry: string) =>
  `(${loadEntry})(() => import(${JSON.stringify(entry)}).then(() => window.shown), ${JSON.stringify(failureTexts)})`;
