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
    phone: { label: 'Phone' },
    small: { label: 'Small phone' },
    tablet: { label: 'Tablet' },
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

export const phoneSettings = ({ language = 'en', ...choice }: Choice): Partial<Settings> =>
  Object.assign(
    { locale: language },
    ...Object.entries(choice).map(([name, option]) => switches[name]?.[option]?.settings),
  );
