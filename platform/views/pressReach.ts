import { hasPage } from '../base/host.ts';

/** The least width and height, around its middle, in which a control answers to a thumb. */
const REACH = 44;

/** A finger that moves less is at rest. */
const SLIP = 10;

/** Parts of a stepper or a radio group, which the keyboard reaches as a whole. */
const FOR_FINGERS = '[tabindex="-1"]:is([role="button"], [role="radio"]):not([aria-disabled="true"])';
const PRESSABLE = `[tabindex="0"], a[href], input[type="checkbox"], ${FOR_FINGERS}`;
/** An area that no key reaches and that has no role, such as a whole video, is no control. */
const TAKES_PRESSES = `${PRESSABLE}, [tabindex][role], [aria-disabled="true"], input, textarea, select`;

/** The control that a press was meant for and missed: the nearest one, unless the press hit another. */
function findMissed(target: Element, { clientX, clientY }: Pick<MouseEvent, 'clientX' | 'clientY'>) {
  let nearest: Element | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const control of (target.closest(TAKES_PRESSES) ?? document).querySelectorAll(PRESSABLE)) {
    const { left, top, width, height } = control.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    const [across, down] = [Math.abs(clientX - x), Math.abs(clientY - y)];
    const isInReach = across <= Math.max(width, REACH) / 2 && down <= Math.max(height, REACH) / 2;
    const distance = Math.hypot(Math.max(across - width / 2, 0), Math.max(down - height / 2, 0));
    // Prefer a stepper's button to the stepper around it.
    const isNearer = distance < least || nearest?.contains(control);
    if (!isInReach || !isNearer || control.contains(target)) continue;
    // Another screen or a dialog may lie over the control.
    if (!control.contains(document.elementFromPoint(x, y))) continue;
    nearest = control;
    least = distance;
  }
  return nearest;
}

/** The control on which the press began that is under way, and where the finger or mouse was. */
let begun: { control: Element | null; clientX: number; clientY: number } | undefined;

function begin({ isTrusted, target, clientX, clientY }: PointerEvent) {
  if (!isTrusted || !(target instanceof Element)) return;
  const control = findMissed(target, { clientX, clientY }) ?? target.closest(PRESSABLE);
  begun = { control, clientX, clientY };
}

function passOn(event: MouseEvent | TouchEvent) {
  // What the code sends itself is meant as it is, and so is a press by a key, which has no place.
  const isByKey = event.type === 'click' && event.detail === 0;
  if (!event.isTrusted || isByKey || !begun?.control || !(event.target instanceof Element)) return;

  const { control } = begun;
  if (control.contains(event.target) || !control.isConnected) return;
  if (event instanceof MouseEvent) {
    // A bar or a picture that comes in above takes the control from under a resting finger, which presses it all the same.
    const isResting = Math.hypot(event.clientX - begun.clientX, event.clientY - begun.clientY) < SLIP;
    // A finger that has slid to a control does not press it.
    if (!isResting && findMissed(event.target, event) !== control) return;
  }
  event.stopImmediatePropagation();
  const copy: Event = Reflect.construct(event.constructor, [event.type, event]);
  if (!control.dispatchEvent(copy)) event.preventDefault();
}

let watching = false;

/** Lets every control of the page be hit by a thumb, however small it is drawn, and though it moves meanwhile. */
export function reachSmallControls(): void {
  if (watching || !hasPage()) return;
  watching = true;
  window.addEventListener('pointerdown', begin, true);
  for (const type of ['touchstart', 'mousedown', 'click'] as const) window.addEventListener(type, passOn, true);
}
