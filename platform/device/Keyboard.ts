/*
 * Derives keyboard events from the page's focus and sends them through `DeviceEventEmitter`. The
 * first call of `isVisible` or `addListener` starts watching the focus, and `setShown` then emits
 * an event only if the state changes. `dismiss` just blurs the field, so the hide event comes from
 * the same path.
 */
import { DeviceEventEmitter, type KeyboardEvent, type Keyboard as NativeKeyboard } from 'react-native';
import { hasPage } from '../base/host.ts';
import { device } from './device.ts';
import { settings } from './settings.ts';

const textTypes = ['text', 'email', 'number', 'password', 'search', 'tel', 'url'];
const textField = [
  ...['textarea', '[contenteditable=""]', '[contenteditable="true"]', 'input:not([type])'],
  ...textTypes.map((type) => `input[type=${type}]`),
].join();

export const isTextField = (target: EventTarget | null) => target instanceof Element && target.matches(textField);

let shown = false;
let watching = false;

function setShown(next: boolean) {
  if (next === shown) return;
  shown = next;
  const { width, height: bottom } = device.window;
  // With a window height of 844 and a keyboard height of 300, `screenY` is 544. When hiding, it is
  // 844.
  const height = shown ? (settings.keyboardHeight ?? 0) : 0;
  const event: KeyboardEvent = {
    duration: 0,
    easing: 'keyboard',
    endCoordinates: { screenX: 0, screenY: bottom - height, width, height },
  };
  DeviceEventEmitter.emit(shown ? 'keyboardDidShow' : 'keyboardDidHide', event);
}

/** The keyboard counts as open while a text field has the focus. Moving to another field keeps it open. */
function watch() {
  if (watching || !hasPage()) return;
  watching = true;
  // A field that already has the focus counts as open, without an event.
  shown = isTextField(document.activeElement);
  document.addEventListener('focusin', (event) => setShown(isTextField(event.target)));
  // `relatedTarget` is the element that gets the focus next, or null. Testing `target` instead
  // would report a closed keyboard between two fields.
  document.addEventListener('focusout', (event) => setShown(isTextField(event.relatedTarget)));
}

export const Keyboard: Pick<typeof NativeKeyboard, 'dismiss' | 'addListener' | 'isVisible'> = {
  dismiss() {
    if (hasPage() && isTextField(document.activeElement)) (document.activeElement as HTMLElement).blur();
  },
  isVisible() {
    watch();
    return shown;
  },
  addListener(type, listener) {
    watch();
    return DeviceEventEmitter.addListener(type, listener);
  },
};
