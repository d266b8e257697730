import { LayoutAnimation as WebLayoutAnimation } from 'react-native';

const { create, Presets, Types, Properties } = WebLayoutAnimation;

/** Nothing moves here, but whoever waits for the end hears of it when a phone would report it. */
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
