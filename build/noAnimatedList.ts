/** Replaces `Animated.FlatList` and `Animated.SectionList`, which would pull all list code into the bundle. */
export default function NoAnimatedList(): never {
  throw new Error('Use AnimatedFlatList or AnimatedSectionList from @vop/controls');
}
