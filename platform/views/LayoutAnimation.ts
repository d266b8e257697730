/*
 * Passes React Native's presets and config builders through for the web, while the calls that
 * would animate only schedule their callback.
 */
import { LayoutAnimation as WebLayoutAnimation } from 'react-native';

const { create, Presets, Types, Properties } = WebLayoutAnimation;

/** Browsers don't animate layout changes, but `onEnd` is still called after the duration. */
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
  // Uses the local `configureNext`, so `onEnd` comes after the preset's own duration.
  easeInEaseOut: (onEnd) => configureNext(Presets.easeInEaseOut, onEnd),
  spring: (onEnd) => configureNext(Presets.spring, onEnd),
};
