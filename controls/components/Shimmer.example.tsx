/*
 * Shows the placeholder as a circle beside two bars, the lower of which runs the other way, and
 * the case in which content takes its place.
 */
import { Shimmer } from './Shimmer.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export const Loading = () => (
  <View row centerV style={{ gap: 16 }}>
    <Shimmer width={48} height={48} style={{ borderRadius: 24 }} />
    <View style={{ gap: 8 }}>
      <Shimmer width={180} height={12} style={{ borderRadius: 6 }} />
      <Shimmer width={120} height={8} style={{ borderRadius: 4 }} reversed />
    </View>
  </View>
);
export const Loaded = () => (
  <Shimmer>
    <Text>The loaded content</Text>
  </Shimmer>
);
