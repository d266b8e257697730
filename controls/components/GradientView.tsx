/*
 * Paints a gradient behind a view by turning two points into a CSS direction and a percentage for
 * each color. The signs of the differences choose the side or corner, and the points' progress
 * towards it sets the first and last percentage.
 */
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { gradient } from '../foundation/gradient.ts';
import { View, type ViewProps } from './View.tsx';

interface Point {
  x: number;
  y: number;
}

export interface GradientOptions {
  /** (0, 0) is the view's top left corner, (1, 1) the bottom right one. */
  start?: Point;
  end?: Point;
  colors: readonly string[];
}

function background({ start = { x: 0.5, y: 0 }, end = { x: 0.5, y: 1 }, colors }: GradientOptions) {
  const across = Math.sign(end.x - start.x);
  const down = Math.sign(end.y - start.y);
  const direction = [down > 0 ? 'bottom' : down < 0 ? 'top' : '', across > 0 ? 'right' : across < 0 ? 'left' : ''];
  /** How far a point lies along the gradient's diagonal. */
  const progress = ({ x, y }: Point) => {
    // An axis without movement adds 0 and is left out of the divisor. From (1, 0.5) to (0.5, 0.5)
    // only x counts, giving 0 and 0.5, so two colors stand at 0% and 50% towards the left.
    const parts = [across && (across > 0 ? x : 1 - x), down && (down > 0 ? y : 1 - y)];
    // If both points are equal, the 1 avoids a division by zero.
    return (parts[0]! + parts[1]!) / (Math.abs(across) + Math.abs(down) || 1);
  };
  const [from, to] = [progress(start), progress(end)];
  const stops = colors.map((color, index) => {
    // A single color stands at `from`.
    const place = from + ((to - from) * index) / Math.max(colors.length - 1, 1);
    return `${color} ${Math.round(place * 100)}%`;
  });
  return gradient(`to ${direction.join(' ').trim() || 'bottom'}`, stops);
}

export type GradientViewProps = ViewProps & GradientOptions;

function GradientViewView({ start, end, colors, style, ...view }: GradientViewProps) {
  return <View {...view} style={[background({ start, end, colors }), style]} />;
}
GradientViewView.displayName = 'GradientView';

export const GradientView = asBaseComponent(GradientViewView);
