/*
 * Draws a line between pieces of content. `DividerView` takes thickness and colour from the `d10`
 * or `d20` token unless other props replace them, then returns either a `DashLine` or a plain view
 * whose background is the line. `Divider` is the wrapped form that callers use.
 */
import {
  asBaseComponent,
  Colors,
  contrastBorder,
  DashLine,
  resolveModifiers,
  ThemeContext,
  type ThemeProps,
  View,
  type WithModifiers,
} from '@vop/controls';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { Dividers } from '../../style/shadows.ts';

export type DividerProps = WithModifiers<
  ThemeProps & {
    /** A hairline. */
    d10?: boolean;
    /** A wide band between groups. */
    d20?: boolean;
    vertical?: boolean;
    /**
     * Wins over `dotted` if both are set.
     */
    dashed?: boolean;
    dotted?: boolean;
    /**
     * The next four apply to dashed and dotted lines. `dashColor` is also the fallback for a themed line without a
     * theme.
     */
    dashThickness?: number;
    dashLength?: number;
    dashGap?: number;
    dashColor?: string;
    style?: StyleProp<ViewStyle>;
  }
>;

function DividerView(props: DividerProps) {
  const { margins, rest } = resolveModifiers(props);
  const { d10, d20, vertical, dashed, dotted, dashThickness, dashLength, dashGap, dashColor, useCustomTheme } = rest;
  const scope = useContext(ThemeContext);
  // `d10` wins if both are set. With neither, a plain divider has no line, while a dashed or
  // dotted one falls back to its own defaults.
  const token = d10 ? Dividers.d10 : d20 ? Dividers.d20 : undefined;
  // Margins from modifiers win over `style`, and a vertical divider keeps its full height whatever
  // `style` says.
  const style = [rest.style, margins, vertical && styles.vertical];

  if (dashed || dotted) {
    // `||` lets 0 fall through to the next choice. Without a token or sizes, dashes are 4 thick
    // and 16 long, with gaps of 24.
    const thickness = dashThickness || token?.borderBottomWidth || 4;
    return (
      <DashLine
        dashThickness={thickness}
        dashLength={dashed ? dashLength || 4 * thickness : thickness}
        dashGap={dashGap || 6 * thickness}
        dashColor={ThemeService.getThemeColor(rest, scope, dashColor || token?.borderColor || Colors.black)}
        dashStyle={dashed ? undefined : styles.dot}
        style={style}
      />
    );
  }
  const line = token && {
    ...contrastBorder,
    [vertical ? 'width' : 'height']: token.borderBottomWidth,
    [vertical ? 'height' : 'width']: '100%',
    backgroundColor: useCustomTheme
      ? ThemeService.getThemeColor(rest, scope, dashColor || Colors.black)
      : token.borderColor,
  };
  // `style` comes last so that callers can change the line.
  return <View style={[line, style]} />;
}
DividerView.displayName = 'Divider';

export const Divider = asBaseComponent(DividerView, { pure: true });

const styles = StyleSheet.create({
  vertical: { flexDirection: 'column', height: '100%' },
  dot: { borderRadius: 100, overflow: 'hidden' },
});
