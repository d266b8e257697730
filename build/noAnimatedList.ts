/** In the place of `Animated.FlatList` and `Animated.SectionList`, which would bring the code of all lists along. */
export default function NoAnimatedList(): never {
  throw new Error('Take AnimatedFlatList or AnimatedSectionList from @vop/controls');
}
