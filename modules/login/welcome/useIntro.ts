import { Constants } from '@vop/ui-lib';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { loginState } from '../state.ts';

const STEP = 500;

const fadeIn = (value: Animated.Value) => Animated.timing(value, { toValue: 1, duration: 400, useNativeDriver: false });

/** Animates the first welcome view of the process: the logo moves up, then the rest fades in. */
export function useIntro(isWanted: boolean) {
  const [intro] = useState(() => {
    const shouldPlay = isWanted && !loginState.hasPlayedIntro;
    const opacity = () => new Animated.Value(shouldPlay ? 0 : 1);
    return {
      shouldPlay,
      logoOffset: new Animated.Value(shouldPlay ? Constants.screenHeight / 2 - 100 : 0),
      carouselOpacity: opacity(),
      buttonsOpacity: opacity(),
      disclaimerOpacity: opacity(),
    };
  });

  useEffect(() => {
    if (!intro.shouldPlay) return;
    loginState.hasPlayedIntro = true;
    const { logoOffset, carouselOpacity, buttonsOpacity, disclaimerOpacity } = intro;
    const moveUp = Animated.timing(logoOffset, { toValue: 0, duration: STEP, useNativeDriver: false });
    const rest = [carouselOpacity, buttonsOpacity, disclaimerOpacity];
    Animated.stagger(STEP, [moveUp, ...rest.map(fadeIn)]).start(({ finished }) => {
      if (finished) return;
      // An invite or a loader has replaced the logo, which stops the whole animation.
      logoOffset.setValue(0);
      for (const opacity of rest) opacity.setValue(1);
    });
  }, [intro]);

  return intro;
}
