/** The theme that applies at this point of the component tree, if there is one. */
export interface ThemeScope {
  themeId?: string;
}

/** Props that only matter to theme presets. A design system can merge in its own. */
export interface ThemeProps {
  useCustomTheme?: boolean;
}

type PresetFunction = (props: any, scope: ThemeScope) => object | null | undefined;
export type Preset = object | PresetFunction;

const defaults = new Map<string, Preset>();
const forced = new Map<string, Preset>();
const items = new Map<string, unknown>();

/** undefined never overrides a value, null does. The keys of `over` come last, so that its modifiers win. */
function layer<P extends object>(under: object | null | undefined, over: P): P {
  if (!under) return over;
  const given = Object.entries(over).filter(([, value]) => value !== undefined);
  const overridden = new Set(given.map(([key]) => key));
  return Object.fromEntries([...Object.entries(under).filter(([key]) => !overridden.has(key)), ...given]) as P;
}

const apply = (preset: Preset | undefined, props: object, scope: ThemeScope) =>
  typeof preset === 'function' ? (preset as PresetFunction)(props, scope) : preset;

/** Stores a design system's presets: additional props for each control, by its display name. */
export const ThemeManager = {
  /** The caller's props override these. */
  setDefaults(name: string, preset: Preset) {
    defaults.set(name, preset);
  },
  /** These override the caller's props. A function gets the props with defaults applied. */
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
