import {
  asBaseComponent,
  Colors,
  Constants,
  requiredPlaceholder,
  Spacings,
  TextField,
  type TextFieldProps,
  ThemeContext,
  Typography,
} from '@vop/controls';
import { measureText } from '@vop/platform';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';

const MIN_WIDTH = 92;

/** A large, centered field for a short text, such as a code. It is at least as wide as its placeholder. */
function MainInputView(props: TextFieldProps) {
  const { placeholder = '', markRequired, autoCapitalize, style, containerStyle } = props;
  const [minWidth, setMinWidth] = useState(MIN_WIDTH);
  const scope = useContext(ThemeContext);
  const themeColor = ThemeService.getThemeColor(props, scope);
  const typography = { ...Typography.title, letterSpacing: autoCapitalize === 'characters' ? 3 : 0 };

  const measure = useEffectEvent(() => {
    const hint = requiredPlaceholder(placeholder, markRequired);
    if (!hint) return;
    measureText(hint, typography).then(
      ({ width }) => setMinWidth((known) => Math.max(known, width + 2 * Spacings.s4 + (Constants.isIOS ? 2 : 0))),
      (error: unknown) => console.warn('MainInput rnTextSize error: ', error),
    );
  });
  // Only once, so that the width stays the same while the field is in use.
  useEffect(() => measure(), []);

  return (
    <TextField
      {...props}
      mainInput
      centered
      floatingPlaceholder={false}
      titleStyle={{ textAlign: 'center', marginBottom: Spacings.s1 }}
      underlineColor={{ default: themeColor, focus: themeColor, error: Colors.error }}
      style={[{ marginHorizontal: Spacings.s4 }, typography, style]}
      containerStyle={[{ minWidth }, containerStyle, { alignSelf: 'center' }]}
    />
  );
}
MainInputView.displayName = 'MainInput';
MainInputView.defaultProps = { markRequired: true } as Partial<TextFieldProps>;

export const MainInput = asBaseComponent(MainInputView);
