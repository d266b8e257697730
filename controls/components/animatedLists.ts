import { Animated, FlatList, SectionList } from 'react-native';

// The build removes these lists from `Animated`, because otherwise the app would load their code at every start.

export const AnimatedFlatList = /* @__PURE__ */ Animated.createAnimatedComponent(FlatList);
export const AnimatedSectionList = /* @__PURE__ */ Animated.createAnimatedComponent(SectionList);
