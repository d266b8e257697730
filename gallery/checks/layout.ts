const painted = 'img, svg, canvas, video, input, textarea';
const isClear = (color: string) => /^rgba\(.*, 0\)$/.test(color);
const isOut = (box: DOMRect, edges: DOMRect, leeway: number) =>
  box.width > 0 && box.height > 0 && (box.left < edges.left - leeway || box.right > edges.right + leeway);

const ownTexts = (element: Element) =>
  [...element.childNodes].filter((node) => node instanceof Text).filter(({ data }) => data.trim());

/** The boxes of a text's lines, or of the lines that a part of it covers. */
function linesOfText(text: Text, start = 0, end = text.length): DOMRect[] {
  const range = document.createRange();
  range.setStart(text, start);
  range.setEnd(text, end);
  return [...range.getClientRects()];
}

/** The boxes of the lines of an element's own text. */
const linesOf = (element: Element) => ownTexts(element).flatMap((text) => linesOfText(text));

/** Whether the element itself is visible. Invisible ones, such as pressable areas, may extend over the edge. */
function isSeen(element: Element) {
  const { backgroundColor, backgroundImage, borderInlineStartWidth, borderInlineStartColor } =
    getComputedStyle(element);
  const hasBorder = Number.parseFloat(borderInlineStartWidth) > 0 && !isClear(borderInlineStartColor);
  return element.matches(painted) || hasBorder || backgroundImage !== 'none' || !isClear(backgroundColor);
}

/** Finds the outermost visible elements that stick out of the frame, unless a parent clips them. */
export function findOverflow(frame: Element): Element[] {
  const edges = frame.getBoundingClientRect();
  const look = (parent: Element): Element[] =>
    [...parent.children].flatMap((element) => {
      if (isSeen(element) && isOut(element.getBoundingClientRect(), edges, 1)) return [element];
      if (getComputedStyle(element).overflowX !== 'visible') return [];
      // The space at the end of a wrapped line may stick out.
      if (linesOf(element).some((line) => isOut(line, edges, line.height / 4))) return [element];
      return look(element);
    });
  return look(frame);
}

const sides = [
  { overflow: 'overflowX', start: 'left', end: 'right' },
  { overflow: 'overflowY', start: 'top', end: 'bottom' },
] as const;

const endsInEllipsis = ({ textOverflow, webkitLineClamp }: CSSStyleDeclaration) =>
  textOverflow === 'ellipsis' || webkitLineClamp !== 'none';

function isCut(text: Element): boolean {
  // Ignores the space at the end of wrapped lines, which sticks out.
  const lines = linesOf(text).filter(({ width, height }) => width > height / 4);
  return sides.some(({ overflow, start, end }) => {
    for (let element: Element | null = text; element && !element.matches('.frame'); element = element.parentElement) {
      const style = getComputedStyle(element);
      // Scrollable text isn't cut off, and an ellipsis makes it obvious.
      if (/auto|scroll/.test(style[overflow]) || endsInEllipsis(style)) return false;
      if (style[overflow] === 'visible') continue;
      const box = element.getBoundingClientRect();
      // Text for screen readers only.
      if (box.width <= 1 || box.height <= 1) return false;
      const visibleShares = lines.map(
        (line) =>
          Math.max(0, Math.min(line[end], box[end]) - Math.max(line[start], box[start])) / (line[end] - line[start]),
      );
      // Allows for some empty space in the box. Completely hidden text is hidden on purpose.
      if (visibleShares.some((share) => share < 0.8) && visibleShares.some((share) => share > 0)) return true;
    }
    return false;
  });
}

/** Finds texts that are cut off without an ellipsis. */
export const findCutTexts = (frame: Element): Element[] =>
  [...frame.querySelectorAll('*')].filter((element) =>
    element instanceof HTMLInputElement
      ? element.scrollWidth > element.clientWidth + 1 && !endsInEllipsis(getComputedStyle(element))
      : isCut(element),
  );

/** Finds texts with an ellipsis that show at most one or two letters. */
export const findLostTexts = (frame: Element): Element[] =>
  [...frame.querySelectorAll('*')].filter((element) => {
    const style = getComputedStyle(element);
    const isShort = element.clientWidth < 2 * Number.parseFloat(style.fontSize);
    return isShort && endsInEllipsis(style) && element.scrollWidth > element.clientWidth;
  });

const fieldsAndIcons = 'input, textarea, :is(button, [role=button], a) :is(img, svg)';

/** How far the element still moves up or down if everything around it is scrolled to its end. */
function remainingScroll(element: Element, direction: 'down' | 'up'): number {
  let distance = 0;
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (!/auto|scroll/.test(getComputedStyle(parent).overflowY)) continue;
    distance += direction === 'down' ? parent.scrollTop : parent.scrollHeight - parent.clientHeight - parent.scrollTop;
  }
  return distance;
}

/** Finds texts, fields and button icons that stay covered by the notch or home indicator, even after scrolling. */
export function findCovered(screen: Element, insets: { top: number; bottom: number }): Element[] {
  const edges = screen.getBoundingClientRect();
  return [...screen.querySelectorAll('*')].filter((element) => {
    const boxes = element.matches(fieldsAndIcons) ? [element.getBoundingClientRect()] : linesOf(element);
    return boxes.some(({ width, top, bottom }) => {
      // Only for screen readers.
      if (width <= 1) return false;
      const above = edges.top + insets.top - top;
      const below = bottom - edges.bottom + insets.bottom;
      return (
        (above > 0 && above > remainingScroll(element, 'down')) || (below > 0 && below > remainingScroll(element, 'up'))
      );
    });
  });
}

function isTorn(text: Text): boolean {
  const words = text.data.matchAll(/[\p{L}\p{M}\u2011]+/gu);
  return [...words].some(({ index, 0: word }) => linesOfText(text, index, index + word.length).length > 1);
}

/** Finds texts with a word that breaks across two lines. Ignores truncated text, where browsers split the last word. */
export const findTornTexts = (frame: Element): Element[] =>
  [...frame.querySelectorAll('*')].filter(
    (element) => ownTexts(element).some(isTorn) && !endsInEllipsis(getComputedStyle(element)),
  );
