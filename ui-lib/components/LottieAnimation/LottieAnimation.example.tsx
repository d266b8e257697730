/*
 * Shows the bundled animations side by side, either looping or held at the start, the middle or
 * the end.
 */
import { Assets, Spacings, Text, View } from '@vop/controls';
import type { AnimationTemplate } from '../../assets/animations/index.ts';
import { LottieAnimation } from './LottieAnimation.tsx';

const { star, outlinedStarBlack, ...templates } = Assets.animations;

/**
 * Without `progress`, the animations loop and no duration is passed. With one, a duration of 0
 * makes each jump straight to that point and stay there.
 */
const All = ({ progress }: { progress?: number }) => (
  <View row style={{ flexWrap: 'wrap', gap: Spacings.s4 }}>
    {Object.entries<AnimationTemplate>(templates).map(([name, source]) => (
      <View key={name} center style={{ maxWidth: 300, overflow: 'hidden', backgroundColor: '#9fb0c8' }}>
        <LottieAnimation
          source={source}
          loop={progress === undefined}
          progress={progress}
          duration={progress === undefined ? undefined : 0}
        />
        <Text subtext>{name}</Text>
      </View>
    ))}
  </View>
);

export const Playing = () => <All />;
export const AtStart = () => <All progress={0} />;
export const Halfway = () => <All progress={0.5} />;
export const AtEnd = () => <All progress={1} />;
