import { memoize } from 'es-toolkit';
import { Easing } from 'react-native';
import type { AnimationTemplate } from '../assets/animations/index.ts';
import { colorComponents } from '../assets/animations/lottie.ts';

export interface AnimationProps {
  source: AnimationTemplate;
  /** How far to play, from 0 to 1. Defaults to the end. */
  progress?: number;
  loop?: boolean;
  /** The length of one run, in milliseconds. */
  duration?: number;
  easing?: (share: number) => number;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** Replaces the template's color, or both of its colors. */
  color?: string | readonly (string | null | undefined)[];
}

/** Combines the template's defaults with the component's props. */
export function getAnimationProps({ source: { config }, progress, easing = Easing.linear, ...props }: AnimationProps) {
  return {
    toValue: progress ?? 1,
    duration: props.duration ?? config.duration ?? 500,
    easing,
    loop: props.loop ?? config.loop ?? false,
    width: props.width ?? config.width,
    height: props.height ?? config.height,
  };
}

// The player restarts with every new object, so equal animations must be the same object.
const parse = memoize((text: string): object => JSON.parse(text));

/** Returns the animation for the platform's player, with colors filled in. */
export function generateSource({ source: { config, template }, color }: Pick<AnimationProps, 'source' | 'color'>) {
  const [given, own] = [color, config.color].map((colors) => [colors ?? []].flat());
  const text = template.replace(/\[COLOR([12]?)\]/g, (_, place: string) => {
    const index = place === '2' ? 1 : 0;
    return JSON.stringify(colorComponents(given?.[index] ?? own?.[index] ?? 'black'));
  });
  return parse(text);
}
