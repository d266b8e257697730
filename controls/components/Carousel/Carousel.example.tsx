/*
 * Shows the same three colored pages in a plain, a looping and a self-playing carousel, and in one
 * that starts further on.
 */
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { Carousel, type CarouselProps } from './Carousel.tsx';

const Example = (props: CarouselProps) => (
  <Carousel {...props}>
    {['#2f5d50', '#2b5ff5', '#c84b6b'].map((color, index) => (
      <View key={color} center style={{ height: 120, backgroundColor: color }}>
        <Text white heading>
          Page {index + 1}
        </Text>
      </View>
    ))}
  </Carousel>
);

export const Plain = () => <Example />;
export const Looping = () => <Example loop showPageControl />;
export const Playing = () => <Example loop autoplay autoplayInterval={2000} showCounter />;
/**
 * Pages count from zero, so this opens the second page and the counter reads 2/3.
 */
export const StartsAtSecond = () => <Example initialPage={1} showCounter />;
