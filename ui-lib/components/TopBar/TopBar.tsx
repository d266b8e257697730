/*
 * Draws the content of a top bar as one row: an optional custom element, then a column with a
 * one-line title and a subtitle under it. Colours come from the navigation style, which is read
 * once on mount, while the typography is worked out again at each render. The subtitle's text,
 * styles, colour and margin are gathered in one object, so a caller's renderSubtitle receives the
 * same values that the built-in subtitle uses.
 */
import { asBaseComponent, Constants, Spacings, Text, Typography, View } from '@vop/controls';
import { device } from '@vop/platform';
import { type ReactNode, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { getCurrentNavigationStyle } from '../../style/navigation/currentStyle.ts';
import { createStyles } from '../../style/tokens.ts';

interface SubtitleInfo {
  subtitle?: string;
  typography: StyleProp<TextStyle>;
  textColor: string;
  marginTop: number;
}

export interface TopBarProps {
  title?: string;
  subtitle?: string;
  /** Replaces the subtitle's text. */
  renderSubtitle?(info: SubtitleInfo): ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  centered?: boolean;
  /** Shown before the title. */
  leftCustomElement?(): ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** The business whose theme the top bar uses. */
  themeId?: string;
  testID?: string;
}

/** Limits the text size on iOS, where the bar's height is fixed. */
function limitTextSize(value: number | undefined, max: number) {
  // With a font scale of 1.5 and a max of 24, a value of 20 gives min(30, 24) = 24. An undefined
  // value is passed through, because multiplying it would put NaN into the style.
  return Constants.isIOS && value !== undefined ? Math.min(Math.round(device.fontScale * value), max) : value;
}

/**
 * A function, so that the font scale is read at render time and not once on import.
 */
const titleTypography = () => ({
  ...Typography.bodyBold,
  lineHeight: limitTextSize(Typography.bodyBold.lineHeight, 24),
});
const subtitleTypography = () => ({
  ...Typography.bodySmall,
  fontSize: limitTextSize(Typography.bodySmall.fontSize, 16),
  lineHeight: limitTextSize(Typography.bodySmall.lineHeight, 18),
});

function TopBarView(props: TopBarProps) {
  const { title, subtitle, renderSubtitle, centered, leftCustomElement, containerStyle, themeId, testID } = props;
  // The initializer runs on the first render only, so a new themeId takes effect when the
  // component is mounted again.
  const [{ topBar }] = useState(() => getCurrentNavigationStyle(themeId, false));
  const second = {
    subtitle,
    typography: [subtitleTypography(), props.subtitleStyle],
    textColor: topBar.subtitle.color,
    marginTop: -2,
  };
  return (
    <View row testID={testID} style={containerStyle}>
      {leftCustomElement && (
        <View centerV style={styles.left}>
          {leftCustomElement()}
        </View>
      )}
      <View centerV style={Constants.isIOS ? styles.filling : styles.shrinking}>
        <View centerH={centered} style={styles.title}>
          <Text numberOfLines={1} color={topBar.title.color} style={[titleTypography(), props.titleStyle]}>
            {title}
          </Text>
        </View>
        {renderSubtitle
          ? renderSubtitle(second)
          : subtitle && (
              <Text color={second.textColor} style={[second.typography, { marginTop: second.marginTop }]}>
                {subtitle}
              </Text>
            )}
      </View>
    </View>
  );
}
TopBarView.displayName = 'TopBar';

export const TopBar = asBaseComponent(TopBarView);

const styles = createStyles(() => ({
  left: { marginEnd: Spacings.s3 },
  filling: { flex: 1 },
  shrinking: { flexShrink: 1 },
  title: { marginBottom: -2 },
}));
