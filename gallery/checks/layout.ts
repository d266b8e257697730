const painted = 'img, svg, canvas, video, input, textarea';
const isClear = (color: string) => /^rgba\(.*, 0\)$/.test(color);
const isOut = (box: DOMRect, edges: DOMRect, leeway: number) =>
  box.width > 0 && box.height > 0 && (box.left < edges.left - leeway || box.right > edges.right + leeway);

const ownTexts = (element: Element) =>
  [...element.childNodes].filter((node) => node instanceof Text).filter(({ data }) => data.trim());

/** The lines on which a part of a text stands, by default all of it. */
function linesOfText(text: Text, start = 0, end = text.length): DOMRect[] {
  const range = document.createRange();
  range.setStart(text, start);
  range.setEnd(text, end);
  return [...range.getClientRects()];
}

/** The lines of the element's own text. */
const linesOf = (element: Element) => ownTexts(element).flatMap((text) => linesOfText(text));

/** Has a shape of its own: an area that only takes presses may reach over the edge. */
function isSeen(element: Element) {
  const { backgroundColor, backgroundImage, borderInlineStartWidth, borderInlineStartColor } =
    getComputedStyle(element);
  const hasBorder = Number.parseFloat(borderInlineStartWidth) > 0 && !isClear(borderInlineStartColor);
  return element.matches(painted) || hasBorder || backgroundImage !== 'none' || !isClear(backgroundColor);
}

/** The outermost visible elements that stick out of the frame at a side, unless something inside the frame hides it. */
export function findOverflow(frame: Element): Element[] {
  const edges = frame.getBoundingClientRect();
  const look = (parent: Element): Element[] =>
    [...parent.children].flatMap((element) => {
      if (isSeen(element) && isOut(element.getBoundingClientRect(), edges, 1)) return [element];
      if (getComputedStyle(element).overflowX !== 'visible') return [];
      // The space at which a line wraps may hang over the edge.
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
  // The blank at which a line wraps hangs over the edge.
  const lines = linesOf(text).filter(({ width, height }) => width > height / 4);
  return sides.some(({ overflow, start, end }) => {
    for (let element: Element | null = text; element && !element.matches('.frame'); element = element.parentElement) {
      const style = getComputedStyle(element);
      // What is reached by scrolling is not cut, and what ends in an ellipsis says so.
      if (/auto|scroll/.test(style[overflow]) || endsInEllipsis(style)) return false;
      if (style[overflow] === 'visible') continue;
      const box = element.getBoundingClientRect();
      // Only for screen readers.
      if (box.width <= 1 || box.height <= 1) return false;
      const visibleShares = lines.map(
        (line) =>
          Math.max(0, Math.min(line[end], box[end]) - Math.max(line[start], box[start])) / (line[end] - line[start]),
      );
      // A letter's box is higher than its ink. A text that is hidden as a whole is hidden on purpose.
      if (visibleShares.some((share) => share < 0.8) && visibleShares.some((share) => share > 0)) return true;
    }
    return false;
  });
}

/** Texts of which a part cannot be seen, without an ellipsis to say so. */
export const findCutTexts = (frame: Element): Element[] =>
  [...frame.querySelectorAll('*')].filter((element) =>
    element instanceof HTMLInputElement
      ? element.scrollWidth > element.clientWidth + 1 && !endsInEllipsis(getComputedStyle(element))
      : isCut(element),
  );

function isTorn(text: Text): boolean {
  const words = text.data.matchAll(/[\p{L}\p{M}\u2011]+/gu);
  return [...words].some(({ index, 0: word }) => linesOfText(text, index, index + word.length).length > 1);
}

/** Texts with a word that stands on two lines. The browser also takes a word before an ellipsis apart. */
export const findTornTexts = (frame: Element): Element[] =>
  [...frame.querySelectorAll('*')].filter(
    (element) => ownTexts(element).some(isTorn) && !endsInEllipsis(getComputedStyle(element)),
  );
