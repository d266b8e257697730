import { LayoutAnimation as WebLayoutAnimation } from 'react-native';

const { create, Presets, Types, Properties } = WebLayoutAnimation;

/** In a browser nothing moves, but `onEnd` is called after the same time as on a phone. */
const configureNext: typeof WebLayoutAnimation.configureNext = (config, onEnd) => {
  if (onEnd) setTimeout(onEnd, config.duration);
};

export const LayoutAnimation: Pick<
  typeof WebLayoutAnimation,
  'configureNext' | 'create' | 'Presets' | 'Types' | 'Properties' | 'easeInEaseOut' | 'spring'
> = {
  configureNext,
  create,
  Presets,
  Types,
  Properties,
  easeInEaseOut: (onEnd) => configureNext(Presets.easeInEaseOut, onEnd),
  spring: (onEnd) => configureNext(Presets.spring, onEnd),
};
