import { getContrast } from '@vop/controls/color';
import { createElement as h, type ReactElement } from 'react';
import { readable } from './colors.ts';
import { type Layout, type LogoDesign, layoutFor } from './design.ts';
import { fonts } from './fonts.ts';
import type { IconNode } from './icons.ts';
import { fitName, type Lettering, type Letters, type SizedBlock, sizeBlock } from './lettering/nameBlock.ts';

// No JSX, because the end-to-end tests load this file with Playwright, which compiles JSX differently.

interface Size {
  width: number;
  height: number;
}

/** Relative to the center of the picture. */
type Point = [x: number, y: number];

interface Drawing {
  design: LogoDesign;
  icon: IconNode[];
  letters: Letters;
  /** The icon's line width, which matches the font. */
  stroke: number;
  /** Whether the name is right-to-left, which puts the icon on the right. */
  readsFromRight: boolean;
  /** The maximum size of icon and name together. */
  room: Size;
}

export const iconShapes = (icon: IconNode[]) => icon.map(([tag, attributes], key) => h(tag, { ...attributes, key }));

function drawIcon({ icon, stroke }: Drawing, [x, y]: Point, size: number, color: string) {
  return h(
    'g',
    {
      key: 'icon',
      transform: `translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})`,
      fill: 'none',
      stroke: color,
      strokeWidth: stroke,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    iconShapes(icon),
  );
}

const anchors = { start: 0, middle: 0.5, end: 1 };

/** Draws the lines, vertically centered on the point. `anchor` aligns them horizontally. */
function drawName({ lines, scale, height }: SizedBlock, [x, y]: Point, color: string, anchor: keyof typeof anchors) {
  return h(
    'g',
    { key: 'name', fill: color },
    lines.map(({ path, width, base }, index) => {
      const left = x - anchors[anchor] * width * scale;
      const transform = `translate(${left} ${y - height / 2 + base * scale}) scale(${scale})`;
      return h('path', { key: index, transform, d: path });
    }),
  );
}

/** A filled square with the icon, or with the name's first letter if there is none. */
function drawTile(drawing: Drawing, x: number, size: number, radius: number) {
  const { design, icon, letters } = drawing;
  const { paper, ink, accent } = design.colors;
  const color = readable(accent, paper, ink);
  const initial = sizeBlock(letters.initial, ({ width, height }) => size * Math.min(0.5 / height, 0.7 / width));
  const square = { x: x - size / 2, y: -size / 2, width: size, height: size, rx: radius * size };
  return [
    h('rect', { key: 'tile', ...square, fill: accent }),
    icon.length > 0 ? drawIcon(drawing, [x, 0], 0.68 * size, color) : drawName(initial, [x, 0], color, 'middle'),
  ];
}

const drawings: Record<Layout, (drawing: Drawing) => ReactElement[]> = {
  row(drawing) {
    const { design, room, letters } = drawing;
    // Relative to the font size, like `tileOf`.
    const gap = 0.38;
    const tileOf = (blockHeight: number) => Math.max(1.6, 1.12 * blockHeight);
    const block = fitName(letters, ({ width, height }) =>
      Math.min(210, room.width / (tileOf(height) + gap + width), 480 / tileOf(height)),
    );
    const tile = tileOf(block.height / block.size) * block.size;
    const side = drawing.readsFromRight ? -1 : 1;
    const start = (-side * (tile + gap * block.size + block.width)) / 2;
    const nameStart = start + side * (tile + gap * block.size);
    return [
      ...drawTile(drawing, start + (side * tile) / 2, tile, 0.26),
      drawName(block, [nameStart, 0], design.colors.ink, side > 0 ? 'start' : 'end'),
    ];
  },

  stack(drawing) {
    const { design, room, letters } = drawing;
    const icon = 280;
    const gap = 52;
    const block = fitName(letters, ({ width, height }) =>
      Math.min(220, room.width / width, (room.height - icon - gap) / height),
    );
    const top = -(icon + gap + block.height) / 2;
    return [
      drawIcon(drawing, [0, top + icon / 2], icon, design.colors.accent),
      drawName(block, [0, -top - block.height / 2], design.colors.ink, 'middle'),
    ];
  },

  badge(drawing) {
    const { letters } = drawing;
    const { ink, accent, paper } = drawing.design.colors;
    const usesInk = getContrast(ink, accent) >= 3;
    const background = usesInk ? ink : accent;
    const light = readable(background, paper, ink);
    const hasIcon = drawing.icon.length > 0;
    const icon = hasIcon ? 230 : 0;
    const gap = hasIcon ? 30 : 0;
    const block = fitName(letters, ({ width, height }) =>
      hasIcon ? Math.min(170, 490 / width, 180 / height) : Math.min(360, 540 / width, 330 / height),
    );
    // Moved up, because the circle is narrower at the bottom, where the name is.
    const top = -(icon + gap + block.height) / 2 - (hasIcon ? 18 : 0);
    return [
      h('circle', { key: 'background', r: 350, fill: background }),
      h('circle', { key: 'ring', r: 326, fill: 'none', stroke: light, strokeWidth: 5 }),
      drawIcon(drawing, [0, top + icon / 2], icon, usesInk ? accent : light),
      drawName(block, [0, top + icon + gap + block.height / 2], light, 'middle'),
    ];
  },

  /** The name between two lines, as on a sign. */
  text(drawing) {
    const { design, room, letters } = drawing;
    const spacing = 0.54;
    const block = fitName(letters, ({ width, height }) =>
      Math.min(300, room.width / width, room.height / (height + 2 * spacing)),
    );
    const line = { width: Math.max(block.width, block.height), height: Math.max(8, 0.07 * block.size) };
    const place = { x: -line.width / 2, rx: line.height / 2, fill: design.colors.accent };
    const distance = block.height / 2 + spacing * block.size;
    return [
      drawName(block, [0, 0], design.colors.ink, 'middle'),
      ...[-distance, distance].map((y) => h('rect', { key: y, ...line, ...place, y: y - line.height / 2 })),
    ];
  },
};

const picture = ({ width, height }: Size, background: string | null, content: ReactElement[]) =>
  h(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}` },
    background && h('rect', { width, height, fill: background }),
    h('g', { transform: `translate(${width / 2} ${height / 2})` }, content),
  );

const landscape = { width: 1000, height: 600 };

export interface LogoParts {
  design: LogoDesign;
  /** The shapes of the design's icon, or none for a name alone. */
  icon: IconNode[];
  /** The design's name as paths. */
  lettering: Lettering;
}

function prepare({ design, icon, lettering }: LogoParts, room: Size): Drawing {
  const { readsFromRight, looks, lookOf } = lettering;
  const look = lookOf[design.font];
  return { design, icon, room, readsFromRight, letters: looks[look]!, stroke: fonts[look].stroke };
}

/** The logo. Transparent if `background` is null. */
export function logoElement(parts: LogoParts, background: string | null = parts.design.colors.paper): ReactElement {
  const { design, icon } = parts;
  const layout = icon.length > 0 ? design.layout : layoutFor(false, design.layout);
  return picture({ width: 1200, height: 800 }, background, drawings[layout](prepare(parts, landscape)));
}

/** The logo in portrait format, which has room for larger letters when two logos are side by side. */
export function portraitElement(parts: LogoParts): ReactElement {
  const draw = drawings[parts.icon.length > 0 ? 'stack' : 'text'];
  const content = draw(prepare(parts, { width: 520, height: 700 }));
  return picture({ width: 600, height: 900 }, parts.design.colors.paper, content);
}

/** The icon or the first letter on a filled square. */
export const tileElement = (parts: LogoParts): ReactElement =>
  picture({ width: 1000, height: 1000 }, null, drawTile(prepare(parts, landscape), 0, 1000, 0));
