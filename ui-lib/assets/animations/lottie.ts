import { Colors } from '@vop/controls';

/**
 * Helpers for writing vector animations in the Lottie (Bodymovin) JSON format. Shapes are SVG paths (absolute M, L, C
 * and Z), times are frames.
 */

type Value = number | readonly number[];
type Keyframe = readonly [time: number, value: Value];
/** A fixed value, or its keyframes. */
type Animatable = Value | { readonly keyframes: readonly Keyframe[]; readonly linear?: boolean };

type Part = { ty: string } & Record<string, unknown>;

interface Transform {
  position?: Animatable;
  rotation?: Animatable;
  /** In percent. */
  scale?: Animatable;
  opacity?: Animatable;
}

interface Timing {
  /** The first frame in which the layer is visible. Defaults to the animation's first. */
  from?: number;
  until?: number;
  /** Index of the sibling layer whose transform also applies to this one. */
  parent?: number;
}

export interface Layer extends Transform, Timing {
  shapes?: readonly Part[];
  /** A nested composition, whose time starts at frame `start`. */
  layers?: readonly Layer[];
  start?: number;
}

export interface Animation {
  version: string;
  frameRate: number;
  frames: readonly [first: number, end: number];
  size: readonly [width: number, height: number];
  layers: readonly Layer[];
  markers?: Readonly<Record<string, number>>;
}

/** A color that the player fills in, or a hex code. */
export type AnimationColor = '[COLOR]' | '[COLOR1]' | '[COLOR2]' | `#${string}`;

export const during = (...keyframes: readonly Keyframe[]): Animatable => ({ keyframes });
export const steadily = (...keyframes: readonly Keyframe[]): Animatable => ({ keyframes, linear: true });

const EASED = { o: { x: [0.4], y: [0] }, i: { x: [0.3], y: [1] } };
const LINEAR = { o: { x: [0.5], y: [0.5] }, i: { x: [0.5], y: [0.5] } };

function property(value: Animatable) {
  if (typeof value !== 'object' || !('keyframes' in value)) return { a: 0, k: value };
  const last = value.keyframes.length - 1;
  const handles = value.linear ? LINEAR : EASED;
  return { a: 1, k: value.keyframes.map(([t, s], index) => ({ t, s: [s].flat(), ...(index < last && handles) })) };
}

function transform({ position = [0, 0], rotation = 0, scale = [100, 100], opacity = 100 }: Transform) {
  return {
    p: property(position),
    a: property([0, 0]),
    r: property(rotation),
    s: property(scale),
    o: property(opacity),
  };
}

/** Returns red, green, blue and alpha from 0 to 1, as the format requires. */
export function colorComponents(color: string): number[] {
  const [red = 0, green = 0, blue = 0] = Array.from(Colors.rgba(color, 1).matchAll(/\d+/g), Number);
  return [...[red, green, blue].map((channel) => Math.round((channel / 255) * 1000) / 1000), 1];
}

const color = (value: AnimationColor) => ({ a: 0, k: value.startsWith('#') ? colorComponents(value) : value });

export const fill = (value: AnimationColor, opacity = 100): Part => ({
  ty: 'fl',
  c: color(value),
  o: property(opacity),
  r: 1,
});

export const stroke = (value: AnimationColor, width: number, opacity = 100): Part => ({
  ty: 'st',
  c: color(value),
  o: property(opacity),
  w: property(width),
  lc: 2,
  lj: 2,
});

/** Shows only the part of a line between two percentages, shifted by an offset in degrees. */
export const trim = (start: Animatable, end: Animatable, offset: Animatable = 0): Part => ({
  ty: 'tm',
  s: property(start),
  e: property(end),
  o: property(offset),
  m: 1,
});

export const circle = (diameter: number, center: Value = [0, 0]): Part => ({
  ty: 'el',
  s: property([diameter, diameter]),
  p: property(center),
  d: 1,
});

export const box = (width: number, height: number, radius = 0, center: Value = [0, 0]): Part => ({
  ty: 'rc',
  s: property([width, height]),
  p: property(center),
  r: property(radius),
  d: 1,
});

export function path(drawing: string): Part {
  const vertices: number[][] = [];
  const incoming: number[][] = [];
  const outgoing: number[][] = [];
  for (const [, command, list = ''] of drawing.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    if (command === 'Z') continue;
    const points = list.match(/-?[\d.]+/g)?.map(Number) ?? [];
    const step = command === 'C' ? 6 : 2;
    for (let at = 0; at < points.length; at += step) {
      const [x = 0, y = 0] = points.slice(at + step - 2, at + step);
      const previous = vertices.at(-1);
      if (command === 'C' && previous) {
        const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = points.slice(at, at + 4);
        outgoing[outgoing.length - 1] = [x1 - previous[0]!, y1 - previous[1]!];
        incoming.push([x2 - x, y2 - y]);
      } else {
        incoming.push([0, 0]);
      }
      vertices.push([x, y]);
      outgoing.push([0, 0]);
    }
  }
  return { ty: 'sh', ks: { a: 0, k: { c: drawing.endsWith('Z'), v: vertices, i: incoming, o: outgoing } } };
}

/** Converts the animation to Lottie JSON with placeholders for colors. */
export function toText({ version, frameRate, frames, size, layers, markers = {} }: Animation): string {
  const [first, end] = frames;
  const [w, h] = size;
  const assets: object[] = [];

  const compile = (list: readonly Layer[]): object[] =>
    list.map(({ shapes, layers: inner, start = 0, from = first, until = end, parent, ...own }, index) => {
      const layer = {
        ddd: 0,
        ind: index + 1,
        ...(parent !== undefined && { parent: parent + 1 }),
        ks: transform(own),
        ip: from,
        op: until,
        st: start,
        sr: 1,
        bm: 0,
      };
      if (inner) {
        const id = `comp_${assets.length}`;
        const asset = { id, layers: [] as object[] };
        assets.push(asset);
        asset.layers = compile(inner);
        return { ...layer, ty: 0, refId: id, w, h };
      }
      if (!shapes) return { ...layer, ty: 3 };
      return { ...layer, ty: 4, shapes: [{ ty: 'gr', it: [...shapes, { ty: 'tr', ...transform({}) }] }] };
    });

  const animation = {
    v: version,
    fr: frameRate,
    ip: first,
    op: end,
    w,
    h,
    ddd: 0,
    layers: compile(layers),
    assets,
    markers: Object.entries(markers).map(([cm, tm]) => ({ cm, tm, dr: 0 })),
  };
  return JSON.stringify(animation).replace(/"(\[COLOR\d?\])"/g, '$1');
}
