/*
 * Shows the field for a code when empty, filled, with an error and in a business theme.
 */
import { ThemeView } from '../../style/ThemeView.tsx';
import { MainInput } from './MainInput.tsx';

export const Defaults = () => <MainInput placeholder="Code" />;
/**
 * The field is made wide enough for the whole placeholder, although only 6 characters can be
 * typed.
 */
export const Empty = () => <MainInput placeholder="Enter the 6-digit code" keyboardType="number-pad" maxLength={6} />;
export const Filled = () => <MainInput title="Code" value="A1B2C3" autoCapitalize="characters" />;
export const WithError = () => <MainInput title="Code" value="123456" error="That is not the code" />;
export const BusinessTheme = () => (
  <ThemeView themeId="bakery">
    <MainInput useCustomTheme title="Code" value="123456" />
  </ThemeView>
);
