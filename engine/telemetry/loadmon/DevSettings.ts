import { deviceStorage } from '@vop/platform';

interface Settings {
  /** Allows simulators and internal builds to send measurements. */
  sendLoadmonEvents: boolean;
}

const STORAGE_KEY = 'dev_utils_settings_key';
const defaults: Settings = { sendLoadmonEvents: false };

let settings: Partial<Settings> = {};
let isLoaded = false;

/** Settings from developer tools on this device. Empty until they are loaded. */
export const DevSettings = {
  isLoaded: () => isLoaded,

  async load() {
    const stored = await deviceStorage.getItem(STORAGE_KEY);
    settings = { ...defaults, ...(parse(stored) ?? settings) };
    isLoaded = true;
  },

  /** Takes effect after the next `load`. */
  save: (chosen: Partial<Settings>) => deviceStorage.setItem(STORAGE_KEY, JSON.stringify(chosen)),

  getDevSettings: () => settings,
  getDevSettingsItem: <Key extends keyof Settings>(key: Key) => settings[key],
};

function parse(stored: string | null): Partial<Settings> | undefined {
  try {
    return JSON.parse(stored || 'null');
  } catch {
    return undefined;
  }
}
