import { Animated, FlatList, SectionList } from 'react-native';

// `Animated` also has these lists, but they would be part of the code that every start loads. They are replaced there.

export const AnimatedFlatList = /* @__PURE__ */ Animated.createAnimatedComponent(FlatList);
export const AnimatedSectionList = /* @__PURE__ */ Animated.createAnimatedComponent(SectionList);
