/** From 10 (darkest) to 80 (lightest). Colors ending in 30 have enough contrast for white text, 80 are backgrounds. */
export const PaletteColors = {
  white: '#ffffff',
  black: '#000000',
  default: '#171d2f',
  // If you change it, the build also replaces #3a4fd6 in pictures and in the logo editor (`build/mainColor.ts`). The
  // paler blues of the pictures stay as they are: #8d9bf0, #c6cef5 and #dde2fb.
  primary: '#3a4fd6',

  grey10: '#1b2236',
  grey20: '#39425a',
  grey30: '#545e75',
  grey40: '#6b7589',
  grey50: '#8a93a6',
  grey60: '#d5dae4',
  grey70: '#ebeef4',
  grey80: '#f6f8fb',

  dark10: '#14192a',
  dark20: '#333b52',
  dark30: '#4e576d',
  dark40: '#656f84',
  dark50: '#848da0',
  dark60: '#cfd5e0',
  dark70: '#e6eaf1',
  dark80: '#f3f5f9',

  red10: '#861626',
  red20: '#ad2034',
  red30: '#cc2b40',
  red70: '#f8ccd2',
  red80: '#fdedef',

  green10: '#0e5236',
  green20: '#146a47',
  green30: '#197f57',
  green70: '#bfe8d5',
  green80: '#e8f7f0',

  orange10: '#7a370b',
  orange20: '#98460d',
  orange30: '#b9540f',
  orange70: '#fad5b8',
  orange80: '#fef1e6',

  yellow10: '#664a06',
  yellow30: '#85620a',
  yellow70: '#fbeab8',

  blue20: '#1d539f',
  blue30: '#2467c4',

  violet70: '#ddd3f7',
  violet80: '#f1edfc',

  premium30: '#7440bf',
  premium80: '#f4eefb',
  forko30: '#b3460f',
  forko80: '#fdf0e9',
  stamo30: '#0b7570',
  stamo80: '#e6f5f4',

  // Colors that a business can have.
  cherry30: '#c62b4b',
  pumpkin30: '#b8520c',
  grass30: '#2d7b40',
  aqua30: '#0d7785',
  ocean30: '#2862bf',
  grape30: '#7342c4',
  rose30: '#bd317c',

  avatar1: '#4b60d6',
  avatar2: '#0f7a76',
  avatar3: '#a9542a',
  avatar4: '#874dbb',
  avatar5: '#3b774a',
  avatar6: '#b33d6a',

  hint: '#2f44c2',
  error: '#c8283d',
  danger: '#c9293e',
  disabledText: '#9aa3b4',
} as const;

export type Palette = Readonly<Record<keyof typeof PaletteColors, string>>;
