/*
 * Slides a card into place with an animated transform, which a plain Card could not take as a
 * style.
 */
import { Animated } from 'react-native';
import { useAnimatedTo } from '../foundation/presence.ts';
import { AnimatableManager } from './AnimatableManager.ts';
import { Card } from './Card.tsx';
import { Text } from './Text.tsx';

const AnimatedCard = AnimatableManager.getAnimatable(Card);

export function SlidingIn() {
  const shown = useAnimatedTo(1, { duration: 1000 }, 0);
  // Computes (1 - shown) * 100: the offset is 100 at 0, 50 at 0.5 and 0 at 1, where the card
  // rests.
  const translateX = Animated.multiply(Animated.subtract(1, shown), 100);
  return (
    <AnimatedCard style={{ padding: 16, transform: [{ translateX }] }}>
      <Text>Here I am</Text>
    </AnimatedCard>
  );
}
