import { Button, type ButtonProps, Colors, Spacings, ThemeContext, View } from '@vop/controls';
import { type ReactNode, useContext } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';

export interface StateActionsProps {
  mainCta?: ButtonProps;
  /** Shown as a link. */
  secondaryCta?: ButtonProps;
  /** Replaces both buttons. */
  customAction?: ReactNode;
  /** The page's background. The main button is white on dark ones. */
  backgroundColor?: string;
  useCustomTheme?: boolean;
  /** The page's test id. The buttons append ".mainCta" and ".secondaryCta" to it. */
  testID?: string;
}

/**
 * Gives each action its own button. Buttons ignore a second press for a moment, and a new action must not be affected
 * by the press on the previous one. Uses the accessible name if the label is missing, as in a button with a spinner.
 */
const keyOf = ({ label, accessibilityLabel }: ButtonProps) => label ?? accessibilityLabel;

export function StateActions(props: StateActionsProps) {
  const { mainCta, secondaryCta, customAction, backgroundColor, useCustomTheme, testID } = props;
  const scope = useContext(ThemeContext);
  if (!mainCta && !secondaryCta && !customAction) return null;

  const isDark = Colors.isDark(backgroundColor);
  /** Makes a label readable on the page's color. On a light page, filled buttons take care of that themselves. */
  function getColors({ color, linkColor, ...button }: ButtonProps) {
    if (!backgroundColor) return undefined;
    if (button.link || button.outline) {
      const accent = color ?? linkColor ?? ThemeService.getThemeColor({ useCustomTheme, ...button }, scope);
      const readableColor = Colors.getReadable(
        backgroundColor,
        isDark ? Colors.white : accent,
        Colors.dark10,
        Colors.white,
      );
      return { color: readableColor, outlineColor: readableColor };
    }
    // A disabled button is gray on every page.
    if (!isDark || button.disabled) return undefined;
    return { color: Colors.getReadable(Colors.white, backgroundColor), backgroundColor: Colors.white };
  }

  return (
    <View centerH style={{ backgroundColor, paddingTop: Spacings.s6 }}>
      {customAction || (
        <View centerH style={{ backgroundColor, gap: Spacings.s5 }}>
          {mainCta && (
            <Button
              key={keyOf(mainCta)}
              useCustomTheme={useCustomTheme}
              testID={testID && `${testID}.mainCta`}
              {...mainCta}
              style={undefined}
              {...getColors(mainCta)}
            />
          )}
          {secondaryCta && (
            <Button
              key={keyOf(secondaryCta)}
              useCustomTheme={useCustomTheme}
              link
              testID={testID && `${testID}.secondaryCta`}
              {...secondaryCta}
              {...getColors({ link: true, ...secondaryCta })}
            />
          )}
        </View>
      )}
    </View>
  );
}
StateActions.displayName = 'StateActions';
