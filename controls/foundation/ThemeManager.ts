/** Where in the tree a control is drawn: inside a business's theme, or in none. */
export interface ThemeScope {
  themeId?: string;
}

/** Properties that every control takes for its presets alone. A design system merges its own in. */
export interface ThemeProps {
  useCustomTheme?: boolean;
}

type PresetFunction = (props: any, scope: ThemeScope) => object | null | undefined;
export type Preset = object | PresetFunction;

const defaults = new Map<string, Preset>();
const forced = new Map<string, Preset>();
const items = new Map<string, unknown>();

/** `undefined` never overrides, `null` does. The keys of `over` come last, so that its modifiers count. */
function layer<P extends object>(under: object | null | undefined, over: P): P {
  if (!under) return over;
  const given = Object.entries(over).filter(([, value]) => value !== undefined);
  const overridden = new Set(given.map(([key]) => key));
  return Object.fromEntries([...Object.entries(under).filter(([key]) => !overridden.has(key)), ...given]) as P;
}

const apply = (preset: Preset | undefined, props: object, scope: ThemeScope) =>
  typeof preset === 'function' ? (preset as PresetFunction)(props, scope) : preset;

/** Holds a design system's look: for each control, by name, what it is given beside the caller's properties. */
export const ThemeManager = {
  /** The caller's properties win over these. */
  setDefaults(name: string, preset: Preset) {
    defaults.set(name, preset);
  },
  /** These win over the caller's; a function sees the properties with the defaults applied. */
  setForced(name: string, preset: Preset) {
    forced.set(name, preset);
  },
  themeProps<P extends object>(name: string, props: P, scope: ThemeScope, defaultProps?: Partial<P>): P {
    const given = layer(defaultProps, props);
    const preset = apply(defaults.get(name), given, scope);
    const themed = layer(preset ? layer(defaultProps, preset) : defaultProps, props);
    const last = apply(forced.get(name), themed, scope);
    return last ? (layer(themed, last) as P) : themed;
  },
  getItem: (name: string): unknown => items.get(name),
  setItem(name: string, value: unknown) {
    items.set(name, value);
  },
  reset() {
    for (const store of [defaults, forced, items]) store.clear();
  },
};
