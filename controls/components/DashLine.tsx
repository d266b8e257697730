/*
 * Draws a dashed line from small views, in a row or a column. The first render has no dashes; when
 * layout reports the length, the state changes and enough dashes to cover it are rendered.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder } from '../foundation/contrast.ts';
import { Colors } from '../foundation/tokens.ts';
import { View } from './View.tsx';

export interface DashLineProps {
  /**
   * Together with `dashGap` this must be more than 0, because the line's length is divided by
   * their sum.
   */
  dashLength?: number;
  dashGap?: number;
  dashThickness?: number;
  dashColor?: string;
  /** The style of each dash. */
  dashStyle?: StyleProp<ViewStyle>;
  /** `flexDirection: 'column'` makes the line vertical. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function DashLineView(props: DashLineProps) {
  const { dashLength = 4, dashGap = 4, dashThickness = 1, dashColor = Colors.grey50, dashStyle, testID } = props;
  const [length, setLength] = useState(0);
  // Flattened so that the direction can be read from it, whether it is the default or the
  // caller's.
  const style = StyleSheet.flatten<ViewStyle>([{ flexDirection: 'row', overflow: 'hidden' }, props.style]);
  // Also true for 'row-reverse'.
  const isRow = style.flexDirection?.startsWith('row');
  const dash: ViewStyle = {
    width: isRow ? dashLength : dashThickness,
    height: isRow ? dashThickness : dashLength,
    [isRow ? 'marginEnd' : 'marginBottom']: dashGap,
    backgroundColor: dashColor,
    ...contrastBorder,
  };
  // Rounds up so that the end is not left bare. With the defaults, a length of 98 gives 98 / 8 =
  // 12.25, so 13 dashes; the last starts at 96 and is clipped.
  return (
    <View
      testID={testID}
      style={style}
      onLayout={({ nativeEvent: { layout } }) => setLength(isRow ? layout.width : layout.height)}
    >
      {Array.from({ length: Math.ceil(length / (dashGap + dashLength)) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all dashes are the same.
        <View key={index} style={[dash, dashStyle]} />
      ))}
    </View>
  );
}
DashLineView.displayName = 'DashLine';

export const DashLine = asBaseComponent(DashLineView);
