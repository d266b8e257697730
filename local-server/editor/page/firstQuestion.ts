import { flushSync } from 'react-dom';

/**
 * Runs within the page before its script is there, and so can use nothing from outside. Shows the question that came with
 * the page, unless the history has another step or an app around the page speaks another language than the browser.
 */
export function showFirstQuestion() {
  const language = window.frameElement?.getAttribute('lang') || navigator.language;
  if (history.state || language.slice(0, 2) !== navigator.language.slice(0, 2)) return;
  const root = document.getElementById('root')!;
  const spinner = root.firstElementChild!;
  root.replaceChildren(document.querySelector('template')!.content);
  // An app can lay its history into the page while that opens.
  window.onpopstate = ({ state }) => state && root.replaceChildren(spinner);

  const form = root.querySelector('form')!;
  const field = form.querySelector('input')!;
  const button = form.querySelector('button')!;
  // Its script may never come, and then the page is loaded anew.
  field.value = sessionStorage.getItem('typed') ?? '';
  form.oninput = () => {
    sessionStorage.setItem('typed', field.value);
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

/** Lets React take over the question that is shown, and answers a press on "Next" that came before. */
export function takeOver(form: HTMLFormElement, hydrate: () => void) {
  window.onpopstate = null;
  form.oninput = null;
  form.onsubmit = null;
  sessionStorage.removeItem('typed');
  // As it was drawn, which React relies on.
  const button = form.querySelector('button')!;
  button.disabled = true;
  button.ariaBusy = null;
  // At once: React would miss a letter that is typed meanwhile.
  flushSync(hydrate);
  if (form.dataset.sent === form.querySelector('input')!.value) form.requestSubmit();
}
