import { flushSync } from 'react-dom';

/**
 * Inlined into the page, so it can't use anything from outside its own body. Shows the prerendered question, unless this
 * device has a logo that isn't saved yet, or the surrounding app uses another language than the browser.
 */
export function showFirstQuestion() {
  const language = window.frameElement?.getAttribute('lang') || navigator.language;
  const { logoUrl } = JSON.parse(document.querySelector<HTMLMetaElement>('meta[name=opening]')!.content);
  if (localStorage.getItem(logoUrl) || language.slice(0, 2) !== navigator.language.slice(0, 2)) return;
  const root = document.getElementById('root')!;
  root.replaceChildren(document.querySelector('template')!.content);

  const form = root.querySelector('form')!;
  const field = form.querySelector('input')!;
  const button = form.querySelector('button')!;
  // If the page's script fails to load, the user reloads the page. This keeps what they typed.
  field.value = sessionStorage.getItem(logoUrl) ?? '';
  form.oninput = () => {
    sessionStorage.setItem(logoUrl, field.value);
    button.disabled = !field.value.trim();
  };
  button.disabled = !field.value.trim();
  form.onsubmit = (event) => {
    event.preventDefault();
    button.disabled = true;
    button.ariaBusy = 'true';
    form.dataset.sent = field.value;
  };
}

/** Hands the visible question over to React. Submits it if the user has already pressed "Next". */
export function takeOver(form: HTMLFormElement, logoUrl: string, hydrate: () => void) {
  form.oninput = null;
  form.onsubmit = null;
  sessionStorage.removeItem(logoUrl);
  // React expects the button as it was prerendered.
  const button = form.querySelector('button')!;
  button.disabled = true;
  button.ariaBusy = null;
  // Synchronously, because React would miss what the user types in the meantime.
  flushSync(hydrate);
  if (form.dataset.sent === form.querySelector('input')!.value) form.requestSubmit();
}
