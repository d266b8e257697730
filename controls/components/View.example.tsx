/*
 * Shows how the layout modifiers of a view place two boxes in it: centered, at the bottom, spread
 * apart and with a start margin.
 */
import { Text } from './Text.tsx';
import { View, type ViewProps } from './View.tsx';

const Box = (props: ViewProps) => (
  <View bg-primary p-s2 {...props}>
    <Text subtextBold white>
      box
    </Text>
  </View>
);

/**
 * The fixed height leaves free space, without which the vertical placement wouldn't show.
 */
const frame = { height: 96, gap: 4 };

export const Centered = () => (
  <View bg-grey70 center style={frame}>
    <Box />
    <Box />
  </View>
);
export const RowAtBottom = () => (
  <View bg-grey70 row bottom style={frame}>
    <Box />
    <Box />
  </View>
);
export const Spread = () => (
  <View bg-grey70 row spread centerV px-s5 style={frame}>
    <Box />
    <Box />
  </View>
);
export const StartMargin = () => (
  <View bg-grey70 row centerV style={frame}>
    <Box ms-s10 />
    <Box />
  </View>
);
