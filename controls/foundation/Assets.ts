import x from '../pictures/x.svg';

/** Names are merged in by whoever loads them. */
export interface IconAssets {
  x: number;
}
export interface AssetGroups {
  icons: IconAssets;
}

export interface AssetRegistry {
  /** Getters of the record stay getters: a picture is fetched when its name is first read. */
  loadAssetsGroup(name: string, record: object): void;
  /** `group` may lead into groups within groups: "icons.general". */
  getAsset(name: string, group?: string): unknown;
}

type Group = Record<string, unknown>;

const groups: Group = { icons: { x } };

export const Assets = Object.defineProperties(groups, {
  loadAssetsGroup: {
    value: (name: string, record: object) => {
      groups[name] ??= {};
      Object.defineProperties(groups[name], Object.getOwnPropertyDescriptors(record));
    },
  },
  getAsset: {
    value: (name: string, group = '') => {
      const path = group ? `${group}.${name}` : name;
      return path.split('.').reduce<unknown>((found, key) => (found as Group | undefined)?.[key], groups);
    },
  },
}) as unknown as AssetGroups & AssetRegistry;
