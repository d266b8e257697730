/*
 * Draws an icon button or an animation for the top bar and places a badge over it. The icon's
 * color comes from the navigation style, and so does the optional circle behind it. `getLabel`
 * merges the caller's label with the badge's text into one accessible name, which is why the badge
 * itself is hidden from screen readers. Whether `badgeProps` has a label decides between a number
 * and a dot, both in that name and in the layout.
 */
import {
  asBaseComponent,
  Badge,
  type BadgeProps,
  Button,
  type ButtonProps,
  Constants,
  extractAccessibilityProps,
  Spacings,
  TouchableOpacity,
  View,
} from '@vop/controls';
import { useState } from 'react';
import type { AccessibilityProps, ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { doesTopBarComponentHaveCircleByDefault } from '../../style/navigation/commonStyle.ts';
import { getCurrentNavigationStyle } from '../../style/navigation/currentStyle.ts';
import { NavigationStyle } from '../../style/navigation/NavigationStyle.ts';
import { createStyles } from '../../style/tokens.ts';
import { LottieAnimation, type LottieAnimationProps } from '../LottieAnimation/LottieAnimation.tsx';

export interface BadgedButtonProps extends AccessibilityProps {
  /** Without a `label` the badge is a dot. */
  badgeProps?: BadgeProps;
  hideBadge?: boolean;
  /**
   * Spread after the defaults, so its `onPress` and `color` win over `onPress` and the top bar's
   * color. The accessible name is set later still and can't be replaced here.
   */
  buttonProps?: ButtonProps;
  onPress?: ButtonProps['onPress'];
  /** With a `source`, shows an animation instead of the button. Presses still go to `buttonProps`. */
  animationProps?: Partial<LottieAnimationProps>;
  /** Draws a circle behind the icon. */
  showCircle?: boolean;
  /** Adds space after the button on Android. */
  addButtonPadding?: boolean;
  /** The business whose theme the top bar uses. */
  themeId?: string;
  isDarkTheme?: boolean;
  /** Whether the top bar belongs to a modal. By default, true while a modal is open. */
  isModal?: boolean;
  /**
   * Also the prefix for the ids of the parts, such as "inbox.button" and "inbox.badge" for
   * "inbox".
   */
  testID?: string;
}

/** "Notifications, 3 new items" */
function getLabel({ accessibilityLabel, badgeProps, hideBadge }: BadgedButtonProps) {
  // A label of 0 counts as a number, not as a dot. `hideBadge` only affects the text for the dot.
  const count = badgeProps?.label;
  const badgeText =
    count !== undefined
      ? uiI18n.i18n('BadgedButton.NEW_ITEMS', { count })
      : !hideBadge && uiI18n.i18n('BadgedButton.ANY_NEW_ITEMS');
  // Drops missing parts, so no stray comma appears: "Messages" with a hidden dot stays "Messages".
  return [accessibilityLabel, badgeText].filter(Boolean).join(', ');
}

function getCircle({ themeId, isDarkTheme, addButtonPadding, buttonProps }: BadgedButtonProps): ViewStyle {
  // What remains in `size` goes straight into the style, so the fields that aren't style
  // properties under these names are taken out first.
  const { color, disabledColor, cornerRadius, ...size } = NavigationStyle.getIconBackgroundOptionsStyle(
    themeId,
    isDarkTheme,
  );
  // Being absolute, the circle takes no space in the layout. It is rendered before the content, so
  // the icon is painted over it. On Android its distance from the end depends on
  // `addButtonPadding`: 12 with it, 8 without.
  return {
    ...size,
    position: 'absolute',
    end: Constants.isAndroid ? (addButtonPadding ? 12 : 8) : undefined,
    borderRadius: cornerRadius,
    backgroundColor: buttonProps?.disabled ? disabledColor : color,
  };
}

function BadgedButtonView(props: BadgedButtonProps) {
  const { badgeProps, hideBadge, buttonProps, onPress, animationProps, addButtonPadding, testID } = props;
  // The default applies only if the prop is left out; false turns the circle off.
  const { showCircle = doesTopBarComponentHaveCircleByDefault() } = props;
  // Read once, when the button mounts. Later changes to the theme props, or a modal opening, don't
  // recolor a button that is already shown.
  const [color] = useState(
    () => getCurrentNavigationStyle(props.themeId, props.isDarkTheme, props.isModal).topBar.rightButtonColor,
  );
  // The label has to come after the extracted props, or the caller's plain label would replace the
  // merged one.
  const accessibility = { ...extractAccessibilityProps(props), accessibilityLabel: getLabel(props) };
  const isDot = badgeProps?.label === undefined;

  return (
    <View center testID={testID} style={[styles.container, addButtonPadding && styles.padded]}>
      {showCircle && <View style={getCircle(props)} />}
      <View row centerV style={styles.content}>
        {animationProps?.source ? (
          <TouchableOpacity
            role="button"
            {...accessibility}
            onPress={buttonProps?.onPress}
            throttleTime={buttonProps?.throttleTime}
          >
            <LottieAnimation color={color} {...animationProps} source={animationProps.source} />
          </TouchableOpacity>
        ) : (
          <Button
            link
            size="small"
            color={color}
            onPress={onPress}
            testID={testID && `${testID}.button`}
            {...buttonProps}
            {...accessibility}
          />
        )}
        {!hideBadge && (
          <Badge
            {...badgeProps}
            // The button's accessible name includes the number.
            aria-hidden
            pointerEvents="none"
            size={isDot ? 'pimpleBig' : 'small'}
            containerStyle={[styles.badge, isDot ? styles.dot : styles.count, badgeProps?.containerStyle]}
            testID={testID && `${testID}.badge`}
          />
        )}
      </View>
    </View>
  );
}
BadgedButtonView.displayName = 'BadgedButton';

/** A top-bar button with a badge. */
export const BadgedButton = asBaseComponent(BadgedButtonView);

/**
 * The badge is absolute, so it doesn't move the icon. A count is fixed at its start edge and grows
 * towards the end as it gets longer, while the dot is fixed at the end edge.
 */
const styles = createStyles(() => ({
  container: Constants.isAndroid
    ? { width: 48, height: 48, marginEnd: Spacings.s1, paddingEnd: 4 }
    : { marginStart: Spacings.s3, marginEnd: Spacings.s1 },
  padded: Constants.isAndroid ? { paddingEnd: 12 } : {},
  content: { minWidth: 24, minHeight: 24 },
  badge: { position: 'absolute' },
  dot: { top: 1, end: 1 },
  count: { top: -3.5, start: 10.5 },
}));
