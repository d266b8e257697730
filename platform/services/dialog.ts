import { hasPage } from '../base/host.ts';
import { pageLanguage } from '../device/device.ts';
import { tieLoneLetters } from '../text/lineBreaks.ts';

export interface DialogButton {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

const openDialogs = new Set<HTMLDialogElement>();

export const isDialogOpen = () => openDialogs.size > 0;

const press = (selector: string) => (dialog?: HTMLDialogElement) =>
  dialog?.querySelector<HTMLElement>(selector)?.click();

/** Presses the topmost dialog's cancel button, or its only button. Does nothing if it has neither. */
export const cancelDialog = () => press('button.cancel, button:only-child')([...openDialogs].at(-1));

/** Presses the cancel button of all open dialogs. Dialogs without one stay open. */
export const cancelDialogs = () => [...openDialogs].reverse().forEach(press('button.cancel'));

export function closeDialogs() {
  for (const dialog of openDialogs) close(dialog);
}

function close(dialog: HTMLDialogElement) {
  dialog.close();
  dialog.remove();
  openDialogs.delete(dialog);
  if (!openDialogs.size) document.removeEventListener('keydown', ignoreEscape, true);
}

/** Otherwise, Escape would close a modal below the dialog. */
function ignoreEscape(event: KeyboardEvent) {
  if (event.key === 'Escape') event.preventDefault();
}

const styles = `
.phone-dialog {
  box-sizing: border-box; width: min(312px, calc(100vw - 48px)); max-height: calc(100dvh - 48px); padding: 24px 24px 12px;
  border: 0; border-radius: 20px; background: #fff; color: #1d2129; overflow: auto;
  /* Only visible in contrast themes. */
  outline: 1px solid transparent;
  font: 0.9375rem/1.45 system-ui, sans-serif; box-shadow: 0 12px 40px rgb(0 0 0 / 24%);
}
.phone-dialog * { word-spacing: normal; }
.phone-dialog::backdrop { background: rgb(0 0 0 / 45%); }
.phone-dialog h2 { margin: 0 0 8px; font-size: 1.125rem; line-height: 1.35; font-weight: 600; }
.phone-dialog p { margin: 0 0 8px; color: #4e5765; overflow-wrap: anywhere; white-space: pre-line; }
.phone-dialog div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 8px -12px 0; }
.phone-dialog div.many { flex-direction: column; }
.phone-dialog button {
  min-height: 44px; padding: 0 12px; border: 0; border-radius: 10px; background: none; color: #1f6feb;
  font: 600 0.9375rem/1.35 system-ui, sans-serif; text-align: start; cursor: pointer;
}
.phone-dialog button:active { background: #eef1f5; }
.phone-dialog button.cancel { font-weight: 400; }
.phone-dialog button.destructive { color: #d92d20; }
`;

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text = '', className = '') {
  const created = document.createElement(tag);
  created.textContent = text;
  created.className = className;
  return created;
}

/** Shows a dialog above everything else on the page. Only a button closes it, and `onPress` runs after that. */
export function showDialog(title: string, message: string | undefined, buttons: DialogButton[]) {
  if (!hasPage()) return;
  const dialog = element('dialog', '', 'phone-dialog');
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || message || null;
  if (title && message) dialog.setAttribute('aria-description', message);
  // Prevents a phone's back gesture from closing the dialog.
  dialog.setAttribute('closedby', 'none');
  dialog.tabIndex = -1;
  const row = element('div', '', buttons.length > 2 ? 'many' : '');
  for (const { text = '', style = 'default', onPress } of buttons) {
    const button = element('button', text, style);
    button.onclick = () => {
      close(dialog);
      onPress?.();
    };
    row.append(button);
  }
  dialog.append(element('style', styles));
  if (title) dialog.append(element('h2', tieLoneLetters(title, pageLanguage)));
  if (message) dialog.append(element('p', tieLoneLetters(message, pageLanguage)));
  dialog.append(row);

  if (!openDialogs.size) document.addEventListener('keydown', ignoreEscape, true);
  openDialogs.add(dialog);
  document.body.append(dialog);
  dialog.showModal();
  // Otherwise, the first button has the focus, and a held Enter key presses it before anyone has read the message.
  dialog.focus();
}
