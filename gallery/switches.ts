/*
 * Defines the switches of the gallery and translates the chosen options into settings for the
 * phone. The outer page builds its menus from the same table that the phone page uses for its
 * settings, so a new option here shows up in both.
 */
import type { Settings } from '@vop/platform';

interface Option {
  label: string;
  settings?: Partial<Settings>;
}

/** The phone's settings. The first option of each is the default. */
export const switches: Readonly<Record<string, Readonly<Record<string, Option>>>> = {
  system: {
    android: { label: 'Android' },
    ios: { label: 'iOS', settings: { os: 'ios' } },
  },
  size: {
    phone: { label: 'Phone', settings: { insets: { top: 47, bottom: 34, left: 0, right: 0 } } },
    sideways: { label: 'Phone, sideways', settings: { insets: { top: 0, bottom: 21, left: 47, right: 47 } } },
    small: { label: 'Small phone', settings: { insets: { top: 20, bottom: 0, left: 0, right: 0 } } },
    tablet: { label: 'Tablet', settings: { insets: { top: 24, bottom: 20, left: 0, right: 0 } } },
  },
  text: {
    normal: { label: 'Normal' },
    large: { label: 'Large', settings: { fontScale: 1.5 } },
  },
  direction: {
    auto: { label: 'As the language' },
    ltr: { label: 'Left to right', settings: { isRTL: false } },
    rtl: { label: 'Right to left', settings: { isRTL: true } },
  },
};

/** The chosen options by switch, and the language's code. */
export type Choice = Readonly<Record<string, string>>;

/**
 * Missing or unknown choices fall back to the first option, and options without settings add
 * nothing. For example, { size: 'small', direction: 'rtl' } gives the locale "en", a top inset of
 * 20 and `isRTL: true`.
 */
export const phoneSettings = ({ language = 'en', ...choice }: Choice): Partial<Settings> =>
  Object.assign(
    { locale: language },
    ...Object.entries(switches).map(
      ([name, options]) => (options[choice[name]!] ?? Object.values(options)[0])?.settings,
    ),
  );
