import { Assets, TouchableOpacity, View } from '@vop/controls';
import { VectorAnimation } from '@vop/platform';
import { range } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

export interface AnimatedFeedbackProps {
  /** Called on every press with a rating from 1 to 5. */
  onChangeRating?(rating: number): void;
  /** How long a star takes to fill, in milliseconds. */
  duration?: number;
  starSize?: number;
}

const STARS = 5;
/** How much later each next star starts to fill, in milliseconds. */
const STAR_DELAY = 40;

interface FeedbackStarProps {
  index: number;
  rating: number;
  duration: number;
  size: number;
}

/** Fills with a delay when the rating reaches it, and empties immediately when the rating drops below it. */
function FeedbackStar({ index, rating, duration, size }: FeedbackStarProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const previous = useRef(0);

  useEffect(() => {
    const wasFull = previous.current >= index;
    const delay = STAR_DELAY * (index - 1 - previous.current);
    previous.current = rating;
    if (rating < index) progress.setValue(0);
    else if (!wasFull) Animated.timing(progress, { toValue: 1, duration, delay, useNativeDriver: false }).start();
  }, [rating, index, duration, progress]);
  useEffect(() => () => progress.stopAnimation(), [progress]);

  return <VectorAnimation source={Assets.animations.star} progress={progress} style={{ width: size, height: size }} />;
}

export function AnimatedFeedback({ onChangeRating, duration = 1300, starSize = 40 }: AnimatedFeedbackProps) {
  const [rating, setRating] = useState(0);
  return (
    <View row role="group">
      {range(1, STARS + 1).map((index) => (
        <TouchableOpacity
          key={index}
          role="button"
          aria-pressed={index <= rating}
          accessibilityLabel={`${index}/${STARS}`}
          activeOpacity={1}
          onPress={() => {
            setRating(index);
            onChangeRating?.(index);
          }}
        >
          <FeedbackStar index={index} rating={rating} duration={duration} size={starSize} />
        </TouchableOpacity>
      ))}
    </View>
  );
}
