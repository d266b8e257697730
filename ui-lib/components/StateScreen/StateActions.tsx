import { Button, type ButtonProps, Colors, Spacings, ThemeContext, View } from '@vop/controls';
import { type ReactNode, useContext } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';

export interface StateActionsProps {
  mainCta?: ButtonProps;
  /** Drawn as a link. */
  secondaryCta?: ButtonProps;
  /** Takes the place of both buttons. */
  customAction?: ReactNode;
  /** The page's background; on a dark one the main button is white. */
  backgroundColor?: string;
  /** Buttons in the colour of the business. */
  useCustomTheme?: boolean;
  /** The page's test id, to which the buttons add ".mainCta" and ".secondaryCta". */
  testID?: string;
}

/**
 * Another action is another button: after a press, a button ignores the next one for a moment, which must not cost the
 * action that takes its place. The name stays while the button shows a spinner.
 */
const keyOf = ({ label, accessibilityLabel }: ButtonProps) => label ?? accessibilityLabel;

/** The buttons of a state screen, one above the other. */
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
      const ink = Colors.getReadable(backgroundColor, isDark ? Colors.white : accent, Colors.dark10, Colors.white);
      return { color: ink, outlineColor: ink };
    }
    return isDark && { color: Colors.getReadable(Colors.white, backgroundColor), backgroundColor: Colors.white };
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
