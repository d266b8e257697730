import { getContrast } from '@vop/controls/color';
import { createElement as h, type ReactElement } from 'react';
import { readable } from './colors.ts';
import type { Layout, LogoDesign } from './design.ts';
import { fonts, spareFamily } from './fonts.ts';
import { lineHeight, type NameBlock, setName } from './nameBlock.ts';

// Calls in place of JSX: the end-to-end tests load this file through a runner that gives JSX a meaning of its own.

/** A shape of an icon, drawn on a square of 24. */
export type IconNode = [tag: string, attributes: Record<string, string | number>];

interface Size {
  width: number;
  height: number;
}

/** All places are measured from the middle of the picture. */
type Point = [x: number, y: number];

interface Drawing {
  design: LogoDesign;
  icon: IconNode[];
  /** The most that icon and name may take together. */
  room: Size;
}

export const iconShapes = (icon: IconNode[]) => icon.map(([tag, attributes], key) => h(tag, { ...attributes, key }));

/** Whether a name is read from the right, where its icon then stands. */
const readsFromRight = /^\P{L}*[\p{Script=Hebrew}\p{Script=Arabic}]/u;

function drawIcon({ design, icon }: Drawing, [x, y]: Point, size: number, color: string) {
  return h(
    'g',
    {
      key: 'icon',
      transform: `translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})`,
      fill: 'none',
      stroke: color,
      strokeWidth: fonts[design.font].stroke,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    iconShapes(icon),
  );
}

/** Sets the lines around a middle height. Capitals count for it, tails below the line do not. */
function drawName(
  { design }: Drawing,
  { lines, size, height }: NameBlock,
  [x, y]: Point,
  color: string,
  textAnchor: 'start' | 'middle' | 'end' = 'middle',
) {
  const { family, weight, cap } = fonts[design.font];
  const firstLine = y - height / 2 + cap * size;
  return h(
    'g',
    {
      key: 'name',
      fill: color,
      textAnchor,
      fontFamily: `${family}, ${spareFamily}, sans-serif`,
      fontWeight: weight,
      fontSize: size,
    },
    lines.map((line, index) =>
      h('text', { key: index, x, y: firstLine + index * lineHeight(design.font) * size }, line),
    ),
  );
}

/** A filled square with the icon, or with the first letter of a name that has none. */
function drawTile(drawing: Drawing, x: number, size: number, rounding: number) {
  const { design, icon } = drawing;
  const { paper, ink, accent } = design.colors;
  const color = readable(accent, paper, ink);
  const [letter = ''] = design.name.trim();
  const block = setName(letter, design.font, ({ height }) => (0.5 * size) / height);
  const square = { x: x - size / 2, y: -size / 2, width: size, height: size, rx: rounding * size };
  return [
    h('rect', { key: 'tile', ...square, fill: accent }),
    icon.length > 0 ? drawIcon(drawing, [x, 0], 0.68 * size, color) : drawName(drawing, block, [x, 0], color),
  ];
}

const drawings: Record<Layout, (drawing: Drawing) => ReactElement[]> = {
  row(drawing) {
    const { design, room } = drawing;
    // This and `tileOf` are in units of the letters' size.
    const gap = 0.38;
    const tileOf = (blockHeight: number) => Math.max(1.6, 1.12 * blockHeight);
    const block = setName(design.name, design.font, ({ width, height }) =>
      Math.min(210, room.width / (tileOf(height) + gap + width), 480 / tileOf(height)),
    );
    const tile = tileOf(block.height / block.size) * block.size;
    const side = readsFromRight.test(design.name) ? -1 : 1;
    const start = (-side * (tile + gap * block.size + block.width)) / 2;
    const nameStart = start + side * (tile + gap * block.size);
    return [
      ...drawTile(drawing, start + (side * tile) / 2, tile, 0.26),
      drawName(drawing, block, [nameStart, 0], design.colors.ink, side > 0 ? 'start' : 'end'),
    ];
  },

  stack(drawing) {
    const { design, room } = drawing;
    const icon = 280;
    const gap = 52;
    const block = setName(design.name, design.font, ({ width, height }) =>
      Math.min(220, room.width / width, (room.height - icon - gap) / height),
    );
    const top = -(icon + gap + block.height) / 2;
    return [
      drawIcon(drawing, [0, top + icon / 2], icon, design.colors.accent),
      drawName(drawing, block, [0, -top - block.height / 2], design.colors.ink),
    ];
  },

  badge(drawing) {
    const { name, font, colors } = drawing.design;
    const { ink, accent, paper } = colors;
    const usesInk = getContrast(ink, accent) >= 3;
    const ground = usesInk ? ink : accent;
    const light = readable(ground, paper, ink);
    const hasIcon = drawing.icon.length > 0;
    const icon = hasIcon ? 230 : 0;
    const gap = hasIcon ? 30 : 0;
    const block = setName(name, font, ({ width, height }) =>
      hasIcon ? Math.min(170, 490 / width, 180 / height) : Math.min(360, 540 / width, 330 / height),
    );
    // The circle is narrow below, where the name stands.
    const top = -(icon + gap + block.height) / 2 - (hasIcon ? 18 : 0);
    return [
      h('circle', { key: 'ground', r: 350, fill: ground }),
      h('circle', { key: 'ring', r: 326, fill: 'none', stroke: light, strokeWidth: 5 }),
      drawIcon(drawing, [0, top + icon / 2], icon, usesInk ? accent : light),
      drawName(drawing, block, [0, top + icon + gap + block.height / 2], light),
    ];
  },

  /** Between two lines, as on a sign. */
  text(drawing) {
    const { design, room } = drawing;
    const air = 0.54;
    const block = setName(design.name, design.font, ({ width, height }) =>
      Math.min(300, room.width / width, room.height / (height + 2 * air)),
    );
    const line = { width: Math.max(block.width, block.height), height: Math.max(8, 0.07 * block.size) };
    const place = { x: -line.width / 2, rx: line.height / 2, fill: design.colors.accent };
    const distance = block.height / 2 + air * block.size;
    return [
      drawName(drawing, block, [0, 0], design.colors.ink),
      ...[-distance, distance].map((y) => h('rect', { key: y, ...line, ...place, y: y - line.height / 2 })),
    ];
  },
};

const picture = ({ width, height }: Size, ground: string | null, content: ReactElement[]) =>
  h(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}` },
    ground && h('rect', { width, height, fill: ground }),
    h('g', { transform: `translate(${width / 2} ${height / 2})` }, content),
  );

const wide = { width: 1000, height: 600 };

/** The logo. Without a ground it can lie on anything of a like colour. */
export function logoElement(
  design: LogoDesign,
  icon: IconNode[],
  ground: string | null = design.colors.paper,
): ReactElement {
  const layout = icon.length > 0 || design.layout === 'badge' ? design.layout : 'text';
  return picture({ width: 1200, height: 800 }, ground, drawings[layout]({ design, icon, room: wide }));
}

/** Icon and name on a narrow card, where the letters are still large enough to judge. */
export function portraitElement(design: LogoDesign, icon: IconNode[]): ReactElement {
  const drawing = { design, icon, room: { width: 520, height: 700 } };
  return picture(
    { width: 600, height: 900 },
    design.colors.paper,
    drawings[icon.length > 0 ? 'stack' : 'text'](drawing),
  );
}

/** The icon alone, on a square to its edges. */
export const tileElement = (design: LogoDesign, icon: IconNode[]): ReactElement =>
  picture({ width: 1000, height: 1000 }, null, drawTile({ design, icon, room: wide }, 0, 1000, 0));
