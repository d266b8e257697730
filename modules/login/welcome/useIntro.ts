import { Constants } from '@vop/ui-lib';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { loginState } from '../state.ts';

const STEP = 500;

const fadeIn = (value: Animated.Value) => Animated.timing(value, { toValue: 1, duration: 400, useNativeDriver: false });

/** Opens the first welcome view of the process: the logo rises, then the rest fades in piece by piece. */
export function useIntro(isWanted: boolean) {
  const [intro] = useState(() => {
    const isDue = isWanted && !loginState.hasPlayedIntro;
    const opacity = () => new Animated.Value(isDue ? 0 : 1);
    return {
      isDue,
      logoOffset: new Animated.Value(isDue ? Constants.screenHeight / 2 - 100 : 0),
      carouselOpacity: opacity(),
      buttonsOpacity: opacity(),
      disclaimerOpacity: opacity(),
    };
  });

  useEffect(() => {
    if (!intro.isDue) return;
    loginState.hasPlayedIntro = true;
    const rise = Animated.timing(intro.logoOffset, { toValue: 0, duration: STEP, useNativeDriver: false });
    const rest = [intro.carouselOpacity, intro.buttonsOpacity, intro.disclaimerOpacity];
    Animated.stagger(STEP, [rise, ...rest.map(fadeIn)]).start();
  }, [intro]);

  return intro;
}
