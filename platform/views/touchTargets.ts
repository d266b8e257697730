import { hasPage } from '../base/host.ts';

/** The minimum width and height in which a control responds to touches, in pixels. */
const MIN_SIZE = 44;

/** A finger that moves less than this counts as still, in pixels. */
const MAX_DRIFT = 10;

/** Parts of a stepper or a radio group. The keyboard only focuses the whole group. */
const GROUP_PARTS = '[tabindex="-1"]:is([role="button"], [role="radio"]):not([aria-disabled="true"])';
const PRESSABLE = `[tabindex="0"], a[href], input[type="checkbox"], ${GROUP_PARTS}`;
/** Elements that keep the presses they receive. Excludes large areas without a role, such as a whole video. */
const KEEPS_PRESSES = `${PRESSABLE}, [tabindex][role], [aria-disabled="true"], input, textarea, select`;

/** Returns the nearest control that a press just missed, or undefined if the press hit another control. */
function findMissed(target: Element, { clientX, clientY }: Pick<MouseEvent, 'clientX' | 'clientY'>) {
  let nearest: Element | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const control of (target.closest(KEEPS_PRESSES) ?? document).querySelectorAll(PRESSABLE)) {
    const { left, top, width, height } = control.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    const [across, down] = [Math.abs(clientX - x), Math.abs(clientY - y)];
    const isInRange = across <= Math.max(width, MIN_SIZE) / 2 && down <= Math.max(height, MIN_SIZE) / 2;
    const distance = Math.hypot(Math.max(across - width / 2, 0), Math.max(down - height / 2, 0));
    // Prefer a stepper's button to the stepper around it.
    const isNearer = distance < least || nearest?.contains(control);
    if (!isInRange || !isNearer || control.contains(target)) continue;
    // Another screen or a dialog may lie over the control.
    if (!control.contains(document.elementFromPoint(x, y))) continue;
    nearest = control;
    least = distance;
  }
  return nearest;
}

/** Where the current press began, and the control that it is meant for. */
let press: { control: Element | null; clientX: number; clientY: number } | undefined;

function onPointerDown({ isTrusted, target, clientX, clientY }: PointerEvent) {
  if (!isTrusted || !(target instanceof Element)) return;
  const control = findMissed(target, { clientX, clientY }) ?? target.closest(PRESSABLE);
  press = { control, clientX, clientY };
}

function redirect(event: MouseEvent | TouchEvent) {
  // Ignores events from scripts, and clicks by keyboard, which have no position.
  const isByKey = event.type === 'click' && event.detail === 0;
  if (!event.isTrusted || isByKey || !press?.control || !(event.target instanceof Element)) return;

  const { control } = press;
  if (control.contains(event.target) || !control.isConnected) return;
  if (event instanceof MouseEvent) {
    // If new content moves the control away from under a still finger, the press still counts.
    const isStill = Math.hypot(event.clientX - press.clientX, event.clientY - press.clientY) < MAX_DRIFT;
    // A finger that has moved away doesn't press the control.
    if (!isStill && findMissed(event.target, event) !== control) return;
  }
  event.stopImmediatePropagation();
  const copy: Event = Reflect.construct(event.constructor, [event.type, event]);
  if (!control.dispatchEvent(copy)) event.preventDefault();
}

let watching = false;

/** Makes small controls easier to hit. A press counts if it is right beside one, or if the control moves meanwhile. */
export function enlargeTouchTargets(): void {
  if (watching || !hasPage()) return;
  watching = true;
  window.addEventListener('pointerdown', onPointerDown, true);
  for (const type of ['touchstart', 'mousedown', 'click'] as const) window.addEventListener(type, redirect, true);
}
