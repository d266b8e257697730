import { Animated, FlatList, SectionList } from 'react-native';

// `Animated` has such lists too, which every start of the app would have to fetch; here they are left out of it.

export const AnimatedFlatList = /* @__PURE__ */ Animated.createAnimatedComponent(FlatList);
export const AnimatedSectionList = /* @__PURE__ */ Animated.createAnimatedComponent(SectionList);
