import { memoize } from 'es-toolkit';
import { Easing } from 'react-native';
import type { AnimationTemplate } from '../assets/animations/index.ts';
import { colorComponents } from '../assets/animations/lottie.ts';

export interface AnimationProps {
  source: AnimationTemplate;
  /** How far to play, from 0 to 1; without it, to the end. */
  progress?: number;
  /** Begin again after each run. */
  loop?: boolean;
  /** Milliseconds of one run. */
  duration?: number;
  easing?: (share: number) => number;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** Replaces the template's colour, or both of its colours. */
  color?: string | readonly (string | null | undefined)[];
}

/** How to play an animation: as its template says, unless the properties say otherwise. */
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

// The player begins anew with each new record, so equal animations have to be the same one.
const parse = memoize((text: string): object => JSON.parse(text));

/** The animation as the platform's player takes it, in the wanted colours. */
export function generateSource({ source: { config, template }, color }: Pick<AnimationProps, 'source' | 'color'>) {
  const [given, own] = [color, config.color].map((colors) => [colors ?? []].flat());
  const text = template.replace(/\[COLOR([12]?)\]/g, (_, place: string) => {
    const index = place === '2' ? 1 : 0;
    return JSON.stringify(colorComponents(given?.[index] ?? own?.[index] ?? 'black'));
  });
  return parse(text);
}
